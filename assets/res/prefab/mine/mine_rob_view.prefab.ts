/*
 * Builds a popup that lists mine areas to rob, with a button to refresh them. A row carries
 * MineRobItem and holds a nested rack of points with MineAvatarItem. A second kind of row, the
 * caption, is not given to the list but handed to MineRobView itself, for which the popup's
 * component is replaced at the end.
 */
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { itemCell, playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { badge, card, section } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { paintedHead } from "@/foundation/kit/stages";
import { MineAvatarItem } from "@/pve/mine/rob/MineAvatarItem";
import { MineRobCaption } from "@/pve/mine/rob/MineRobCaption";
import { MineRobItem } from "@/pve/mine/rob/MineRobItem";
import { MineRobView } from "@/pve/mine/rob/MineRobView";
import { hillHead, ON_PICTURE } from "./pieces";

/**
 * Common to the area rows, the captions and the list, which have to agree.
 */
const WIDTH = 642;

const point = prefab(() =>
  node(
    "point",
    { width: 88, height: 88 },
    use(MineAvatarItem),
    itemCell("item", { size: 84 }),
    text("lblLevel", "", { y: -26, size: 22, ...ON_PICTURE }),
  ),
);

/**
 * points and lblNothing share the line at y -42, so one stands in for the other. Six points would
 * take 6 × 88 + 5 × 14 = 598 of the 642.
 */
const area = prefab(() =>
  node(
    "mine_rob_item",
    { width: WIDTH, height: 196 },
    use(MineRobItem),
    card("card", { width: WIDTH, height: 196 }),
    playerHead("head", { x: -266, y: 48, size: 72 }),
    text("lblName", "", { x: -218, y: 66, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 340 }),
    text("lblGrade", "", { x: -218, y: 30, anchorX: 0, color: onPaper.minor }),
    badge("robbing", "抢夺中", { x: -120, y: 30 }),
    button("btnGo", "前 往", { x: 228, y: 48, width: 150, height: 72, kind: "jade" }),
    cellRack("points", { y: -42, height: 88, cell: point }, use(Row, { gap: 14, hug: true })),
    text("lblNothing", "无可抢夺的矿点", { y: -42, size: 26, color: onPaper.minor }),
  ),
);

const captionRow = prefab(() =>
  node(
    "caption",
    { width: WIDTH, height: 50 },
    use(MineRobCaption),
    section("section", "", { width: WIDTH }),
  ),
);

export default prefab(() => {
  const made = popupView(
    MineRobView,
    "mine_rob_view",
    "抢 夺",
    { height: 1200 },
    paintedHead(hillHead(160)),
    scrollList("list", { y: -64, width: WIDTH, height: 796, lineGap: 10, tmpPrefab: area }),
    button("btnRefresh", "刷新", { y: -520, height: 76 }),
    text("lblWait", "", { x: 134, y: -520, anchorX: 0, color: onPaper.body }),
  );
  // popupView is given the class alone, without captionRow. The spread copies the node it made,
  // and components then replaces the whole list with one binding that carries the prefab, so a
  // further component for the popup's root has to be named here too.
  return { ...made, components: [use(MineRobView, { captionRow })] };
});
