/** The magicals that no glyph shows. */
import { disc, down, materials, rounded, times } from "../../pen";
import { type Tone, tone } from "../../scene/shapes";
import { type Look, struck } from "../../thing/Look";

/** A thing with an emblem in its middle. */
export const inlaid =
  (thing: Look, emblem: Look, scale = 0.56): Look =>
  (pen) => {
    // The thing comes first because the emblem lies on top of it, 4 units below the origin.
    thing(pen);
    pen.put(0, 4, scale, emblem);
  };

/** A round plate on a red cord. */
export const plate =
  (metal: Tone): Look =>
  (pen) => {
    // The loop's ends meet at -30, inside the disc that reaches up to -35, so the disc painted
    // next hides the join.
    pen.cord("M0,-30C-26,-56 26,-56 0,-30", "#E2553B", 5, 5);
    pen.ink(disc(0, 5, 40), tone(metal), 4);
  };

export const towerShield: Look = (pen) => {
  // One outline serves twice: at 0.84 its side moves from 38 to about 32, which leaves a gold rim
  // around the red.
  const shield = "M-38,-36Q0,-58 38,-36V24Q24,44 0,50Q-24,44 -38,24Z";
  pen.ink(shield, tone("gold"), 4);
  pen.put(0, 0, 0.84, () => pen.ink(shield, tone("red"), 3));
};

export const tassel: Look = (pen) => {
  pen.cord("M0,-30C-22,-56 22,-56 0,-30V0", "#F0BE52", 5, 5);
  pen.ink("M-10,4Q-28,24 -30,46Q0,56 30,46Q28,24 10,4Z", down(...materials.red), 4);
  // Strands start at a third of their final distance and so spread with the skirt: the outer one
  // runs from about 5 to 16.
  for (const x of [-16, -5, 5, 16]) pen.stroke(`M${x / 3},12L${x},46`, "#8C2317", 2);
  pen.ink("M0,-36L18,-19L0,-2L-18,-19Z", tone("gold"), 4);
  pen.ink(rounded(-13, -2, 26, 11, 4), tone("gold"), 3);
};

/**
 * Layers go from the outer wall and its gold band to the upper rim and the hole. The rim has to
 * follow the wall, because it covers the wall's straight top edge.
 */
export const thumbRing: Look = (pen) => {
  pen.ink("M-36,-20V22A36,18 0 0 0 36,22V-20Z", down(...materials.jade), 4);
  pen.stroke("M-35,4A36,18 0 0 0 35,4", "#F0BE52", 6);
  pen.ink(disc(0, -20, 36, 18), materials.jade[0], 4);
  pen.ink(disc(0, -20, 23, 10), materials.jade[2], 3);
};

export const featherFan: Look = (pen) => {
  // The outer feathers come first and the upright one last, so that the fan overlaps evenly on
  // both sides. Each turns about its root at 22, which the gold disc covers at the end.
  for (const turn of [-48, 48, -24, 24, 0])
    pen.group({ y: 22, rotate: turn }, () => {
      pen.ink("M0,0C-18,-24 -16,-56 0,-72C16,-56 18,-24 0,0Z", down("#FFFFFF", "#D9E0DD"), 3.5);
      pen.stroke("M0,-6V-56", "#9FB2B5", 2);
    });
  pen.cord("M0,22V48", "#B57B3D", 8, 6);
  pen.ink(disc(0, 18, 11), tone("gold"));
};

/** A round fan with the eight trigrams. */
export const roundFan: Look = (pen) => {
  pen.cord("M0,20V48", "#B57B3D", 8, 6);
  pen.ink(disc(0, -11, 39), down(...materials.paper), 4);
  // Eight turns of 45 degrees about the fan's own centre at -11; both bars stay within its radius
  // of 39.
  for (const sign of times(8))
    pen.group({ y: -11, rotate: sign * 45 }, () => pen.stroke("M-7,-32H7M-6,-26H6", "#3A2918", 3));
  pen.put(0, -11, 0.38, struck("dark", "yin-yang"));
};

/** Bamboo slips, bound by two cords. */
export const slips: Look = (pen) =>
  pen.group({ rotate: -10 }, () => {
    // Five slips of 16 make 80, from -40 to 40. The marks run down the middle of each, the first
    // at -32.
    for (const slip of times(5)) {
      pen.ink(rounded(-40 + slip * 16, -42, 16, 84, 4), down(...materials.wood), 3);
      pen.stroke(`M${-32 + slip * 16},-12v6m0,6v10`, "#3A2918", 3);
    }
    // Tied last, over the slips, and 2 units longer at either side.
    for (const y of [-25, 25]) pen.cord(`M-42,${y}H42`, "#E2553B", 4, 4);
  });
