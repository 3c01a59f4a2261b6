/*
 * Lays out the console: tabs and a search box above a list of commands, with a button for a new
 * one below. `row` is the template of the list; it shows a command's name and its shortened text
 * beside a button that runs it.
 */
import { node, prefab, use } from "@/engine/layout";
import { CmdItem } from "@/foundation/console/CmdItem";
import { DebugView } from "@/foundation/console/DebugView";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { searchBox } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { scrollList, tabStrip } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";

/** A row shows the beginning of a long command; the page behind it shows all. */
const beginning = (words: string) => (words.length > 36 ? `${words.slice(0, 35)}…` : words);

/**
 * Shared by both texts of a row. Through `beginning`, 36 letters stay whole, while 40 become the
 * first 35 and an ellipsis.
 */
const left = { x: -296, anchorX: 0, fit: 420, spelling: beginning };

/**
 * The texts end at -296 + 420 = 124 at the latest, short of the button, which begins at 226 - 72 =
 * 154.
 */
const row = prefab(() =>
  node(
    "cmd_item",
    { width: 642, height: 104 },
    use(CmdItem),
    card(
      "ground",
      { width: 642, height: 104 },
      text("lblName", "", { ...left, y: 20, size: 28, bold: true, color: onPaper.title }),
      text("lblCmd", "", { ...left, y: -20, size: 22, color: onPaper.minor }),
      button("btnRun", "执行", { x: 226, width: 144, height: 72, kind: "jade" }),
    ),
  ),
);

/**
 * The note for an empty list lies within the list's own area and comes after it, so it is drawn on
 * top.
 */
export default prefab(() =>
  popupView(
    DebugView,
    "debug_view",
    "控制台",
    { height: 1060 },
    tabStrip("itemTap", { y: 380, width: 646 }),
    searchBox("search", "名称", { y: 300, width: 642 }),
    scrollList("list", { y: -96, width: 642, height: 700, lineGap: 10, tmpPrefab: row }),
    emptyState("nodeEmpty", "暂无指令", { y: -60 }),
    button("btnNew", "新指令", { y: -470 }),
  ),
);
