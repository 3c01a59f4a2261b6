/** Whole people: about 400 high, the origin on the ground between their feet, looking right. */
import type { Pen } from "../../pen";
import type { Mood, Person } from "../Person";
import { type Dress, dressOf } from "./Dress";
import { drawEyelids, drawHead, drawStreamers } from "./head";
import { drawArm, drawCommandingHand, drawFist, drawLeg, drawWideSleeve } from "./limbs";
import { distance, type FightType, fightTypeOf, jointOf, type Point, type Pose, poses } from "./Pose";
import { drawChest, drawCloak, drawRobe, drawScarf, drawSkirt } from "./trunk";
import { drawBow, drawQuiver, drawShield, drawSilkFan, weapons } from "./weapons";

export { drawFist } from "./limbs";
export { type Pose, poses } from "./Pose";
export { drawBow, drawShield, weapons } from "./weapons";

/** What an actor does, where that is not to stand ready for a fight. */
export interface Act {
  /** What differs from the pose of the person's fight type. */
  pose?: Partial<Pose>;
  mood?: Mood;
  /** Draws what is held instead of the weapon; the fists close over it. */
  hold?: (pen: Pen, foreHand: Point, rearHand: Point) => void;
  /** False for common folk. */
  cloak?: boolean;
  /** How far the cloak flies, as a share of its way in the wind. */
  flies?: number;
}

/** From behind to the front. */
export const layers = ["cloak", "hair", "legs", "trunk", "head", "lids", "hands"] as const;
export type Layer = (typeof layers)[number];

/** The weapon of each fight type, and the hands on it. */
function drawArms(pen: Pen, type: FightType, { arms = "sword" }: Person, pose: Pose, dress: Dress): void {
  const [fore, rear] = [pose.foreArm[1], pose.rearArm[1]];
  const size = dress.lady ? 0.86 : 1.05;
  const tilt = type === "blade" && arms === "sword" ? pose.tilt - 22 : pose.tilt;
  const fist = ([x, y]: Point, scale = 1) =>
    pen.put(x, y, size * scale, () => drawFist(pen, dress.skin), tilt);
  const weapon = arms === "fan" && dress.lady ? drawSilkFan : weapons[arms === "bow" ? "sword" : arms];
  if (type === "shield") {
    pen.put(...rear, 0.86, () => weapon(pen, arms === "spear" ? 200 : 90), tilt);
    fist(rear, -1);
    pen.put(fore[0] + 2, fore[1] + 12, 1, () => drawShield(pen, dress), 7);
  } else if (type === "blade") {
    pen.put(...fore, 1, () => weapon(pen, 270), tilt);
    fist(fore, -1);
    fist(rear);
  } else if (type === "bow") {
    pen.put(...fore, 1, () => drawBow(pen, distance(rear, fore) - 12), tilt);
    fist([fore[0] + 2, fore[1] + 10]);
    fist(rear);
  } else {
    pen.put(...fore, 1, () => weapon(pen, 0), arms === "staff" ? 6 : tilt);
    fist(fore, 0.92);
    pen.put(rear[0] + 14, rear[1] + 6, size * 0.86, () => drawCommandingHand(pen, dress.skin), 14);
  }
}

/** The pose that a person takes for an act. */
export const poseOf = (person: Person, act: Act = {}): Pose => ({
  ...poses[fightTypeOf(person)],
  ...act.pose,
});

/** The layers of a figure one by one, for who moves them apart. */
export function layersOf(person: Person, act: Act = {}): Record<Layer, (pen: Pen) => void> {
  const [type, pose, dress] = [fightTypeOf(person), poseOf(person, act), dressOf(person)];
  const { legs, foreArm, rearArm } = pose;
  const slim = dress.lady ? 0.84 : 1;
  const onBelt = (pen: Pen, draw: () => void, wide = 1) =>
    pen.group({ x: pose.belt[0], y: pose.belt[1], rotate: pose.lean, scale: [wide, 1] }, draw);
  const onNeck = (pen: Pen, draw: () => void) =>
    pen.put(...jointOf(pose, 3, -100), 1.16, () => pen.put(-100, -146, 1, draw), pose.lean + pose.nod);
  return {
    cloak(pen) {
      if (act.cloak === false) return;
      if (legs) onBelt(pen, () => drawCloak(pen, dress.cloak), act.flies);
      else if (dress.lady) onBelt(pen, () => drawScarf(pen));
      else onBelt(pen, () => drawCloak(pen, dress.cloth), 0.84);
      if (type === "bow") onBelt(pen, () => pen.put(-62, -74, 1, drawQuiver, -38));
    },
    hair: (pen) => onNeck(pen, () => drawStreamers(pen, person)),
    legs(pen) {
      if (legs) {
        drawLeg(pen, jointOf(pose, -22, 14), legs[0], -1, dress);
        drawLeg(pen, jointOf(pose, 22, 14), legs[1], 1, dress);
      }
      onBelt(pen, () => (legs ? drawSkirt : drawRobe)(pen, dress));
    },
    trunk(pen) {
      const arm = legs ? drawArm : drawWideSleeve;
      arm(pen, jointOf(pose, 50 * slim, -78), foreArm, dress);
      onBelt(pen, () => drawChest(pen, dress), slim);
      arm(pen, jointOf(pose, -50 * slim, -78), rearArm, dress);
    },
    head: (pen) => onNeck(pen, () => drawHead(pen, person, act.mood ?? person.mood ?? pose.mood)),
    lids: (pen) => onNeck(pen, () => drawEyelids(pen, person)),
    hands(pen) {
      if (!act.hold) return drawArms(pen, type, person, pose, dress);
      act.hold(pen, foreArm[1], rearArm[1]);
      for (const [, hand] of [foreArm, rearArm])
        pen.put(...hand, slim, () => drawFist(pen, dress.skin), pose.tilt);
    },
  };
}

/** A person in the pose of his fight type, or in an act: `pen.put(375, 900, 0.8, () => drawFigure(pen, personOf("guanyu")))`. */
export function drawFigure(pen: Pen, person: Person, act?: Act): void {
  const drawn = layersOf(person, act);
  for (const layer of layers) if (layer !== "lids") drawn[layer](pen);
}
