// An effect is a few sprites, each with three keys: start, peak and end.

/** The sprites that all effects are made of: about 100 across, pointing right. Tints colour the white ones. */
export const SPRITES = [
  ...["spark", "ring", "glow", "arc", "streak", "puff", "dust", "seal", "pillar", "rays", "stars", "leaves"],
  ...["bolt", "beam", "dome", "chevrons", "bubbles", "crack", "chain", "butterfly", "heart"],
  ...[
    "flame",
    "blast",
    "chips",
    "ice",
    "star",
    "coins",
    "arrow",
    "volley",
    "shell",
    "knife",
    "shard",
    "charm",
  ],
  ...["swirl", "fan", "lamp", "badge_guard", "badge_taunt", "badge_silence", "badge_charm"],
] as const;

export type SpriteName = (typeof SPRITES)[number];

/** The picture of a sprite. */
export const spritePicture = (sprite: SpriteName) => `battle/effect/${sprite}`;

/** A sprite at one moment: place, scale (`s`, or `sx` and `sy`), turn in degrees, and opacity from 0 to 1. */
export interface Key {
  x?: number;
  y?: number;
  s?: number;
  sx?: number;
  sy?: number;
  r?: number;
  a?: number;
}

/** What holds for a sprite all the time; its `Key` part for every key that does not say otherwise. */
export interface Look extends Key {
  tint?: number;
  /** It lies under the fighters. */
  under?: boolean;
  /** It adds its light to what is behind it. */
  bright?: boolean;
  /** It lies on the ground: squashed to this height after it was turned. */
  flat?: number;
  /** Degrees a second that it keeps turning. */
  spin?: number;
  /** The share of the effect's time by which it comes late. */
  late?: number;
  /** In a loop it fades after its last key and begins anew, instead of swinging back to the first. */
  drifts?: boolean;
}

/** One sprite of an effect. */
export interface Layer extends Look {
  sprite: SpriteName;
  keys: Key[];
}

/** All about one effect. */
export interface Recipe {
  seconds: number;
  layers: Layer[];
  /** It runs until it is taken away: round after round, or holding its peak. */
  lasts?: "loop" | "hold";
  /** It takes the angle that it is played with, plus this many degrees; without it, it stays upright. */
  turn?: number;
  /** It is drawn for a general, and smaller or larger on others. */
  fits?: boolean;
  /** Played once on a fighter, it lies over the map instead, where no neighbour covers it: for blows and their sparks. */
  onMap?: boolean;
}

/** One sprite with its keys; a single key, or none, stands still. */
export const layer = (sprite: SpriteName, look: Look, ...keys: Key[]): Layer => ({ sprite, ...look, keys });

/** These sprites moved, scaled and perhaps late: a family as a part of a larger effect. */
export function placed(layers: Layer[], { x = 0, y = 0, s = 1, late = 0 }: Look): Layer[] {
  return layers.map((one) => ({
    ...one,
    late: (one.late ?? 0) + late,
    keys: posesOf(one).map((key) => ({
      ...key,
      x: x + key.x * s,
      y: y + key.y * s,
      sx: key.sx * s,
      sy: key.sy * s,
    })),
  }));
}

/** A key with nothing left out. */
export type Pose = Required<Omit<Key, "s">>;

/** The three poses of a layer. */
export function posesOf(one: Layer): Pose[] {
  return [0, 1, 2].map((index) => {
    const key = one.keys[index] ?? one.keys.at(-1) ?? {};
    const { x = 0, y = 0, s = 1, r = 0, a = 1 } = { ...one, ...key };
    return { x, y, r, a, sx: key.sx ?? key.s ?? one.sx ?? s, sy: key.sy ?? key.s ?? one.sy ?? s };
  });
}

type More = Pick<Recipe, "turn" | "fits" | "onMap">;

/** An effect that ends by itself. */
export const once = (seconds: number, layers: Layer[], more: More = {}): Recipe => ({
  seconds,
  layers,
  ...more,
});

/** An effect that goes round until it is taken away. */
export const loop = (seconds: number, layers: Layer[], more: More = {}): Recipe => ({
  seconds,
  layers,
  lasts: "loop",
  ...more,
});
