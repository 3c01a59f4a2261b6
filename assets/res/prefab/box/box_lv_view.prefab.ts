/*
 * Lays out the popup of the forging table: a painted smithy, the table of odds, a sideways list of
 * bonus items and the controls for upgrading. The controls share a node of their own, so their
 * positions count from its y of -116.
 */
import { node, prefab, use } from "@/engine/layout";
import { BoxLockItem } from "@/forge/drum/BoxLockItem";
import { BoxLvView } from "@/forge/drum/BoxLvView";
import { button, rulesButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { costButton } from "@/foundation/kit/controls";
import { adButton } from "@/foundation/kit/draws";
import { popupView } from "@/foundation/kit/frames";
import { counter, itemCell } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { summit } from "@/foundation/kit/marks";
import { section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { oddsTable } from "./odds";

/**
 * Seven of these fill the list's width exactly: 7 * 84 + 6 * 9 = 642.
 */
const bonus = prefab(() =>
  node(
    "bonus",
    { width: 84, height: 124 },
    use(BoxLockItem),
    itemCell("item", { y: 16, size: 84 }),
    text("lblLevel", "", { y: -44, size: 22, bold: true }),
  ),
);

/**
 * Counted from the "controls" node, which puts the buttons at -116 - 388 = -504 in the popup.
 */
const BUTTONS = -388;

/**
 * The buy button stands in the middle, where the advertisement button also reaches, from -62 to
 * 134, so the two have no room side by side. Only the "max" mark starts inactive.
 */
export default prefab(() =>
  popupView(
    BoxLvView,
    "box_lv_view",
    "锻造台",
    { height: 1180, frame: "bgCommon" },
    paintedHead({ picture: "res/ui/forge/smithy", height: 220 }, rulesButton({ x: -296, y: 178 })),
    oddsTable(48),
    section("bonuses", "出售神兵有几率获得", { y: -194 }),
    scrollList("list", {
      y: -288,
      width: 642,
      height: 132,
      horizontal: true,
      topGap: 6,
      columnGap: 9,
      tmpPrefab: bonus,
    }),
    node(
      "controls",
      { y: -116 },
      text("time", "", { y: -290, size: 28, bold: true, color: onPaper.title }),
      counter("timeIcon", { x: -250, y: -290, width: 140 }),
      summit("max", "已满级", { y: -340, active: false }),
      costButton("btnBuy", "升级", { y: BUTTONS, red: "red" }),
      button("btnSpeed", "加速", { x: -195, y: BUTTONS, red: "speedRed" }),
      adButton("btnAd", "免费", { x: 36, y: BUTTONS, width: 196 }),
      button("btnHelp", "求助", { x: 232, y: BUTTONS, width: 160, kind: "jade" }),
    ),
  ),
);
