/*
 * Builds the crusade's battlefield page: ten enemies standing on the steppe, a crowd of players, a
 * panel for the top three, and plates for what is left and for waiting. Enemies are laid out here
 * once by position, while crowd figures are handed over as a prefab for `YzCrowd` to use. Nodes
 * that depend on the state of play, such as the enemies and the waiting plate, start inactive.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, image, rulesButton, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { pageView } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { rankBadge } from "@/foundation/kit/marks";
import { bobbing, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { grounded } from "@/pve/common/layouts";
import { YizhuEnemyItem } from "@/pve/crusade/YizhuEnemyItem";
import { YizhuPassView } from "@/pve/crusade/YizhuPassView";
import { YzCrowd } from "@/pve/crusade/YzCrowd";
import { YzPlayerItem } from "@/pve/crusade/YzPlayerItem";
import { YzTopItem } from "@/pve/crusade/YzTopItem";
import { crusade } from "./pieces";

/**
 * Shared by the labels that stand on the open ground without a plate behind them.
 */
const OUTLINED = { bold: true, outline: 5 };

/** Places by enemy id: two ranks of four, and behind them the deputy and the leader. */
const PLACES = [
  ...[-170, 60].flatMap((y) => [-270, -90, 90, 270].map((x) => ({ x, y }))),
  { x: -130, y: 300 },
  { x: 130, y: 300 },
];

const enemy = (place: { x: number; y: number }, i: number) => {
  // The first eight all get 0.9; index 8, the deputy, gets 1.1 and index 9, the leader, 1.3. An
  // eleventh place would find no scale in this list, so extend both together.
  const scale = [0.9, 1.1, 1.3][Math.max(0, i - 7)];
  // Names count from 1, so index 0 becomes `enemy1` at (-270, -170) and index 4 becomes `enemy5`
  // at (-270, 60). The attack button, the fighting sign and the recovery text share the spot below
  // the life bar, so only one of them can be readable at a time. The swords' 110 is given to both
  // the picture and its motion; change both together.
  return node(
    `enemy${i + 1}`,
    { ...place, active: false },
    use(YizhuEnemyItem),
    node(
      "btnInfo",
      { y: 52 * scale, width: 130 * scale, height: 130 * scale },
      use(Button),
      image("imgHead", "", { width: 150, height: 150, scale }),
    ),
    image(
      "plate",
      "counter",
      { y: -6, width: 124, height: 32 },
      text("lblName", "", { size: 22, bold: true }),
    ),
    progressBar("barLife", { y: -32, width: 130, height: 18, kind: "red" }),
    button("btnAttack", "攻打", { y: -76, width: 130, height: 64, kind: "red" }),
    node(
      "underAttack",
      { y: -68 },
      moving(image("swords", crusade("under_attack"), { y: 110 }), bobbing(110, 8, 0.6)),
      text("label", "激战中", { color: onInk.price, ...OUTLINED }),
    ),
    title("beaten", "已击破", { y: 50, size: 32, angle: 8 }),
    text("lblRecover", "", { y: -68, color: onInk.gain, ...OUTLINED }),
  );
};

/**
 * A template for the crowd, which is why it is a prefab and has no position of its own.
 */
const figure = prefab(() =>
  node(
    "figure",
    {},
    use(YzPlayerItem),
    playerHead("head", { y: 13, size: 52 }),
    image(
      "plate",
      "counter",
      { y: -26, width: 130, height: 28 },
      text("lblName", "", { size: 22, fit: 112 }),
    ),
  ),
);

/**
 * The name runs from -54 to at most 112, which keeps it 10 inside the panel's right edge at 122.
 * All three rows carry the same node name, so a name alone does not tell them apart.
 */
const topRow = (y: number) =>
  node(
    "topRow",
    { y },
    use(YzTopItem),
    rankBadge("place", { x: -84, scale: 0.75 }),
    text("lblName", "", { x: -54, anchorX: 0, fit: 166 }),
  );

/**
 * The crowd ends at x 106 and the top panel begins at 122, so widening either one eats into a gap
 * of 16. The steppe is anchored by its lower edge at -550 and grows upwards from there.
 */
export default prefab(() =>
  pageView(
    YizhuPassView,
    "yizhu_pass_view",
    "讨伐异族",
    {
      background: "",
      header: [rulesButton({ x: 327 })],
      footer: [
        image("hourglass", "hourglass", { x: -222 }),
        text("lblEnd", "", { x: -196, anchorX: 0, size: 28, bold: true, color: onInk.gain }),
        button("btnRank", "排行", { x: 259, width: 200, height: 76, kind: "jade" }),
      ],
    },
    grounded(
      "land",
      image("imgSteppe", crusade("steppe"), { y: -550, anchorY: 0 }),
      node("enemies", {}, ...PLACES.map(enemy)),
      node("crowd", { x: -124, y: -426, width: 460, height: 200 }, use(YzCrowd, { figure })),
      inkPanel("top", { x: 244, y: -428, width: 244, height: 184 }, ...[54, 0, -54].map(topRow)),
      image(
        "left",
        "counter_red",
        { x: -232, y: 536, width: 250, height: 48 },
        text("lblLeft", "", { size: 26, bold: true }),
      ),
      image(
        "wait",
        "",
        { x: 240, y: 536, width: 230, height: 56, active: false },
        text("lblWaitFor", "", { x: -94, anchorX: 0, size: 26 }),
        text("lblWait", "", { x: 94, anchorX: 1, size: 34, bold: true, color: onInk.price }),
      ),
    ),
  ),
);
