// The families of effects, each in the colour that it is asked for. A general's disc has a radius of 45.
import { type Layer, type Look, layer, placed } from "./recipe";

/** The colours of effects. */
export const AMBER = 0xffb53a;
export const CREAM = 0xfffbe6;
export const SAND = 0xf2e4c4;
export const SOOT = 0x6e6a66;
export const LIFE = 0x9cff6e;
export const FROST = 0xb8ecff;
export const VENOM = 0xc784ff;
export const VOLT = 0xb48cff;
export const SUN = 0xffd75a;
export const RAGE = 0xff6a45;
export const JADE = 0x8ff5d0;
export const PEACH = 0xffa8cf;
export const NIGHT = 0x7f9bff;

/** On the ground at a general's feet. */
const FEET = { under: true, y: -36, flat: 0.38 };
/** On the ground around a point of the map. */
const GROUND = { under: true, y: -14, flat: 0.58 };

/** A spark. */
export const hit = (tint = AMBER): Layer[] => [
  layer("spark", { tint }, { s: 0.28 }, { s: 0.5, r: -12 }, { s: 0.58, r: -20, a: 0.5 }),
  layer("spark", { tint: CREAM }, { s: 0.18 }, { s: 0.3, r: -12 }, { s: 0.1, a: 0 }),
];

/** A spark in a ring. */
export const heavyHit = (tint = 0xff8a2a): Layer[] => [
  layer("ring", { tint: CREAM }, { s: 0.25 }, { s: 0.8 }, { s: 1.15, a: 0.35 }),
  ...placed(hit(tint), { s: 1.6 }),
];

/** A few glints that fly apart from a hit. */
export const sprinkle = (sprite: "stars" | "leaves" | "bubbles" | "chips", tint?: number): Layer[] => [
  layer(sprite, { tint }, { s: 0.3 }, { s: 0.7, r: 15 }, { s: 0.95, r: 30, a: 0.5 }),
  layer("spark", { tint: CREAM }, { s: 0.2 }, { s: 0.36 }, { s: 0.1, a: 0 }),
];

/** An arc that sweeps past at the right. */
export const slash = (tint: number): Layer[] => [
  layer(
    "arc",
    { tint },
    { x: 18, y: 22, s: 0.6, r: 60 },
    { x: 44, s: 1.05, r: 8 },
    { x: 40, y: -20, s: 1.1, r: -40, a: 0.5 },
  ),
  layer(
    "arc",
    { tint: CREAM },
    { x: 22, y: 24, s: 0.45, r: 60 },
    { x: 53, sx: 0.72, sy: 0.92, r: 8 },
    { x: 48, y: -20, s: 0.8, r: -40, a: 0 },
  ),
];

/** A cut through the origin, slanting by so many degrees. */
export const cut = (tint: number, r: number, late = 0): Layer[] => [
  layer("streak", { tint, r, late }, { sx: 0.4, sy: 1 }, { sx: 1.7, sy: 1.7 }, { sx: 2, sy: 0.4 }),
  layer("streak", { tint: CREAM, r, late }, { sx: 0.3, sy: 0.5 }, { sx: 1.6, sy: 0.8 }, { sx: 1.9, sy: 0.1 }),
];

/** A stab to the right. */
export const thrust = (tint: number): Layer[] => [
  layer(
    "streak",
    { tint },
    { x: 40, sx: 0.5, sy: 1.2 },
    { x: 78, sx: 1.2, sy: 2 },
    { x: 112, sx: 1, sy: 0.7, a: 0.6 },
  ),
  layer(
    "streak",
    { tint: CREAM },
    { x: 42, sx: 0.4, sy: 0.6 },
    { x: 80, sx: 1.1, sy: 0.9 },
    { x: 112, sx: 0.8, sy: 0.2, a: 0 },
  ),
  layer("spark", { tint: CREAM, x: 126 }, { s: 0, a: 0 }, { s: 0.4 }, { s: 0.55, a: 0.4 }),
];

/** Two arcs that circle a fighter. */
export const whirl = (tint: number, s = 1.5): Layer[] =>
  [0, 180].map((r) =>
    layer("swirl", { tint, r, spin: -900, flat: 0.8 }, { s: s * 0.7 }, { s }, { s: s * 1.25, a: 0.6 }),
  );

/** Fire, soot and flying chips. */
export const explosion = (): Layer[] => [
  layer(
    "puff",
    { tint: SOOT },
    { s: 0.5, a: 0 },
    { y: 14, s: 1.15, r: -30 },
    { y: 40, s: 1.3, r: -44, a: 0.7 },
  ),
  layer("blast", {}, { s: 0.45 }, { s: 1.1 }, { y: 14, s: 0.35, a: 0.3 }),
  layer("chips", {}, { s: 0.5 }, { s: 1.3 }, { y: -18, s: 1.55, r: -14 }),
];

/** A ring that runs outwards over the ground, to `s` times 45 pixels. */
export const wave = (tint: number, s: number, late = 0): Layer =>
  layer("ring", { ...GROUND, tint, late }, { s: s * 0.25 }, { s: s * 0.72 }, { s, a: 0.6 });

/** Dust around a general's feet. */
export const landingDust = (): Layer[] => [
  layer("ring", { ...FEET, tint: CREAM }, { s: 0.9 }, { s: 1.45 }, { s: 1.8, a: 0.3 }),
  layer("dust", { tint: SAND }, { y: -32, s: 0.8 }, { y: -28, s: 1.3 }, { y: -20, s: 1.55, a: 0.5 }),
];

/** The ground breaks. */
export const quake = (tint: number): Layer[] => [
  layer("crack", GROUND, { s: 1.2 }, { s: 2.3 }, { s: 2.35 }),
  wave(tint, 3.2),
  layer("dust", { tint: SAND }, { y: -20, s: 1 }, { y: -16, s: 2 }, { y: 0, s: 2.4, a: 0.4 }),
  layer("chips", {}, { s: 0.6 }, { y: 30, s: 1.6 }, { y: -10, s: 2, r: 20 }),
];

/** One puff that rises. */
export const smoke = (tint: number, late = 0): Layer =>
  layer(
    "puff",
    { tint, late, drifts: true },
    { s: 0.22, a: 0.9 },
    { x: 6, y: 24, s: 0.42, a: 0.75 },
    { x: 16, y: 64, s: 0.62, a: 0.4 },
  );

/** One tongue of fire that stands on x, y. */
export const flame = (x: number, y: number, s: number, late = 0): Layer =>
  layer(
    "flame",
    { x, late },
    { y: y + 48 * s, s },
    { y: y + 62 * s, sx: s * 0.9, sy: s * 1.3 },
    { y: y + 52 * s, sx: s * 1.06, sy: s * 1.08, r: 5 },
  );

/** Flames in a ring that lies on the ground; the far ones stand behind the fighters. */
export const ringOfFire = (radius: number, count: number): Layer[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * index) / count + 0.3;
    const [x, y] = [Math.cos(angle) * radius, Math.sin(angle) * radius * 0.6 - 30];
    return { ...flame(x, y, 0.42 + 0.08 * (index % 3), index * 0.37), under: y > -30 };
  });

/** Light that breathes on the ground. */
export const pool = (tint: number, s: number): Layer =>
  layer("glow", { ...GROUND, tint }, { s }, { s: s * 1.12 }, { s });

/** A magic circle that turns on the ground. */
export const circle = (tint: number, s: number): Layer =>
  layer("seal", { ...GROUND, tint, spin: -30 }, { s: s * 0.94, a: 0.85 }, { s }, { s, a: 0.85 });

/** Leaves rise in a column of light. */
export const heal = (tint = LIFE): Layer[] => [
  layer("ring", { ...FEET, tint }, { s: 0.9 }, { s: 1.35 }, { s: 1.5, a: 0.5 }),
  layer(
    "pillar",
    { under: true, tint },
    { y: -14, sx: 1.3, sy: 0.7, a: 0.7 },
    { y: 18, sx: 1.5, sy: 1.5 },
    { y: 18, sx: 1.3, sy: 1.6, a: 0.5 },
  ),
  layer("leaves", { tint }, { y: -24, s: 0.8, a: 0.7 }, { y: 8, s: 1.25 }, { y: 40, s: 1.2 }),
];

/** Light gathers over a circle. */
export const casting = (tint: number): Layer[] => [
  layer("seal", { ...FEET, tint }, { s: 0.9, a: 0.7 }, { s: 1.7, r: -22 }, { s: 1.85, r: -60, a: 0.6 }),
  layer("rays", { under: true, tint }, { s: 0.9 }, { s: 1.6, r: -12 }, { s: 1.3, r: -30, a: 0.6 }),
  layer("stars", { tint: CREAM }, { s: 1.7, a: 0.5 }, { s: 1.2, r: -30 }, { s: 0.6, r: -60, a: 0.5 }),
];

/** Rays behind a general, a circle under him. */
export const entrance = (tint: number): Layer[] => [
  layer("rays", { under: true, tint }, { s: 0.9 }, { s: 1.75, r: -15 }, { s: 1.8, r: -36, a: 0.5 }),
  layer("seal", { ...FEET, tint }, { s: 1 }, { s: 1.7, r: -20 }, { s: 1.9, r: -50, a: 0.6 }),
  layer(
    "pillar",
    { under: true, tint: CREAM, y: 52, sy: 2.3 },
    { sx: 0.7 },
    { sx: 1.4, a: 0.85 },
    { sx: 1.5, a: 0.3 },
  ),
];

/** Things that fall from the sky onto x, y. */
export const falling = (
  sprite: "volley" | "knife" | "shard",
  x: number,
  y: number,
  late: number,
  s = 1.2,
  tint?: number,
): Layer =>
  layer(
    sprite,
    { x, s, late, tint, r: sprite === "volley" ? 0 : -90 },
    { y: y + 150, a: 0.2 },
    { y: y + 24 },
    { y: y + 18 },
  );

/** Five volleys and their dust. */
export const arrowRain = (tint?: number): Layer[] => [
  ...[-44, 46, 0, -30, 36].map((x, index) =>
    falling("volley", x, index % 2 ? -34 : -6, index * 0.13, 1.2, tint),
  ),
  layer(
    "dust",
    { tint: tint ?? SAND, late: 0.3, y: -36 },
    { s: 1, a: 0.3 },
    { s: 1.7, a: 0.8 },
    { s: 2, a: 0.5 },
  ),
];

/** One bolt, 100 long, that flips over as it fades. */
export const bolt = (tint: number, look: Look): Layer[] => [
  layer("bolt", { tint, ...look }, { sy: 0.7, a: 0.7 }, { sy: 1.3 }, { sy: -1.1, a: 0.8 }),
  layer("bolt", { tint: CREAM, ...look }, { sy: 0.25 }, { sy: 0.6 }, { sy: -0.45, a: 0.6 }),
];

/** Lightning along the 100 pixels of a line, in two lengths: one alone would be stretched flat. */
export const lightning = (tint: number): Layer[] => [-24, 24].flatMap((x) => bolt(tint, { x, sx: 0.52 }));

/** A band of light along the 100 pixels of a line. */
export const beam = (tint: number): Layer[] => [
  layer("beam", { tint }, { sy: 0.6 }, { sy: 1.3 }, { sy: 0.8, a: 0.8 }),
  layer("beam", { tint: CREAM }, { sy: 0.14 }, { sy: 0.36 }, { sy: 0.18, a: 0.8 }),
];

/** Light that flares where a shot leaves. */
export const flare = (tint: number): Layer[] => [
  layer("glow", { tint, bright: true }, { s: 0.3 }, { s: 0.6, a: 0.7 }, { s: 0.5, a: 0.3 }),
  layer("spark", { tint: CREAM }, { s: 0.3 }, { s: 0.22, r: 20 }, { s: 0 }),
];

/** The trail of a projectile that flies to the right. */
export const trail = (tint: number, s = 1): Layer =>
  layer("streak", { tint, x: -36 * s, sx: 0.75 * s, a: 0.85 }, { sy: s * 0.8 }, { sy: s }, { sy: s * 0.7 });

/** Arrows that rise past a fighter, or sink. */
export const attribute = (tint: number, way: 1 | -1): Layer[] => [
  layer("ring", { ...FEET, tint }, { s: 1.1 }, { s: 1.25 }, { s: 1.15 }),
  layer(
    "chevrons",
    { tint, drifts: true, r: way > 0 ? 0 : 180, s: 0.95 },
    { y: -24 * way },
    { y: -4 * way },
    { y: 34 * way },
  ),
];

/** A ring of light and one of things that turn at a fighter's feet. */
export const aura = (tint: number, sprite: "rays" | "seal" | "swirl"): Layer[] => [
  layer("glow", { ...FEET, tint }, { s: 1.6 }, { s: 1.8 }, { s: 1.6 }),
  layer(sprite, { ...FEET, tint, s: 1.5, a: 0.85, spin: sprite === "swirl" ? -360 : -40 }),
];
