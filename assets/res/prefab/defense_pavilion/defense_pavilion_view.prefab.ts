/*
 * Lays out the pavilion's page: the enemy's troops on a stage, facts about them and the rewards on
 * a desk, and the player's additions on paper below. `stagedPage` makes the three grounds, while
 * `layer` is a node of its own laid over stage and desk, so that `PavilionLayerView` has all parts
 * of the current layer under it. The heights of desk and paper tie the two together.
 */
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, image, levelLabel, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar, sideMenu } from "@/foundation/kit/controls";
import { PAGE_FOOTER, pageView, withEdges } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { bobbing, moving } from "@/foundation/kit/motion";
import { badge, section } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { generalCard } from "@/generals/cells/cards";
import { militaryPicture } from "@/military/cells/layouts";
import { DefensePavilionView } from "@/military/pavilion/DefensePavilionView";
import { PavilionLayerView } from "@/military/pavilion/PavilionLayerView";
import { additionSlots } from "./additions";

/**
 * Counts twice: as the desk's height and in the distance of the layer from the lower edge.
 */
const DESK = 204;
/**
 * Also part of that distance: the layer's zero line is 316 + 204 = 520 above the footer. If only
 * one of the uses changed, the layer would no longer meet the desk.
 */
const PAPER = 316;

/**
 * Shared by the generals and the soldiers, so that their levels stand on one line.
 */
const level = (name: string) => levelLabel(name, { y: -72, size: 22 });

/**
 * The cell is 120 high, so the level at -72 hangs below its lower edge at -60.
 */
const general = prefab(() =>
  node("general", { width: 84, height: 120 }, generalCard("card", { scale: 0.52 }), level("lblLv")),
);

/**
 * The y of -30 is just under the line between stage and desk, at the top of the desk. The words
 * are also the node's name.
 */
const caption = (words: string, x: number) =>
  text(words, words, { x, y: -30, anchorX: 0, bold: true, color: onInk.title });

/**
 * The y is the ground under the feet and goes to the picture and to `bobbing` alike. The index
 * varies the last number, 0.9, 1.0, 1.1 and 1.2, so the four do not all get the same movement. The
 * smaller pair, further back, comes first in the list and is drawn behind the larger one.
 */
const trooper = ([x, y, scale]: number[], i: number) =>
  moving(
    image("trooper", "", { x, y, scale, anchorY: 0, width: 224, height: 320 }),
    bobbing(y, 6, 0.9 + i / 10),
  );

/** Its children count from the line between stage and desk. */
const layer = () =>
  node(
    "layerView",
    { anchorY: 0 },
    use(PavilionLayerView),
    node(
      "troops",
      {},
      ...[
        [-150, 132, 0.42],
        [150, 132, 0.42],
        [-262, 84, 0.52],
        [262, 84, 0.52],
      ].map(trooper),
    ),
    moving(
      image("imgLeader", "", { y: 76, anchorY: 0, width: 480, height: 440, scale: 0.68 }),
      bobbing(76, 4),
    ),
    image("plate", "name_plate", { y: 56, width: 320, height: 56 }, title("lblLayer", "", { size: 32 })),
    badge("imgBoss", "首领", { x: 166, y: 56 }),
    progressBar("barChapter", { y: 16, width: 300, height: 18, kind: "red" }),
    caption("敌人信息", -355),
    cellRack("generals", { x: -355, y: -112, anchorX: 0, cell: general }, use(Row, { gap: 8, hug: true })),
    node(
      "soldiers",
      { x: 66, y: -112 },
      militaryPicture("soldier", { y: 6, scale: 0.9 }),
      text("lblSoldierCount", "", { x: 44, y: -40, anchorX: 1, bold: true, outline: 5 }),
      level("lblSoldierLv"),
    ),
    image("line", "divider", { x: 140, y: -104, width: 4, height: 160 }),
    caption("首次通过奖励", 164),
    rewardStrip("rewards", { x: 164, y: -112, width: 196 }),
  );

/**
 * The layer follows `stagedPage` and so is drawn over it; its parts with a positive y stand on the
 * stage, those with a negative y on the desk. On the paper, which reaches 158 up and down from its
 * middle, the list of additions covers 99 to -151, below the section's title at 126.
 */
export default prefab(() =>
  pageView(
    DefensePavilionView,
    "defense_pavilion_view",
    "守卫剑阁",
    {
      footer: [
        button("btnMenu", "挑战", { width: 340, red: "redDot", label: "lblMenu" }),
        text("lblReset", "每日0点刷新", { x: 274, size: 22, color: onInk.minor }),
      ],
    },
    stagedPage({
      stage: { picture: "res/ui/defense_pavilion/pass" },
      desk: { height: DESK },
      paper: {
        height: PAPER,
        children: [
          section("additions", "属性加成", { y: 126, width: 710 }),
          additionSlots("listAddition", 734, { y: -26 }),
        ],
      },
    }),
    withEdges(layer(), { bottom: PAGE_FOOTER + PAPER + DESK }),
    sideMenu("btnTipInfo", "book", "规则", "left", 0),
    sideMenu("btnRank", "rank", "排行", "right", 0),
    sideMenu("btnReward", "chest", "奖励", "right", 1),
  ),
);
