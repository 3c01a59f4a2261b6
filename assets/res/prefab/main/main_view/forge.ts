/*
 * Lays out the war drum, the place for a forged piece and the controls at the drum's foot, all
 * under one node whose bottom edge is held at the desk's height. DRUM is shared by the two spines,
 * the strike button, the waiting result and the forged piece, so they stay on one middle; FOOT
 * does the same for the row of controls. The waiting result, the setAction group and the autoAct
 * badge start hidden. The waiting result's button is smaller than the strike button and comes
 * after it, on the same spot.
 */
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { Particles } from "@/engine/components/Particles";
import { Row } from "@/engine/components/Row";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { boxItem } from "@/forge/cells/layouts";
import { button, image, KIT, pictureButton, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { risingGains } from "@/foundation/kit/items";
import { breathing, moving } from "@/foundation/kit/motion";
import { badge } from "@/foundation/kit/panels";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { ForgedPiece } from "@/home/main/ForgedPiece";
import { HomeForgePanel } from "@/home/main/HomeForgePanel";
import { SaleBurst } from "@/home/main/SaleBurst";
import { tablePicture } from "./tablePicture";

/** Middle of the drum's skin. */
const DRUM = { x: 0, y: 38 };
/** Middle of the row of controls at the drum's foot. */
const FOOT = -108;

/** The war drum with its controls, right above the desk. */
export const forge = (deskHeight: number): NodeSpec =>
  node(
    "forge",
    { width: DESIGN_WIDTH, height: 300 },
    use(HomeForgePanel),
    use(Edges, { bottom: deskHeight }),
    node("bgSpine", { ...DRUM, scale: 0.88 }, use(SpineExtends, { skeleton: "res/ui/main/spine/drum" })),
    node(
      "actSpine",
      { ...DRUM, scale: 0.88 },
      use(SpineExtends, { skeleton: "res/ui/main/spine/drumstick" }),
    ),
    node("btnBox", { ...DRUM, width: 220, height: 220 }, use(Button)),
    node("actNode", { ...DRUM, width: 220, height: 220 }),
    waitingResult(),
    node("forgedPlace", DRUM, node("forged", {}, use(ForgedPiece), boxItem("boxItem"))),
    node(
      "setAction",
      { ...DRUM, active: false },
      image("sign", "strip_ink", { y: -72, width: 150, height: 40 }),
      text("lblAutomatic", "", { y: -72, size: 24, bold: true, color: onInk.gain }),
      pictureButton("btnCloseSeting", "close", { x: 100, y: 84 }),
    ),
    badge("autoAct", "天赋领悟中", { kind: "jade", x: -264, y: 90, active: false }),
    forgeLevel(),
    tickets(),
    button("btnSetUp", "委托", { x: 182, y: FOOT, width: 150, height: 64, kind: "jade" }),
    saleBurst(),
  );

/** The place of what was forged last, until the player keeps or sells it. */
const waitingResult = () =>
  node(
    "btnBoxItem",
    { ...DRUM, width: 130, height: 130, active: false },
    use(Button),
    moving(image("glow", "glow", { width: 260, height: 260 }), breathing),
  );

/**
 * The level button takes its shape and red dot from the common button, but its single caption is
 * swapped for a row of three words. That way lvLabel can be set alone, and the row places 鼓 and 级
 * around it however wide it gets.
 */
const forgeLevel = () => {
  // The caption given here serves only as a pattern for the three words and is not shown itself.
  const made = button("btnLvUp", "鼓", {
    x: -182,
    y: FOOT,
    width: 150,
    height: 64,
    kind: "jade",
    red: "lvRed",
  });
  // Counts on button() putting its caption first among the children. If that order changed, the
  // words would copy the wrong node, and the slice below would drop it.
  const caption = made.children[0];
  // What text() sets wins over the caption's own, name and words included; the caption only fills
  // in the fields that text() leaves out.
  const word = (name: string, words: string) => ({ ...caption, ...text(name, words, LETTERS) });
  const line = node(
    "caption",
    {},
    use(Row, {}),
    word("drum", "鼓"),
    word("lvLabel", ""),
    word("level", "级"),
  );
  // The row takes the caption's place at the front, and slice(1) keeps the button's other
  // children, after the empty lvAction node.
  return {
    ...made,
    children: [line, node("lvAction", { width: 150, height: 64 }), ...made.children.slice(1)],
  };
};

/**
 * Stands below its user, which works because forgeLevel reads it only when it is called, after the
 * module has loaded.
 */
const LETTERS = { size: 28, bold: true, color: "#F4FFF8", outline: 5, outlineColor: "#123330" };

/** How often the drum can still be struck. */
const tickets = () =>
  node(
    "tickets",
    { y: FOOT + 1, width: 182, height: 52 },
    use(Sprite, { picture: `${KIT}/counter_strong` }),
    tablePicture("imgIcon", "", { x: -59, width: 38, height: 38 }),
    node(
      "count",
      { x: 20 },
      use(Row, { gap: 4 }),
      text("times", "×", { size: 28, bold: true }),
      text("countLabel", "", { size: 28, bold: true, fit: 84 }),
    ),
  );

/**
 * Settings for the particles in saleBurst. The casts keep the pairs as tuples; without them
 * TypeScript would widen them to number[]. The coins start from the drum's middle: the burst node
 * sits at 38 - 130 = -92, and coinNode lifts them by 130 again, while the gains stay at the lower
 * place.
 */
const coins = {
  picture: "common/atlas/item/icon_coin",
  auto: false,
  rate: 90,
  seconds: 0.35,
  life: [0.7, 1.1] as [number, number],
  angle: [50, 130] as [number, number],
  speed: [220, 460] as [number, number],
  gravity: -900,
  spin: [-360, 360] as [number, number],
  scale: [0.9, 0.6] as [number, number],
};

/** Coins that fly when something is sold, and what it brought. */
const saleBurst = () =>
  node(
    "burst",
    { y: DRUM.y - 130 },
    use(SaleBurst),
    node("coinNode", { y: 130 }, node("coins", {}, use(Particles, coins))),
    risingGains("LabelNode"),
  );
