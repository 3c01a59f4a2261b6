/*
 * Lays out the hunt page: a stage with a scholar, a title and the time left, above a desk with the
 * board, the score track and the action buttons. The board holds two racks with their own cell
 * templates, one for the edge and one for the rewards within. GuyHuntView is bound to the page and
 * GuyHuntBoard to the board, with further components on the cells. Several parts start hidden or
 * share a place, so the layout relies on the components to show the right ones.
 */
import { artOf } from "@/activities/common/acts";
import { GuyHuntBoard } from "@/activities/guyHunt/GuyHuntBoard";
import { GuyHuntEdge } from "@/activities/guyHunt/GuyHuntEdge";
import { GuyHuntMissionRewardBox } from "@/activities/guyHunt/GuyHuntMissionRewardBox";
import { GuyHuntReward } from "@/activities/guyHunt/GuyHuntReward";
import { GuyHuntView } from "@/activities/guyHunt/GuyHuntView";
import { actor, door, finishedMark, timeLeft } from "@/activities/layouts/places";
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { price } from "@/foundation/kit/controls";
import { itemCell } from "@/foundation/kit/items";
import { cellRack, prizeBox, scoreTrack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";

const ART = "res/ui/act/guy_hunt";
const SIZE = { width: 88, height: 88 };

/**
 * The count is anchored at its right end, so more digits grow leftwards and stay 9 inside the edge
 * of an 88 cell (44 - 35).
 */
const count = { x: 35, y: -24, anchorX: 1, size: 23, bold: true };

/**
 * Icon and count are grouped under "goods" so that they can be hidden together, while "emptied"
 * lies beneath them and starts hidden.
 */
const edge = prefab(() =>
  node(
    "edge",
    SIZE,
    use(GuyHuntEdge),
    use(Button),
    image("imgQuality", "", SIZE),
    image("emptied", `${ART}/emptied`, { ...SIZE, active: false }),
    node(
      "goods",
      {},
      image("itemIcon", "", { y: 3, width: 62, height: 62 }),
      text("lblCounts", "", { ...count, outline: 5 }),
    ),
  ),
);

/**
 * Icon and count are children of the tile and so follow it when it is hidden or moved. The light
 * is outside the tile, so it can show without it; at 140 wide it extends 26 beyond the cell on
 * either side.
 */
const inner = prefab(() =>
  node(
    "reward",
    SIZE,
    use(GuyHuntReward),
    use(Button),
    image(
      "tile",
      `${ART}/tile`,
      SIZE,
      image("itemIcon", "", { y: 6, width: 54, height: 54 }),
      text("lblCounts", "", { ...count, color: onPaper.title, outline: 4, outlineColor: "#FFFAEA" }),
    ),
    image("light", `${ART}/light`, { width: 140, height: 140, active: false }),
  ),
);

/**
 * The caller's settings are spread last, so they can replace the default y, width or height, and
 * they must bring the x. Their type is read from button's third parameter and so follows any
 * change there.
 */
const hunt = (name: string, caption: string, cost: string, settings: Parameters<typeof button>[2]) =>
  button(
    name,
    caption,
    { y: -386, width: 296, height: 76, inset: 108, ...settings },
    price(cost, { x: -86, width: 96 }),
  );

/**
 * The two hunt buttons are 296 wide at -161 and 161, which leaves 26 between them. "btnNext" and
 * the finished mark use the same y of -386, so the hunt buttons have to be hidden when either of
 * these shows. The score text starts at -280 and is fitted to 76, ending at -204, just before the
 * track, whose left edge is 48 - 245 = -197.
 */
export default prefab(() =>
  menuPage(
    GuyHuntView,
    "guy_hunt_view",
    stagedPage({
      stage: {
        picture: artOf("guy_hunt", "stage"),
        children: [
          actor("scholar", "guy_hunt", { x: 90, y: 6, scale: 0.8 }),
          image("imgName", artOf("guy_hunt", "title"), {
            x: -180,
            y: 182,
            width: 460,
            height: 150,
            scale: 0.68,
          }),
          image(
            "plaque",
            "name_plate",
            { x: -180, y: 104, width: 170, height: 52 },
            image("imgRound", "", { scale: 0.66 }),
          ),
          timeLeft({ x: -190, y: 44 }),
          door("btnMission", "mission", "任务", { x: 316, y: 76, red: "redMission" }),
        ],
      },
      desk: {
        height: 868,
        children: [
          node(
            "board",
            { y: -10 },
            use(GuyHuntBoard),
            image("scroll", `${ART}/scroll`, { width: 734, height: 696 }),
            cellRack("nodeEdge", { cell: edge }),
            cellRack("nodeReward", { cell: inner }),
          ),
          // Before the item cell, which has a "red" of its own.
          hunt("btnHunt", "寻访1次", "nodeCommon", { x: -161, kind: "jade", red: "red" }),
          hunt("btnHunt10", "", "nodeAdvance", { x: 161, red: "red10", label: "lblMulti" }),
          itemCell("iconScore", { x: -322, y: 386, size: 68 }),
          text("lblScore", "", {
            x: -280,
            y: 386,
            anchorX: 0,
            size: 26,
            bold: true,
            color: onInk.title,
            fit: 76,
          }),
          scoreTrack("track", { x: 48, y: 386, width: 490, box: prizeBox(GuyHuntMissionRewardBox) }),
          button("btnNext", "下一轮", { y: -386, width: 296, height: 76, active: false }),
          finishedMark(-386),
        ],
      },
    }),
  ),
);
