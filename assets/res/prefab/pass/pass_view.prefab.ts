/*
 * Lays out the page of the road through the stages. The land holds, from back to front, the
 * scenery, the trail with its houses, the highway with the tax cart, the desk and the chapter's
 * reward. Trail and highway are each built from repeated pieces that their own components, Trail
 * and Highway, can get hold of by name. Pictures and words that depend on the stage start empty,
 * and the houses start inactive.
 */
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, rulesButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { ACROSS, pageView } from "@/foundation/kit/frames";
import { itemRack } from "@/foundation/kit/items";
import { moving, turning } from "@/foundation/kit/motion";
import { card, inkPanel } from "@/foundation/kit/panels";
import { grounded } from "@/pve/common/layouts";
import { Highway } from "@/pve/road/Highway";
import { PassHouse } from "@/pve/road/PassHouse";
import { PassView } from "@/pve/road/PassView";
import { Trail } from "@/pve/road/Trail";
import { road, taxCart } from "./pieces";

/** The slots of a piece of road zigzag uphill: their x, from the nearest on, and the units between two. */
const SLOTS = [-130, 196, -50, 220];
/**
 * Four slots of 124 make a piece 496 high; the picture of the trail takes the same height, so it
 * spans just one slot.
 */
const STEP = 124;
/** Width of the picture of the trail from one house to the next. */
const TRAIL = 310;

/**
 * One stop on the trail, with its marks, pin and prizes. It is named after its slot, so the same
 * four names come back in each piece that has houses.
 */
function house(slot: number): NodeSpec {
  const x = SLOTS[slot];
  // The prizes open towards the middle and the pin stands on the other side: at x 196 the factor
  // is -1, which puts the prizes at -48 and the pin at 300.
  const towardsMiddle = x < 0 ? 1 : -1;
  // The trail hangs from this house down to the one before it, and a negative scale mirrors it to
  // the left: slot 1 gives (-130 - 196) / 310, about -1.05. For slot 0, at(-1) wraps round to the
  // last slot, x 220, so the way joins the top house of a piece below.
  const way = (SLOTS.at(slot - 1)! - x) / TRAIL;
  return node(
    `house${slot}`,
    { x, y: slot * STEP, active: false },
    use(PassHouse),
    image("way", road("trail"), { anchorX: 0, anchorY: 1, width: TRAIL, height: STEP, scaleX: way }),
    moving(image("light", road("rays"), { y: 50 }), turning(40)),
    image("img", "", { anchorY: 0, width: 260, height: 180 }),
    node("btnClick", { y: 36, width: 200, height: 160 }, use(Button)),
    image("plate", road("plate"), { x: 14, y: -28, width: 128, height: 40 }),
    text("titleLabel", "", { x: 20, y: -28, size: 24, bold: true, color: "#FFF3D2", fit: 100 }),
    image("pass", road("mark_stage"), { x: -56, y: -28 }),
    image("boss", road("mark_boss"), { x: -62, y: -28 }),
    node(
      "pin",
      { x: -104 * towardsMiddle, y: 86 },
      node("now", {}, image("drop", road("pin"), { anchorY: 0, scale: 0.85 })),
    ),
    inkPanel(
      "prizes",
      { x: 244 * towardsMiddle, y: -12, width: 188, height: 100 },
      itemRack("list", { size: 75 }),
    ),
  );
}

/**
 * The height follows from the slots, so another slot makes each piece taller by itself.
 */
const piece = (name: string, ...houses: NodeSpec[]) =>
  node(name, { width: 750, height: SLOTS.length * STEP }, ...houses);
/** The farthest first, so that the near ones cover it. */
const houses = () => SLOTS.map((_, slot) => house(slot)).reverse();

/**
 * "bg1" comes before "bg0" and is covered by it where they meet; "bg2" has no houses.
 */
const trail = () =>
  node(
    "trail",
    {},
    use(Trail),
    node("posNode", { y: -148 }),
    node("bgNode", {}, piece("bg1", ...houses()), piece("bg0", ...houses()), piece("bg2")),
  );

/** Two pieces that follow one another. */
const twice = (piece: (x: number) => NodeSpec) => [0, 750].map(piece);

/**
 * The five pictures of scenery come empty and take the size of whatever picture they are given.
 */
const segment = (x: number) =>
  image(
    "segment",
    road("highway"),
    // A little wider than its place, or the land would shine through between two.
    { x, y: -336, width: 750, height: 220, scaleX: 1.005 },
    ...[-40, 250, -290, 110, -170].map((x) =>
      image("scenery", "", { x, y: 88, anchorY: 0, sizeToPicture: true }),
    ),
  );

/**
 * Road and grass are both laid twice, at 0 and 750, so the second copy follows where the first
 * ends. Coins have a prefab of their own and "coinNode" starts empty.
 */
const highway = () =>
  node(
    "highway",
    {},
    use(Highway, { jinbi: prefab(() => image("jinbi", road("coin"), { width: 80, height: 80 })) }),
    node("roadNode", {}, ...twice(segment)),
    node("coinNode", {}),
    taxCart({ x: -90, y: -406 }),
    node("actionNode", {}, ...Array.from({ length: 6 }, () => node("spot", {}))),
    node(
      "grassNode",
      {},
      ...twice((x) => image("grass", road("grass"), { x, y: -420, width: 750, height: 34 })),
    ),
  );

/**
 * The words for a locked reward and the button to take it share x 272, one place for two states.
 */
const chapterReward = () =>
  card(
    "itemNode",
    { y: -488, width: 718, height: 96, active: false },
    image("chest", road("chest"), { x: -310 }),
    text("chapterLabel", "", { x: -266, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 210 }),
    itemRack("itemList", { x: 186, anchorX: 1, size: 76 }),
    text("lblLocked", "通关后领取", { x: 272, color: onPaper.minor }),
    button("btnChapterAward", "领取", { x: 272, width: 144, height: 72, kind: "jade", red: "chapterRed" }),
  );

/**
 * "as const" keeps the kind as the literal "jade" instead of any string.
 */
const SMALL = { width: 164, height: 76, kind: "jade" } as const;

/** The view knows the page's title as "passTitle". */
const withPassTitle = (spec: NodeSpec): NodeSpec => ({
  ...spec,
  name: spec.name === "title" ? "passTitle" : spec.name,
  children: spec.children.map(withPassTitle),
});

/**
 * The order of the land's children is the order of drawing: the desk covers the foot of the
 * highway, and the reward card lies on the desk.
 */
const page = () =>
  pageView(
    PassView,
    "pass_view",
    "一统天下",
    {
      background: "",
      header: [rulesButton({ x: 327 })],
      footer: [
        button("btnAward", "征收赋税", { x: -173, ...SMALL, red: "hookRed" }),
        button("btnOnhook", "快速征收", { x: 1, ...SMALL, red: "freeRed" }),
        button("btnBattle", "挑战", { x: 229, width: 260 }),
      ],
    },
    grounded(
      "land",
      image("imgLand", "", { y: -260, anchorY: 0, width: 750, height: 1270 }),
      trail(),
      highway(),
      image("desk", "desk", { y: -490, width: ACROSS, height: 116 }),
      chapterReward(),
    ),
  );

/**
 * The renaming compares whole names at every depth, so "titleLabel" and "passTitle" stay as they
 * are.
 */
export default prefab(() => withPassTitle(page()));
