/*
 * Builds the layer over the battle: clock and gauges in the upper corners, buttons beside the map,
 * the deploy bar below, and the opening and victory scenes. The functions return node specs, which
 * `hud` nests so that later children lie over earlier ones, the full victory last. Whatever goes
 * through `withEdges` is placed from its parent's borders, the rest from its parent's centre.
 * Stars, stage name and boss damage share the upper right corner and start inactive, so showing
 * two of them at once would stack them.
 */
import { BattleButtons } from "@/battle/hud/BattleButtons";
import { BattleUiPlunderItem } from "@/battle/hud/BattleUiPlunderItem";
import { BattleUiView } from "@/battle/hud/BattleUiView";
import { BattleUserInfo } from "@/battle/hud/BattleUserInfo";
import { BossHurtPanel } from "@/battle/hud/BossHurtPanel";
import { StarGauge } from "@/battle/hud/StarGauge";
import { DEPLOY_BAR, OPEN_GROUND } from "@/battle/scene/mapDepth";
import { Edges } from "@/engine/components/Edges";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { button, image, levelLabel, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { menuButton, price, progressBar } from "@/foundation/kit/controls";
import { everywhere, withEdges } from "@/foundation/kit/frames";
import { entering, glide, moving, turning } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { deployBar } from "./deployBar";

const HUD = "battle/hud";
/**
 * The root, `viewNode` and `buttons` share this size and are stretched alike, so an edge offset
 * means the same in whichever of them a child sits.
 */
const SCREEN = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
/** The panels in the upper corners: the base camp stands free between them, and they end above the map's last row. */
const CORNER = { width: 244, height: 68 };
/**
 * With this offset the corner panels end 6 + 68 = 74 below the upper edge, and the taller boss
 * damage panel ends at 88.
 */
const TOP = 6;

/**
 * Adds a component to a finished spec, for builders such as `inkPanel` that are called here
 * without one. It returns a copy with a new component list, leaving the given spec as it was, and
 * the added component comes last.
 */
const withComponent = (spec: NodeSpec, component: ReturnType<typeof use>) => ({
  ...spec,
  components: [...spec.components, component],
});

/**
 * The parts fill the width of 100: the icon spans −49 to −23, and the amount starts at −20 and is
 * fitted into 70, ending at 50. Two cells with the gap of 4 take 204 of the clock's 244.
 */
const plunderItem = prefab(() =>
  node(
    "plunder_item",
    { width: 100, height: 28 },
    use(BattleUiPlunderItem),
    image("icon", "", { x: -36, width: 26, height: 26 }),
    text("lblAmount", "", { x: -20, anchorX: 0, size: 22, bold: true, fit: 70 }),
  ),
);

/** The time that is left, over what is at stake. */
const clock = () =>
  inkPanel(
    "clock",
    CORNER,
    node(
      "nodeTime",
      {},
      image("hourglass", "hourglass", { x: -58 }),
      text("lblLeftTime", "00:00", { x: -32, anchorX: 0, size: 36, bold: true }),
    ),
    cellRack("listPlunder", { y: -16, cell: plunderItem }, use(Row, { gap: 4 })),
  );

/**
 * The stars sit at 42n − 126, that is at −84, −42 and 0. The three empty places come first and the
 * full stars after them at the same spots, so hiding `sheild2` uncovers the empty place beneath
 * it. The percentage ends at 106 and is fitted into 80, so it reaches left to 26 at most and stays
 * clear of the third star, which ends at 19.
 */
const stars = () =>
  withComponent(
    inkPanel(
      "nodeResult",
      { ...CORNER, active: false },
      ...[1, 2, 3].map((n) =>
        image("place", "star_big_empty", { x: 42 * n - 126, y: 9, width: 38, height: 38 }),
      ),
      ...[1, 2, 3].map((n) =>
        image(`sheild${n}`, "star_big", { x: 42 * n - 126, y: 9, width: 38, height: 38 }),
      ),
      text("lblPercent", "0%", {
        x: 106,
        y: 9,
        anchorX: 1,
        size: 30,
        bold: true,
        color: onInk.title,
        fit: 80,
      }),
      progressBar("barPercent", { y: -19, width: 204, height: 18, scaleY: 0.7 }),
    ),
    use(StarGauge),
  );

/**
 * The name is fitted into 244 − 32 = 212, which keeps 16 free on either side however long it is.
 */
const stage = () =>
  inkPanel(
    "nodeLayer",
    { ...CORNER, active: false },
    title("lblLayer", "", { size: 28, outline: 4, fit: CORNER.width - 32 }),
  );

/** Lower than others of its kind: the button for double speed stands right below it. */
const bossHurt = () =>
  withComponent(
    inkPanel(
      "nodeHurt",
      { width: 470, height: 82, active: false },
      text("lblTitle", "造成伤害", { x: -212, y: 14, anchorX: 0, bold: true, color: onInk.title }),
      text("lblHurt", "", { x: 128, y: 14, anchorX: 1, bold: true, fit: 230 }),
      progressBar("barHurt", { kind: "red", x: -42, y: -18, width: 344, height: 18 }),
      node(
        "nodeBar",
        { x: -211, y: -18, anchorX: 0, width: 0, height: 18 },
        withEdges(image("spark", "glow", { width: 44, height: 44 }), { right: -22 }),
      ),
      image("nodeChest", `${HUD}/chest`, { x: 182, y: 4, width: 66, height: 66 }),
      text("lblRewardCnts", "", { x: 222, y: -20, anchorX: 1, size: 26, bold: true, outline: 5 }),
    ),
    use(BossHurtPanel, {
      nodeRewardBoxTemplate: prefab(() => image("box", `${HUD}/chest`, { width: 60, height: 60 })),
    }),
  );

/**
 * The words end at x 30 and the number is centred at 86, so changing digits don't push the words
 * about. The band hangs from y 52 and is 104 high, which centres it on the node.
 */
const countdown = () =>
  node(
    "timeView",
    { active: false },
    image("timeBg", "tip_band", { y: 52, anchorY: 1, width: DESIGN_WIDTH, height: 104 }),
    text("lblBefore", "战斗即将开始", { x: 30, y: 14, anchorX: 1, size: 30, bold: true }),
    title("lblViewTime", "", { x: 86, y: 16, size: 50 }),
    text("timeViewTips", "选择武将或士兵，点击下方区域出征", { y: -30, size: 22, color: onInk.minor }),
  );

/** A player's plate, which comes from his side of the screen: −1 is the left. */
const player = (name: string, side: number) => {
  // Texts grow from the head towards the middle of the screen. On the left, the node stands at
  // −205 and the name starts at −48 from there, so it runs from −253 to −103 at most; on the right
  // it ends at 253 and grows leftwards. Offsets are multiplied by the side, and the plate's
  // `scaleX` of −side mirrors the right one.
  const anchorX = side < 0 ? 0 : 1;
  return node(
    name,
    { x: side * 205 },
    use(BattleUserInfo),
    image("plate", `${HUD}/plate_${side < 0 ? "own" : "foe"}`, { scaleX: -side }),
    image("frame", "cell_5", { x: side * 108, width: 96, height: 96 }),
    image("spHead", "", { x: side * 108, width: 78, height: 78 }),
    levelLabel("lblLv", { x: side * 108, y: -42, size: 22, outline: 5 }),
    text("lblUserName", "", { x: side * 48, y: 20, anchorX, size: 26, bold: true, outline: 4, fit: 150 }),
    image("icon", "common/atlas/item/icon_attack", { x: side * 34, y: -20, width: 28, height: 28 }),
    text("lblUserPower", "", {
      x: side * 16,
      y: -20,
      anchorX,
      bold: true,
      color: onInk.title,
      outline: 4,
      fit: 116,
    }),
  );
};

/**
 * The plates slide in from ±600 between 0.3 and 0.7, and the versus sign starts to shrink from
 * triple size just as they land. The end values −205 and 205 repeat the resting places that
 * `player` computes as side × 205, so a change there must be made here too. The paths are names of
 * child nodes and must follow them.
 */
const players = () =>
  entering(
    node(
      "infoView",
      { active: false },
      player("userInfo", -1),
      player("enemyInfo", 1),
      node(
        "vsEffect",
        {},
        image("versus", `${HUD}/versus`, { y: 18 }),
        title("lblViewTime2", "", { y: -46, size: 40 }),
      ),
    ),
    { path: "userInfo", x: glide(0.3, 0.7, -600, -205) },
    { path: "enemyInfo", x: glide(0.3, 0.7, 600, 205) },
    { path: "vsEffect", scale: glide(0.7, 0.95, 3, 1, "quadIn"), opacity: glide(0.7, 0.85, 0, 255) },
  );

/**
 * The words drop in first, from 2.6 times their size, and land at 0.3; the rays open from 0.25, so
 * the two movements overlap slightly. The rays are the earlier child and stay behind the words.
 * Their steady turning and their opening use different properties, rotation and scale, so they can
 * run together.
 */
const fullVictory = () =>
  entering(
    node(
      "nodeVectory",
      { y: 120, active: false },
      moving(image("rays", "rays", { width: 720, height: 720 }), turning(12)),
      image("words", `${HUD}/full_victory`),
    ),
    { path: "words", scale: glide(0, 0.3, 2.6, 1, "quadIn"), opacity: glide(0, 0.15, 0, 255) },
    { path: "rays", scale: glide(0.25, 0.6, 0, 1) },
  );

/** A round button small enough to stand beside the map's outer column: −1 is the left. */
const besideMap = (name: string, sign: string, caption: string, side: number, active = true) =>
  menuButton(name, `${HUD}/${sign}`, caption, { x: side * 341, disc: 62, active });

/**
 * The two speed buttons stand on the same spot and both start inactive: the view is meant for one
 * of them at a time. The strip that holds them starts 72 below the upper edge and is 112 high, so
 * its middle lies at 128, below the boss damage panel's end at 88. The search button keeps 16
 * above the deploy bar, whose height is `DEPLOY_BAR`.
 */
const buttons = () =>
  node(
    "buttons",
    SCREEN,
    use(BattleButtons),
    everywhere(),
    node(
      "corners",
      { width: DESIGN_WIDTH, height: 112 },
      use(Edges, { top: 72 }),
      besideMap("btnClose", "retreat", "撤退", -1),
      besideMap("btnSpeedUp", "speed_1", "1倍速", 1, false),
      besideMap("btnSpeedDown", "speed_2", "2倍速", 1, false),
    ),
    // Far from the base, which the player is looking over.
    withEdges(
      button(
        "btnSearchNext",
        "搜索目标",
        { kind: "jade", width: 160, height: 72, active: false },
        price("nodeCost", { y: 60 }),
      ),
      { right: 12, bottom: DEPLOY_BAR + 16 },
    ),
  );

/** The heads-up display: bind it as `BattleUiView`. */
export const hud = (name: string) =>
  node(
    name,
    SCREEN,
    use(BattleUiView),
    everywhere(),
    withEdges(image("shade", "top_shade", { width: DESIGN_WIDTH + 40, height: 150, opacity: 150 }), {
      top: -10,
    }),
    node(
      "viewNode",
      SCREEN,
      everywhere(),
      ...[countdown(), players()].map((opening) => withEdges(opening, { bottom: OPEN_GROUND })),
      withEdges(clock(), { left: 12, top: TOP }),
      ...[stars(), stage(), bossHurt()].map((gauge) => withEdges(gauge, { right: 12, top: TOP })),
      buttons(),
      withEdges(deployBar("handleArea"), { bottom: 0 }),
    ),
    fullVictory(),
  );
