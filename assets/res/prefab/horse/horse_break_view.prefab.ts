/*
 * Lays out the popup for releasing horses: a quality filter, a grid of horse cells, the refund and
 * two buttons. The filter is a horizontal list with a window just one option wide, stepped by an
 * arrow on either side. The grid reuses the shared horse cell as its template.
 */
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { LegionExaminItem } from "@/foundation/widget/list/LegionExaminItem";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { HorseBreakView } from "@/horses/stable/HorseBreakView";
import { horseCells } from "./cells";

/**
 * Size of an option, of the filter's window and of the cover over it. Keep the three equal: a
 * larger window would show part of a neighbour, and a smaller cover would leave an edge that can
 * be dragged.
 */
const OPTION = { width: 180, height: 48 };

/**
 * One quality in the filter; its name is left empty here for LegionExaminItem.
 */
const option = prefab(() =>
  node("legion_examin_item", OPTION, use(LegionExaminItem), text("lblName", "", { size: 28, bold: true })),
);

/**
 * The cover must come after "listQua" to lie above it. It reaches 90 to either side, so the arrows
 * at 146 stay free. In the grid, five cells take 3 + 5 * 116 + 4 * 14 = 639 of 642, and the left
 * gap of 3 centres them.
 */
export default prefab(() =>
  popupView(
    HorseBreakView,
    "horse_break_view",
    "坐骑放生",
    { height: 1000 },
    paintedHead(
      { picture: `${HORSE_ART}/trail`, height: 200 },
      image("runner", `${HORSE_ART}/body/horse_03`, { x: -40, y: 22, anchorY: 0, scale: 0.44 }),
    ),
    image("filter", "wooden_sign", { y: 150, width: 200, height: 58 }),
    scrollList("listQua", { y: 150, ...OPTION, horizontal: true, fade: false, tmpPrefab: option }),
    // Only the arrows move the filter.
    node("cover", { y: 150, ...OPTION }, use(InputBlocker)),
    pictureButton("btnLeft", "previous", { x: -146, y: 150 }),
    pictureButton("btnRight", "next", { x: 146, y: 150 }),
    scrollList("list", {
      y: -92,
      width: 642,
      height: 396,
      columnGap: 14,
      lineGap: 16,
      leftGap: 3,
      topGap: 8,
      wells: "paper",
      tmpPrefab: horseCells,
    }),
    emptyState("lblEmpty", "没有可放生的坐骑", { y: -110 }),
    node(
      "refund",
      { y: -326, width: 400, height: 40 },
      use(Row, { gap: 8 }),
      text("lblRefund", "放生可得", { size: 26, color: onPaper.body }),
      image("iconCoin", "", { width: 38, height: 38 }),
      text("lblSpeed", "", { size: 28, bold: true, color: onPaper.gain }),
    ),
    button("btnAll", "全 选", { x: -132, y: -414, kind: "jade", label: "lblBtn" }),
    button("btnSure", "放生", { x: 132, y: -414, kind: "red" }),
  ),
);
