/*
 * Builds the page on which a player picks a horse from the stable and strengthens it. The staged
 * page holds what does not depend on a mounted horse: the tabs, the side buttons, the ink panel
 * and the stable list. Over it lie two faces, one for a slot with a horse and one for an empty
 * slot, and the empty one starts inactive. Both faces measure from the stage's lower edge, so
 * their offsets depend on the desk and paper heights given here.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, richText, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { menuButton, price } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { pictureTab, scrollList, tabStrip } from "@/foundation/kit/lists";
import { emptyState, inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { HorseStrengthHorseItem } from "@/horses/pages/HorseStrengthHorseItem";
import { HorseStrengthView } from "@/horses/pages/HorseStrengthView";
import { attributeRack, horseCell, skillRack, vacancy } from "./cells";
import { faces, gradeMax, noHorse, onStone, PASTURE, sign } from "./sheet";

/**
 * These heights place the page's strips and also the faces above them, so a change moves both
 * together. The faces start 240 + 364 = 604 above the footer.
 */
const DESK = 240;
const PAPER = 364;

/**
 * The cell that the stable list repeats. The tag is anchored at its left end at x -58, the left
 * edge of a cell 116 wide.
 */
const slot = prefab(() =>
  node(
    "horse_strength_horse_item",
    { width: 116, height: 116 },
    use(HorseStrengthHorseItem),
    ...vacancy({ width: 116, height: 116 }),
    horseCell("horseItem"),
    image("imgTag", "", { x: -58, y: 36, anchorX: 0 }),
  ),
);

/**
 * Children of the desk and the paper count from the middle of their own strip. In the list, five
 * slots of 116 and four gaps of 27 take 688, which with 12 at both sides fills the width of 712.
 */
const page = () =>
  stagedPage({
    stage: {
      picture: PASTURE,
      children: [
        withEdges(tabStrip("itemTap1", { width: 648, tab: pictureTab, tabWidth: 160 }), { top: 10 }),
        menuButton("btnTips2", sign("skill"), "参战技能", { x: -315, y: 356 }),
        menuButton("btnTips3", sign("passive"), "被动技能", { x: -315, y: 242 }),
        menuButton("btnFusion", sign("fusion"), "融合", { x: 315, y: 356, red: "fusionRed" }),
        menuButton("btnBreak", sign("release"), "放生", { x: 315, y: 242 }),
        pictureButton("btnLeft", "previous", { x: -322, y: 130 }),
        pictureButton("btnRight", "next", { x: 322, y: 130 }),
      ],
    },
    desk: { height: DESK, children: [inkPanel("facts", { y: 8, width: 718, height: 200 })] },
    paper: {
      height: PAPER,
      children: [
        text("lblStable", "马厩", {
          x: -346,
          y: 132,
          anchorX: 0,
          size: 30,
          serif: true,
          color: onPaper.title,
        }),
        text("lblCount", "", { x: -278, y: 131, anchorX: 0, size: 26, bold: true, color: onPaper.body }),
        text("lblHold", "长按可连续强化", { x: 348, y: 131, anchorX: 1, size: 22, color: onPaper.minor }),
        scrollList("list", {
          y: -36,
          width: 712,
          height: 286,
          columnGap: 27,
          lineGap: 16,
          leftGap: 12,
          topGap: 12,
          tmpPrefab: slot,
        }),
        emptyState("lblEmpty", "暂无坐骑", { y: -50 }),
      ],
    },
  });

/**
 * Here y 0 is the stage's lower edge, and negative values reach down over the desk. The button
 * sits at 4 - 240 = -236, across the seam between desk and paper, and the highest-level notice
 * takes nearly the same place, so the two would overlap if shown together.
 */
const have = () => [
  ...onStone(1),
  attributeRack(290, "ink", { x: -196, y: -68 }),
  skillRack("listSkill", 82, { x: 156, y: -68 }),
  richText("lblDesc", "", { x: -338, y: -152, anchorX: 0, align: "left", wrap: 676 }),
  button(
    "btnStrength",
    "强化",
    { y: 4 - DESK, width: 340, inset: 152, red: "lvRed" },
    price("nodeCost", { x: -86, width: 140, color: "#ffffff", shortColor: "#ff4d37", ofLevel: true }),
  ),
  gradeMax(-DESK),
];

/**
 * The hint at -112 falls on the middle of the ink panel: the desk's middle lies at -120 and the
 * panel 8 above it.
 */
const empty = () => [
  ...noHorse(1),
  text("lblHint", "点击马厩中的坐骑即可上阵", { y: -112, size: 28, color: onInk.minor }),
];

/**
 * The faces follow the page and so lie over it. Their first argument must stay the sum of the desk
 * and paper heights, or their contents slip off the panels beneath.
 */
export default prefab(() =>
  menuPage(
    HorseStrengthView,
    "horse_strength_view",
    page(),
    ...faces(DESK + PAPER, have(), empty()),
    withEdges(counter("resMoney", { x: -278 }), { top: 24 }),
    withEdges(counter("resFeed", { x: 278 }), { top: 24 }),
  ),
);
