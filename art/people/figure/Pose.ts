/** How a whole figure stands. The origin lies on the ground between its feet, y down; it looks right. */
import type { Mood, Person } from "../Person";

export type Point = [x: number, y: number];
/** Knee and ankle, or elbow and hand. */
export type Limb = [bend: Point, end: Point];

export interface Pose {
  /** Where the trunk stands. */
  belt: Point;
  /** Of the trunk, and of the head on it, in degrees. */
  lean: number;
  nod: number;
  mood: Mood;
  /** Without legs the figure wears a long robe with wide sleeves. */
  legs?: [rear: Limb, fore: Limb];
  rearArm: Limb;
  foreArm: Limb;
  /** Of the weapon, in degrees from upright. */
  tilt: number;
}

// biome-ignore format: a pose reads best as a few rows
export const poses = {
  shield: {
    belt: [-8, -112], lean: 7, nod: -2, mood: "shout", tilt: -16,
    legs: [[[-64, -66], [-92, -24]], [[58, -78], [64, -24]]],
    rearArm: [[-108, -200], [-128, -254]], foreArm: [[76, -160], [96, -140]],
  },
  blade: {
    belt: [-4, -122], lean: 6, nod: -9, mood: "shout", tilt: 53,
    legs: [[[-58, -70], [-94, -24]], [[66, -86], [70, -24]]],
    rearArm: [[-80, -148], [-22, -116]], foreArm: [[92, -166], [112, -217]],
  },
  bow: {
    belt: [-10, -124], lean: -8, nod: 3, mood: "aim", tilt: -7,
    legs: [[[-68, -80], [-66, -24]], [[46, -72], [80, -24]]],
    rearArm: [[-104, -176], [-22, -192]], foreArm: [[84, -208], [140, -212]],
  },
  fan: {
    belt: [0, -138], lean: -4, nod: 8, mood: "smile", tilt: 20,
    rearArm: [[-78, -160], [-52, -182]], foreArm: [[84, -192], [128, -222]],
  },
} satisfies Record<string, Pose>;

export type FightType = keyof typeof poses;

/** What a person holds says how he fights. */
export function fightTypeOf({ shield, arms = "sword" }: Person): FightType {
  if (shield) return "shield";
  if (arms === "bow") return "bow";
  return ["fan", "flute", "gourd", "staff"].includes(arms) ? "fan" : "blade";
}

/** A point of the trunk, counted from the belt, in the figure. */
export function jointOf({ belt, lean }: Pose, x: number, y: number): Point {
  const [sin, cos] = [Math.sin((lean * Math.PI) / 180), Math.cos((lean * Math.PI) / 180)];
  return [belt[0] + x * cos - y * sin, belt[1] + x * sin + y * cos];
}

export const distance = (a: Point, b: Point) => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** The turn, in degrees, that makes a piece drawn downwards point from a to b. */
export const aim = (a: Point, b: Point) => (Math.atan2(a[0] - b[0], b[1] - a[1]) * 180) / Math.PI;
