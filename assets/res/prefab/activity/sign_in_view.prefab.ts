/*
 * Builds the sign-in popup from seven day cards, three pairs and a wide last one. Positions are
 * worked out from the card sizes, so the grid stays centred as long as there are four lines.
 */
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image } from "@/foundation/kit/basics";
import { itemCell } from "@/foundation/kit/items";
import { breathing, moving } from "@/foundation/kit/motion";
import { stamp } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { SignInItem } from "@/home/checkin/SignInItem";
import { SignInView } from "@/home/checkin/SignInView";

const DAYS = 7;
const WIDTH = 642;
const HEIGHT = 196;
const GAP = 10;
/** Middle of a card's upper line, with the day's name and its button. */
const TOP_LINE = 52;

/**
 * Stands on its lower edge, 14 above the card's: -98 + 14 = -84.
 */
const hoard = () => [
  moving(image("light", "glow", { x: 160, y: -10, width: 320, height: 180 }), breathing),
  image("hoard", "res/ui/head/hoard", { x: 160, y: -HEIGHT / 2 + 14, anchorY: 0 }),
];

/** Two days share a line; the last has one of its own, with a hoard. */
function day(index: number): NodeSpec {
  const isLast = index === DAYS - 1;
  const half = (WIDTH - GAP) / 2;
  const size = { width: isLast ? WIDTH : half, height: HEIGHT };
  // On a half card this is -158, which puts the three item cells at -94, 0 and 94.
  const left = -size.width / 2;
  // Half a card and gap to either side: index 0 gives -163, index 1 gives 163.
  const x = isLast ? 0 : ((index % 2) - 0.5) * (half + GAP);
  // Counted from one half card's width, so on the wide card the button stays left, at -87, and
  // clear of the hoard.
  const corner = { x: left + half - 82, y: TOP_LINE };
  return node(
    `day${index + 1}`,
    { ...size, x, y: (1.5 - Math.floor(index / 2)) * (HEIGHT + GAP) },
    use(SignInItem),
    image("card", "card", size),
    image("dull", "card_dull", { ...size, active: false }),
    image("canGet", "card_chosen", { ...size, active: false }),
    ...(isLast ? hoard() : []),
    image("dayImg", "", { x: left + 68, y: TOP_LINE }),
    node(
      "itemList",
      { x: left + 64, y: -36 },
      ...[0, 1, 2].map((i) => itemCell(`item${i}`, { x: i * 94, size: 88 })),
    ),
    button("btnSign", "签到", { ...corner, width: 132, height: 64, red: "red" }),
    stamp("getNode", "taken", { ...corner, scale: 0.84, active: false }),
  );
}

/**
 * Reversed, so day7 is the first child and day1 the last; find a card by its name, not by its
 * place among the children.
 */
export default prefab(() =>
  headedPopup(
    SignInView,
    "sign_in_view",
    "",
    { height: 984, head: { picture: "res/ui/head/welcome", height: 260 } },
    image("topImg", "", { y: 698 }),
    node("signIn", { y: -46 }, ...Array.from({ length: DAYS }, (_, index) => day(index)).toReversed()),
  ),
);
