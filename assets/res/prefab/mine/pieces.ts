/*
 * Holds what the mine's dialogs and pages have in common: picture paths, the box for one side of a
 * point, the loaded cart and the whole page of an area. areaPage builds that page around a given
 * view and lets its caller fill the desk and extend the footer. The lanes inside it put six carts
 * and six tunnels on common positions and hand MineLanes the actor prefab. Importing layouts rely
 * on the sizes here, as the list of groups does on the size of side, so a change reaches beyond
 * this module.
 */
import type { ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, redDot, richText, rulesButton, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { ACROSS, pageView } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { breathing, glide, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { grounded } from "@/pve/common/layouts";
import { MineActor } from "@/pve/mine/area/MineActor";
import type { MineAreaView } from "@/pve/mine/area/MineAreaView";
import { MineCart } from "@/pve/mine/area/MineCart";
import { MineItem1 } from "@/pve/mine/area/MineItem1";
import { MineLanes } from "@/pve/mine/area/MineLanes";
import type { MineCollectItem } from "@/pve/mine/point/MineCollectItem";

/** A piece of the mine's atlas. */
export const mine = (frame: string) => `res/${UrlConfig.MINE_ATLAS}/${frame}`;

/** The hill with its vein, as the head of a dialog. */
export const hillHead = (height: number) => ({ picture: mine("hill"), foot: 610, height });

/** Bold white letters on a picture. */
export const ON_PICTURE = { bold: true, outline: 5 };

/**
 * anchorY 0 puts the origin at the feet, so a figure leans from the ground up when its angle
 * changes.
 */
const MINER = { anchorY: 0, width: 70, height: 90 };

/** A side at a point, or a group of the player's: a miner, how many there are, and a name. */
export function side(
  name: string,
  type: ComponentClass<MineCollectItem>,
  who: "miner" | "robber",
  nobody: string,
  place: NodeSettings = {},
): NodeSpec {
  // The node and its ink panel share this size. place is spread after it, so a width or height
  // given there changes the node but not the panel.
  const size = { width: 156, height: 150 };
  // manned and lblEmpty are alternatives on the same ground: the figure with its number and name,
  // or the words for nobody.
  return node(
    name,
    { ...size, ...place },
    use(type),
    inkPanel("ground", size),
    node(
      "manned",
      {},
      image("figure", mine(who), { ...MINER, x: -24, y: -26 }),
      text("lblNum", "", { x: 12, y: 4, anchorX: 0, size: 28, bold: true }),
      text("lblName", "", { y: -50, size: 22, color: onInk.title, fit: 140 }),
    ),
    text("lblEmpty", nobody, { color: onInk.minor }),
  );
}

/**
 * Lane numbers start at 0, but the carts made from them are named mine_1 to mine_6.
 */
const LANES = [0, 1, 2, 3, 4, 5];
/**
 * Lanes lie 118 apart and symmetric about the middle: lane 0 is at -295, lane 1 at -177 and lane 5
 * at 295. Another number of lanes needs another offset, half of 118 × (count - 1).
 */
const laneX = (lane: number) => 118 * lane - 295;
/**
 * One size for the line, robber, owner and cart layers, so that a position means the same in each
 * of them.
 */
const TRACK = { width: 750, height: 540 };

/** Up to three miners who lean back and forth at the rope, which runs 10 to their left. */
const actor = prefab(() =>
  node(
    "actor",
    {},
    use(MineActor),
    node(
      "crew",
      { x: -10 },
      ...[-1, 1, -1].map((side, i) =>
        moving(
          image("miner", "", { ...MINER, x: 19 * side, y: -8 - 24 * i, scaleX: -0.86 * side, scaleY: 0.86 }),
          {
            angle: [...glide(0, 0.4 + 0.1 * i, 0, -7 * side, "sineInOut"), [1, 0, "sineInOut"]],
          },
        ),
      ),
    ),
    text("lblNum", "", { x: 34, y: -50, ...ON_PICTURE }),
    text("lblName", "", { x: 26, y: 54, size: 26, color: onInk.price, ...ON_PICTURE }),
  ),
);

/** A cart with what it carries, 120 wide: bind it as `MineCart`. */
export const loadedCart = (place: NodeSettings = {}) =>
  node(
    "cart",
    place,
    use(MineCart),
    image("imgCart", "", { width: 120, height: 120 }),
    image("imgMedal", "", { y: 24, width: 70, height: 70 }),
    image("imgReward", "", { y: 25, width: 48, height: 48 }),
  );

/**
 * Starts inactive, so a lane shows no cart until code turns it on. The name counts from one and
 * lane from zero: lane 2 makes mine_3 at x -59. MineItem1 and Button sit on the same node, so the
 * press area is the cart's 108 square.
 */
const cart = (lane: number) =>
  node(
    `mine_${lane + 1}`,
    { x: laneX(lane), width: 108, height: 108, active: false },
    use(MineItem1),
    use(Button),
    moving(image("alarm", mine("alarm")), breathing),
    loadedCart(),
    text("lblLevel", "", { y: -28, size: 22, color: onInk.title, ...ON_PICTURE }),
    image("nodeTime", "counter", { width: 112, height: 30 }, text("lblTime", "", { size: 22, bold: true })),
    image("arrow", mine("arrow"), { scale: 0.9 }),
    redDot("red", { x: 42, y: 46 }),
  );

/**
 * Uses the same laneX as the cart, so a tunnel stands straight above its lane. Its foot at 306
 * lies 36 above the top of the track, which is at 540 / 2 = 270.
 */
const tunnel = (lane: number) =>
  image("tunnel", mine("tunnel"), { x: laneX(lane), y: 306, anchorY: 0, width: 120, height: 124 });

/**
 * lineArea, robberArea and ownerArea start without children and come between the tunnels and the
 * carts, so what is put into them is drawn below the carts. The actor prefab is passed to
 * MineLanes as a property and is not placed here.
 */
const lanes = () =>
  node(
    "lanes",
    { y: -12 },
    use(MineLanes, { actor }),
    node("tunnels", {}, ...LANES.map(tunnel)),
    node("lineArea", TRACK),
    node("robberArea", TRACK),
    node("ownerArea", TRACK),
    node("publicNode", TRACK, ...LANES.map(cart)),
  );

/** An area of the mine as a page; `owner` lies on the left of the desk, `offers` on its right. */
export function areaPage<T extends MineAreaView>(
  view: ComponentClass<T>,
  name: string,
  { owner, offers, footer = [] }: { owner: NodeSpec[]; offers: NodeSpec[]; footer?: NodeSpec[] },
): NodeSpec {
  return pageView(
    view,
    name,
    "矿区",
    {
      background: "",
      header: [counter("resItem", { x: -278 }), rulesButton({ x: 327 })],
      footer: [
        ...footer,
        button("btnManager", "矿工管理", { x: 1, width: 164, height: 76, kind: "jade" }),
        button("btnRob", "抢夺", { x: 229, width: 260 }),
      ],
    },
    grounded(
      "land",
      image("imgHill", mine("hill"), { y: -430, anchorY: 0 }),
      lanes(),
      image("desk", "desk", { y: -482, width: ACROSS, height: 128 }),
      inkPanel(
        "facts",
        { x: -173, y: -480, width: 372, height: 100 },
        image("miner", mine("miner"), { x: -150, y: 24, scale: 0.45 }),
        ...owner,
        image("hourglass", "hourglass", { x: -150, y: -24, scale: 0.85 }),
        richText("lblRefresh", "", { x: -124, y: -24, anchorX: 0, size: 24, color: onInk.minor }),
      ),
      node("offers", { y: -480 }, ...offers),
    ),
  );
}

/** A number of miners behind its word, on the desk. */
export const minerCount = (name: string, word: string, x: number, color: string) => [
  text("word", word, { x, y: 24, anchorX: 0, size: 28, bold: true, color: onInk.minor }),
  text(name, "", { x: x + 42, y: 24, anchorX: 0, size: 28, bold: true, color }),
];
