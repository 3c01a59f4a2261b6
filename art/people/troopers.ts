/** The common soldiers, in a box of 100 × 100; with a body they are 200 high. */
import type { Pen } from "../pen";
import { brush } from "./brushwork";
import { type Person, paletteOf } from "./Person";

/**
 * Both strings are lists for brush, parted by semicolons and painted in order, so that later
 * shapes cover earlier ones. They carry no closing semicolon, because the drawing functions join
 * them with one.
 */
interface Trooper {
  /** What is seen behind the head. */
  weapon: string;
  hat: string;
  /**
   * Chooses the palette for the whole trooper, not just for his helmet.
   */
  metal: Person["metal"];
}

/**
 * Shared by five of the entries below, so a change here shows on all of them.
 */
const helmet = `m5 M18,52 C14,18 34,10 50,10 C66,10 86,18 82,52 C72,42 62,40 50,40 C38,40 28,42 18,52Z;
  g3.5 M16,54 C30,42 40,40 50,40 C60,40 70,42 84,54 L83,44 C70,33 60,31 50,31 C40,31 30,33 17,44Z;
  W3%70 M30,26 C34,20 39,17 44,16`;
/**
 * Listed before the helmet, which then covers the plume's foot.
 */
const tuft = "e4 M50,12 C40,2 44,-12 58,-16 C56,-8 66,-6 70,2 C62,0 56,4 54,12Z";
/**
 * Carried by both 105 and the plain spearman. Its point lies at y -10, above the box, so a caller
 * has to leave room there.
 */
const spear = "f4 M85,104 L77,10 L83,10 L91,104Z; t4 M79,-10 L90,16 L80,24 L69,16Z";

/** By kind: the numbers are those of the tables. */
const troopers: Record<string, Trooper> = {
  // Rattan armour and a round shield
  101: {
    metal: "bronze",
    weapon:
      "f4 M58,72 a24,24 0 1 0 48,0 a24,24 0 1 0 -48,0Z; F2.5 M68,72 a14,14 0 1 0 28,0 a14,14 0 1 0 -28,0Z; g2.5 M77,72 a5,5 0 1 0 10,0 a5,5 0 1 0 -10,0Z",
    hat: `f5 M10,52 C22,26 36,14 50,4 C64,14 78,26 90,52 C74,42 62,40 50,40 C38,40 26,42 10,52Z;
      F2.5 M50,8 V38 M38,18 L32,40 M62,18 L68,40 M24,36 C40,28 60,28 76,36; r3 M45,4 a5,5 0 1 0 10,0 a5,5 0 1 0 -10,0Z`,
  },
  // Archers
  102: {
    metal: "steel",
    weapon: "f4 M80,2 C114,28 114,76 84,102 L81,97 C105,72 105,32 77,7Z; p1.5 M79,5 H81.5 L84.5,99 H82Z",
    hat: `${tuft}; ${helmet}`,
  },
  // Taoists with their wooden swords
  104: {
    metal: "steel",
    weapon: "f4 M82,100 L90,4 L84,-8 L76,4 L74,100Z; p3 M76,18 H92 V46 H76Z; r0 M82,23 h4 v18 h-4Z",
    hat: `h5 M20,50 C16,22 34,14 50,14 C66,14 84,22 80,50 C72,40 62,36 50,36 C38,36 28,40 20,50Z;
      o5 M26,32 L32,2 H68 L74,32 C60,24 40,24 26,32Z; g3 M25,34 C40,25 60,25 75,34 L74,26 C60,18 40,18 26,26Z; j3 M45,10 a5,5 0 1 0 10,0 a5,5 0 1 0 -10,0Z`,
  },
  // The lord's own guard in tiger skins
  105: {
    metal: "gold",
    weapon: spear,
    hat: `y5 M16,54 C10,18 32,8 50,8 C68,8 90,18 84,54 C72,42 62,40 50,40 C38,40 28,42 16,54Z; y4 M20,22 C14,10 20,2 30,6 L36,14Z M80,22 C86,10 80,2 70,6 L64,14Z;
      k0 M48,12 h4 v12 h-4Z M36,16 l6,8 -3,2Z M64,16 l-6,8 3,2Z M22,34 l10,2 -10,3Z M78,34 l-10,2 10,3Z; x2 M34,39 l4,9 4,-9Z M66,39 l-4,9 -4,-9Z`,
  },
  // Heavy riders with a long lance
  106: {
    metal: "dark",
    weapon:
      "f4 M89,104 L79,-10 L84,-10 L95,104Z; t4 M80,-34 L90,-8 L81,2 L72,-8Z; r3 M74,2 H88 L92,18 L83,12 L76,20Z",
    hat: `${tuft}; m4 M18,46 C10,60 14,80 26,86 L34,74 C28,64 28,54 30,46Z M82,46 C90,60 86,80 74,86 L66,74 C72,64 72,54 70,46Z; ${helmet}`,
  },
  // Men with axes
  107: {
    metal: "steel",
    weapon: "f4 M83,104 L79,4 H85 L90,104Z; t4 M84,8 C104,4 110,26 104,42 C98,34 90,32 84,34Z",
    hat: `${tuft}; ${helmet}`,
  },
  sword: {
    metal: "steel",
    weapon: "t4 M84,96 L96,8 L84,-2 L74,10 V96Z; M2%60 M84,6 L79,92",
    hat: `${tuft}; ${helmet}`,
  },
  spear: { metal: "steel", weapon: spear, hat: `${tuft}; ${helmet}` },
};

/** What a path may call them. */
const words: [RegExp, string][] = [
  [/101|teng|shield|dun/, "101"],
  [/102|bow|gong|archer/, "102"],
  [/103|xiang|elephant/, "elephant"],
  [/104|fang|dao_?shi|taoist/, "104"],
  [/105|hu_?ben|guard/, "105"],
  [/106|qi|rider|horse|cavalry/, "106"],
  [/107|fu|axe/, "107"],
  [/spear|qiang/, "spear"],
];

const head = `s5 M24,46 C24,70 34,82 50,82 C66,82 76,70 76,46Z; S0%60 M58,46 H74 C74,68 66,79 55,79 C62,72 62,58 58,46Z;
  k0 M36.8,58 a4.2,4.2 0 1 0 8.4,0 a4.2,4.2 0 1 0 -8.4,0Z M55.8,58 a4.2,4.2 0 1 0 8.4,0 a4.2,4.2 0 1 0 -8.4,0Z; l4.5 M32,50 L47,54 M69,50 L54,54`;
/**
 * Painted last in both views, where it hides the seam between chin and clothing.
 */
const scarf = "e4 M18,78 C34,90 66,90 82,78 L84,92 C66,102 34,102 16,92Z";
/**
 * Only for the head and shoulders; the whole trooper has body in its place.
 */
const bustCloth = "d5 M6,104 C8,78 28,72 50,72 C72,72 92,78 94,104Z";
/**
 * Uses the same coordinates as head, so the two join without a shift: the coat begins near y 84,
 * just under the chin at 82, and the feet end at 194.
 */
const body = `o4 M26,176 H46 V194 H18 C18,184 22,180 26,178Z M74,176 H54 V194 H82 C82,184 78,180 74,178Z;
  d5 M16,92 C30,84 70,84 84,92 L90,172 C66,184 34,184 10,172Z; e4 M42,130 H58 L62,176 H38Z;
  d4.5 M18,92 C2,98 -4,120 -4,140 L14,144 C18,130 22,120 26,112Z M82,92 C98,98 104,120 104,140 L86,144 C82,130 78,120 74,112Z;
  s4 M-5,142 a8,8 0 1 0 16,0 a8,8 0 1 0 -16,0Z M89,142 a8,8 0 1 0 16,0 a8,8 0 1 0 -16,0Z;
  m4.5 M24,92 H76 L80,134 C64,140 36,140 20,134Z; M2.5 M23,106 H77 M22,120 H78 M36,93 V136 M50,93 V138 M64,93 V136; o3.5 M19,132 H81 V142 H19Z; g3 M43,130 H57 V144 H43Z`;

/** A war elephant from the front, with a red cloth on its brow. */
const elephantHead = `q5 M30,30 C4,8 -16,24 -10,56 C-6,82 14,90 28,76Z M70,30 C96,8 116,24 110,56 C106,82 86,90 72,76Z; Q3 M22,38 C8,30 0,38 2,54 M78,38 C92,30 100,38 98,54;
  q5 M22,44 C18,12 36,2 50,2 C64,2 82,12 78,44 C78,62 70,70 64,76 L62,110 C62,120 38,120 38,110 L36,76 C30,70 22,62 22,44Z;
  p4 M34,74 C26,84 20,94 10,98 C10,86 20,74 30,66Z M66,74 C74,84 80,94 90,98 C90,86 80,74 70,66Z;
  Q3 M40,84 H60 M40,94 H60 M40,104 H60; k0 M30,50 a4.5,4.5 0 1 0 9,0 a4.5,4.5 0 1 0 -9,0Z M61,50 a4.5,4.5 0 1 0 9,0 a4.5,4.5 0 1 0 -9,0Z; l4 M27,43 L40,47 M73,43 L60,47;
  e4 M28,12 C40,-2 60,-2 72,12 L64,34 L50,58 L36,34Z; G2.5 M34,14 C44,6 56,6 66,14 L60,32 L50,48 L40,32Z; g3 M44,20 a6,6 0 1 0 12,0 a6,6 0 1 0 -12,0Z`;
/**
 * Wider than the box of 100, from about -18 to 118, and laid out to take elephantHead unshifted on
 * top.
 */
const elephantBody = `q5 M-14,118 C-18,58 18,40 50,40 C82,40 118,58 114,118 C116,150 112,174 108,190 H76 C76,172 74,162 70,152 C58,158 42,158 30,152 C26,162 24,172 24,190 H-8 C-12,174 -16,150 -14,118Z;
  p2.5* M-4,182 h8 v8 h-8Z M8,182 h8 v8 h-8Z; e4.5 M-18,112 C-18,58 18,38 50,38 C82,38 118,58 118,112 C90,138 10,138 -18,112Z; G3 M-14,106 C14,128 86,128 114,106;
  r3 M-8,122 l4,16 l5,-12 l4,17 l5,-13Z M108,122 l-4,16 l-5,-12 l-4,17 l-5,-13Z`;

/**
 * Adds q and Q, the elephant's hide, to an ordinary palette. They come from a fixed dark palette,
 * so the hide keeps its colour whatever metal or camp is asked for, while the cloth can follow the
 * camp.
 */
function paletteFor(metal: Person["metal"], camp: Person["camp"] = "shu") {
  const hide = paletteOf({ camp: "wei", hat: "helmet", metal: "dark" });
  return { ...paletteOf({ camp, hat: "helmet", metal }), q: hide.m!, Q: hide.M! };
}

/**
 * The first matching row wins and a word may stand anywhere in the name, so row order matters:
 * "bow_rider" gives 102, not 106. A name that matches nothing becomes the swordsman. Every result
 * must be "elephant" or a key of troopers, since the callers look it up without a check.
 */
const kindOf = (name: string) => words.find(([word]) => word.test(name))?.[1] ?? "sword";

/** A trooper's head and shoulders, with scarf and plume in the colour of a camp. */
export function drawTrooper(pen: Pen, name: string, camp?: Person["camp"]): void {
  const kind = kindOf(name);
  // Has to come before the lookup below, as troopers has no elephant and taking its fields apart
  // would throw.
  if (kind === "elephant") {
    // The shrinking fits the wide ears into the box: x from -16 to 116 becomes about 2 to 98,
    // since -16 × 0.72 + 14 is 2.48.
    pen.group({ x: 14, y: 6, scale: 0.72 }, () => brush(pen, elephantHead, paletteFor("gold", camp)));
    return;
  }
  const { weapon, hat, metal } = troopers[kind]!;
  // Runs from back to front: the weapon stays behind the shoulders, the hat covers the brow and
  // the scarf lies over the neck.
  brush(pen, `${weapon}; ${bustCloth}; ${head}; ${hat}; ${scarf}`, paletteFor(metal, camp));
}

/**
 * The whole trooper or elephant, with feet near y 190. It takes no camp, so paletteFor falls back
 * to shu.
 */
export function drawWholeTrooper(pen: Pen, name: string): void {
  const kind = kindOf(name);
  if (kind === "elephant") {
    // Head after body, so that face, tusks and trunk lie over the cloth on its back.
    brush(pen, `${elephantBody}; ${elephantHead}`, paletteFor("gold"), 50);
    return;
  }
  const { weapon, hat, metal } = troopers[kind]!;
  const palette = paletteFor(metal);
  // Brushed on its own because only the weapon moves, from beside the head down to the hand. The
  // spear's foot at 91,104 lands at 103,144, by the hand centred on 97,142. Coming first, it stays
  // behind the arm.
  pen.group({ x: 12, y: 40 }, () => brush(pen, weapon, palette));
  brush(pen, `${body}; ${head}; ${hat}; ${scarf}`, palette);
}
