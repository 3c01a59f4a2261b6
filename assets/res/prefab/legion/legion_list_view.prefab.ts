/*
 * Lays out a page where legions are searched for, listed and applied to. LegionListView sits on
 * the whole page, while each list row is made from legionRow and carries its own LegionItem. The
 * search box stands on the desk, and the list, its empty sign and a bottom line of buttons share
 * the paper.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, pictureButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { searchBox } from "@/foundation/kit/controls";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { LegionItem } from "@/legion/join/LegionItem";
import { LegionListView } from "@/legion/join/LegionListView";
import { filtered } from "./forms";
import { banner, cardRow, force, PAGE_ROW, words } from "./pieces";
import { campScene, landmark } from "./scenes";

/**
 * The name starts at -232 and is fitted to 230, so it ends at -2, clear of the force sign that
 * force(20, ...) centres at 33. btnJoin and lblState both centre on 272, and the layout hides
 * neither.
 */
const legionRow = cardRow(
  LegionItem,
  "legion_item",
  { width: PAGE_ROW, height: 116 },
  node("btnBanner", { x: -294, width: 100, height: 100 }, use(Button), banner("imgBanner", 96)),
  words("lblName", "", -232, 22, { size: 28, bold: true, color: onPaper.title, fit: 230 }),
  words("lblMembers", "", -232, -22, { size: 22, color: onPaper.minor }),
  ...force(20, 22, onPaper.title),
  words("lblNeed", "", 22, -22, { size: 22, color: onPaper.minor }),
  button("btnJoin", "申请", { x: 272, width: 132, height: 72, kind: "jade" }),
  text("lblState", "", { x: 272, size: 26, color: onPaper.minor }),
);

/**
 * Starts inactive. It fits the gap between btnCreate, which ends at -146, and btnApply, which
 * begins at 146.
 */
const pager = () =>
  node(
    "nodeNum",
    { y: -326, active: false },
    pictureButton("btnSub", "previous", { x: -84 }),
    text("quaLabel", "", { size: 28, bold: true, color: onPaper.title }),
    pictureButton("btnAdd", "next", { x: 84 }),
  );

/**
 * The list spans 366 down to -266 on the paper, which leaves 22 above the buttons, whose top edge
 * is at -288.
 */
export default prefab(() =>
  menuPage(
    LegionListView,
    "legion_list_view",
    stagedPage({
      stage: campScene(0, landmark("command_tent", 0, 14, 0.78)),
      desk: { height: 92, children: [filtered(searchBox("editName", "输入军团名称", { width: 700 }))] },
      paper: {
        height: 764,
        children: [
          scrollList("list", {
            y: 50,
            width: PAGE_ROW,
            height: 632,
            lineGap: 10,
            fade: false,
            tmpPrefab: legionRow,
          }),
          emptyState("nodeEmpty", "没有找到军团", { y: 60, active: false }),
          button("btnCreate", "创建军团", { x: -252, y: -326, width: 212, height: 76, kind: "jade" }),
          pager(),
          button("btnApply", "一键申请", { x: 252, y: -326, width: 212, height: 76 }),
        ],
      },
    }),
  ),
);
