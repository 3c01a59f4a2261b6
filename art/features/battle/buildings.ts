/** What stands in a defender's camp: towers on a foot of 60 × 60, the lord's hall on 120 × 120, ruins. */
import { across, down, type Pen } from "../../pen";
import { brush, type Palette } from "../../people/brushwork";

type Two = [light: string, dark: string];

/** Looks of ten levels each two tiers: wood, stone, white stone, bronze trim, gold. */
const tiers: { stone: Two; roof: Two }[] = [
  { stone: ["#D9B27C", "#7E5630"], roof: ["#8FAE6E", "#44622E"] },
  { stone: ["#D9D0B4", "#8F866C"], roof: ["#6FA39A", "#2A5A56"] },
  { stone: ["#F4F1E4", "#A6A692"], roof: ["#7FB0D0", "#2C5A86"] },
  { stone: ["#F4F1E4", "#A6A692"], roof: ["#E08A5A", "#8A3A1E"] },
  { stone: ["#FFF6DC", "#B59A5E"], roof: ["#F6D27A", "#A8691B"] },
];

/** The stone and the roof tiles of an art tier, 1 to 10. */
const looksOf = (tier: number) => tiers[Math.min(4, Math.max(0, Math.ceil(tier / 2) - 1))];

/**
 * The keys are the letters that open each piece of the drawing strings. Only b and t follow the
 * tier, so a tower changes its stone and roof while wood, metal and fire stay the same. Tiers go
 * in pairs, 1 and 2 to the first look and 9 and 10 to the last; the clamp in looksOf sends 0 to
 * the first and 12 to the last. A letter used in a string needs an entry here.
 */
function paletteOf(tier: number): Palette {
  const { stone, roof } = looksOf(tier);
  // Wraps the stops in a vertical gradient. The entries i and m are written out because theirs
  // runs across, with the light at 0.4, which makes the metal look round.
  const fill = (...stops: string[]) => ({ fill: down(...stops) });
  return {
    b: fill(...stone),
    t: fill(...roof),
    w: fill("#C98A4E", "#7A431D"),
    r: fill("#B23A28", "#6E1B14"),
    g: fill("#F6D27A", "#A8691B"),
    G: { stroke: "#F3CB74" },
    y: fill("#FFE3A0", "#E79A4A"),
    i: { fill: across("#4D5E66", ["#AFC0C4", 0.4], "#2B383F") },
    m: { fill: across("#7A4A20", ["#F3CB74", 0.4], "#7A4A20") },
    c: fill("#F2FDFF", "#5FB2EA"),
    f: fill("#FFE07A", "#F2692E", "#B3261A"),
    v: fill("#A58AD8", "#4A3380"),
    j: fill("#7CCDAA", "#2C7B66"),
    p: fill("#F2E4C4", "#B99A63"),
    d: fill("#8A8474", "#4A463C"),
    x: { fill: "#FFFFFF" },
    e: { fill: "#FFF263" },
    k: { fill: "#1A1418" },
    s: { fill: "#55554F" },
    l: {},
  };
}

/**
 * Pieces are split by semicolons: a palette letter with its settings, then SVG path data. This
 * foot opens several towers' strings so that the rest is layered over it. Its shadow runs from -4
 * to 64, centred on x 30, the middle of the 60 wide plot.
 */
const base =
  "k0%28 M-4,54 a34,12 0 1 0 68,0 a34,12 0 1 0 -68,0Z; b3.5 M2,40 L8,30 H52 L58,40 V56 H2Z; l2 M2,42 H58";

/** By the name of the picture's file; what turns or floats is a picture of its own. */
const shapes: Record<string, string> = {
  // Archers' tower
  turret1_base: `${base}; w3.5 M12,34 L16,-2 H44 L48,34Z; l2.4 M15,10 H45 M13,24 H47; k0 M22,8 H38 V20 H22Z;
    t3.5 M4,2 L18,-22 H42 L56,2 C40,6 20,6 4,2Z; l4 M30,-22 V-40; f2.6 M30,-40 L48,-34 L30,-27Z`,
  // Dragon cannon
  turret3_base: `${base}; b3.5 M4,24 a26,16 0 1 0 52,0 a26,16 0 1 0 -52,0Z; s2 M13,22 a17,9 0 1 0 34,0 a17,9 0 1 0 -34,0Z`,
  turret3_up: `i3.5 M19,26 V-16 C19,-22 41,-22 41,-16 V26 C41,34 19,34 19,26Z; m3 M17,-22 H43 V-12 H17Z; m2.4 M19,8 H41 V14 H19Z`,
  // Pagoda of the Taoist
  turret4_base: base,
  turret4_up: `p3.5 M16,34 V8 H44 V34Z; j3.5 M2,12 L16,-4 H44 L58,12 C40,16 20,16 2,12Z; p3.5 M20,-4 V-18 H40 V-4Z;
    t3.5 M8,-14 L22,-32 H38 L52,-14 C38,-10 22,-10 8,-14Z; x2.4 M22,24 a8,8 0 1 0 16,0 a8,8 0 1 0 -16,0Z; k0 M30,16 A8,8 0 0 1 30,32 A4,4 0 0 1 30,24 A4,4 0 0 0 30,16Z`,
  // Well of ice
  turret5_base: `k0%28 M-4,54 a34,12 0 1 0 68,0 a34,12 0 1 0 -68,0Z; b3.5 M4,22 V44 A26,13 0 0 0 56,44 V22Z; x3.5 M4,22 a26,13 0 1 0 52,0 a26,13 0 1 0 -52,0Z;
    c2 M11,23 a19,8.5 0 1 0 38,0 a19,8.5 0 1 0 -38,0Z; c3 M20,24 L16,-4 L24,-16 L31,-2 L30,24Z; c3 M31,24 L32,-14 L40,-28 L47,-10 L42,24Z`,
  // Bowl of fire
  turret6_base: `k0%28 M-4,54 a34,12 0 1 0 68,0 a34,12 0 1 0 -68,0Z; l9 M14,56 L20,34 M46,56 L40,34 M30,58 V34; G4 M14,55 L20,34 M46,55 L40,34 M30,57 V34;
    t3.5 M6,18 H54 C54,36 42,42 30,42 C18,42 6,36 6,18Z; f3 M12,18 C4,-2 20,-8 20,-22 C30,-16 28,-8 32,-6 C38,-14 36,-26 34,-34 C50,-24 56,-2 48,18Z;
    y0 M22,18 C18,6 28,2 28,-6 C38,2 42,10 37,18Z`,
  // Stele of thunder
  turret9_base: `${base}; v3.5 M14,34 L18,-20 H42 L46,34Z; t3.5 M12,-18 L30,-34 L48,-18Z; e2.4 M33,-12 L22,10 H30 L26,28 L40,4 H31 L37,-12Z`,
};

/**
 * Laid from the back: shadow, broken wall, dark hollow, fallen beams and loose stones. It uses the
 * same 0 to 60 plot as the towers.
 */
const ruin = `k0%30 M-6,50 a36,13 0 1 0 72,0 a36,13 0 1 0 -72,0Z; d3 M0,52 L4,30 L12,26 L18,38 L24,22 L34,28 L40,36 L52,28 L60,52Z;
  k0%35 M10,50 L20,40 L32,36 L44,42 L52,50Z; w2.6 M18,48 L42,14 L47,18 L24,52Z; w2.6 M8,36 L12,32 L38,46 L35,51Z;
  b2.2 M44,46 L54,44 L57,54 L46,56Z M2,50 L10,48 L13,57 L4,58Z`;

/**
 * Takes the height of the ridge, half the width at the eaves and the drop. For `roof(-96, 72, 34)`
 * the ridge runs from -36 to 36 at -96, the eaves reach 72 either way at -70, and the lower edge
 * lies at -57. The five seams fan out with the slope, the outermost from 28.8 to 48.6. In the hall
 * each roof is painted after the storey it covers, so it hides the top of the walls.
 */
const roof = (y: number, half: number, high: number) =>
  `t3.5 M${-half},${y + high - 8} C${-half * 0.7},${y + high - 4} ${-half * 0.6},${y + high * 0.4} ${-half * 0.5},${y} H${half * 0.5}
   C${half * 0.6},${y + high * 0.4} ${half * 0.7},${y + high - 4} ${half},${y + high - 8} L${half * 0.88},${y + high + 5} H${-half * 0.88}Z;
   l2%45 ${[-0.5, -0.25, 0, 0.25, 0.5].map((part) => `M${part * half * 0.8},${y + 3} L${part * half * 1.35},${y + high + 1}`).join(" ")}`;

/** The lord's hall; the middle of its foot is the origin. */
const hall = `k0%30 M-74,-6 a74,18 0 1 0 148,0 a74,18 0 1 0 -148,0Z; b3.5 M-62,-4 L-56,-30 H56 L62,-4Z; p2.4 M-16,-4 L-13,-30 H13 L16,-4Z; l1.8 M-15,-13 h30 M-14,-21 h28;
  r3.5 M-48,-30 V-66 H48 V-30Z; y2.2 M-38,-31 v-26 h28 v26Z; k2.2 M-14,-31 v-26 h28 v26Z; y2.2 M10,-31 v-26 h28 v26Z;
  ${roof(-96, 72, 34)}; r3.5 M-28,-96 V-114 H28 V-96Z; ${roof(-144, 48, 32)}; g2.6 M-6,-147 a6,6 0 1 0 12,0 a6,6 0 1 0 -12,0Z`;

export function drawBuilding(pen: Pen, name: string): void {
  // The digits at the end are the tier, and a name without any takes 3. `img_turret1_base5` gives
  // tier 5; the 1 inside it is not at the end and stays part of the kind.
  const tier = Number(/\d+$/.exec(name)?.[0] ?? 3);
  // The g flag matters: it lets one replace strip both the prefix and the closing digits, leaving
  // `turret1_base`. A kind with no drawing falls back to the archers' tower rather than failing.
  const kind = name.replace(/^img_|\d+$/g, "");
  brush(pen, shapes[kind] ?? shapes.turret1_base!, paletteOf(tier), 30);
}

/**
 * The later t overrides the one from the spread, so the hall's stone follows its tier but its roof
 * keeps the gold of tier 10. The last argument is 0 because the hall is drawn around its origin,
 * while the towers on 0 to 60 pass 30.
 */
export const drawHall = (pen: Pen, tier: number): void =>
  brush(pen, hall, { ...paletteOf(tier), t: paletteOf(10).t }, 0);
/**
 * The tier is fixed, so a ruin looks the same whatever stood there before.
 */
export const drawRuin = (pen: Pen): void => brush(pen, ruin, paletteOf(3), 30);
