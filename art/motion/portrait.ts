/** A whole person who breathes and blinks while cloak and hair sway. He stands on the skeleton's origin. */

import { placed } from "../Picture";
import { type Act, type Layer, layers, layersOf, poseOf } from "../people/figure";
import { jointOf, type Point } from "../people/figure/Pose";
import type { Person } from "../people/Person";
import { buildSkeleton, type Motion, type Part } from "./Skeleton";

type Bounds = [left: number, top: number, right: number, bottom: number];

/** There and back again in one breath. */
const swing = (degrees: number, turnsAt = 1.8): [number, number][] => [
  [0, 0],
  [turnsAt, degrees],
  [3.6, 0],
];

// biome-ignore format: the keys of a move read best in one row
const stand: Motion = {
  seconds: 3.6,
  moves: {
    trunk: { shift: [[0, 0, 0], [1.8, 0, -3.5], [3.6, 0, 0]], turn: swing(-0.8) },
    cloak: {
      turn: [[0, 0], [0.9, 3], [1.8, 0.5], [2.7, 3.5], [3.6, 0]],
      scale: [[0, 1, 1], [1.1, 1.05, 0.98], [2, 0.99, 1], [2.9, 1.04, 0.98], [3.6, 1, 1]],
    },
    head: { turn: swing(1.4, 2.1) },
    hair: { turn: [[0, 0], [1, 2.4], [2, -0.6], [2.9, 1.8], [3.6, 0]] },
    lids: { fade: [[0, 0], [2.5, 0], [2.54, 1], [2.64, 1], [2.68, 0], [3.6, 0]] },
  },
};

/** The skeleton of a person, with "stand" and more motions of the parts in `layers` if wanted. */
export function makePortrait(name: string, person: Person, act?: Act, motions: Record<string, Motion> = {}) {
  const pose = poseOf(person, act);
  const drawn = layersOf(person, act);
  const [neck, eyes] = [jointOf(pose, 3, -100), jointOf(pose, 10, -148)];
  const around = ([x, y]: Point, ...[left, top, right, bottom]: Bounds): Bounds => [
    x + left,
    y + top,
    x + right,
    y + bottom,
  ];
  const joints: Record<Layer, { bounds: Bounds; joint: Point; on?: Layer }> = {
    cloak: {
      bounds: pose.legs ? around(pose.belt, -240, -170, 90, 120) : [-224, -440, 180, -30],
      joint: neck,
      on: "trunk",
    },
    hair: { bounds: around(neck, -180, -204, 150, 104), joint: eyes, on: "head" },
    legs: { bounds: [-156, -160, 144, 12], joint: [0, 0] },
    trunk: { bounds: [-176, -290, 170, -60], joint: pose.belt, on: "legs" },
    head: { bounds: around(neck, -100, -192, 104, 90), joint: neck, on: "trunk" },
    lids: { bounds: around(eyes, -70, -44, 70, 28), joint: eyes, on: "head" },
    hands: { bounds: [-216, -460, 296, 16], joint: pose.foreArm[1], on: "trunk" },
  };
  const partOf = (layer: Layer): [Layer, Part] => {
    const { bounds, joint, on } = joints[layer];
    const [left, top, right, bottom] = bounds.map(Math.round) as Bounds;
    const shown = placed(right - left, bottom - top, -left, -top, drawn[layer]);
    return [layer, { picture: shown, at: [left, top], joint, on }];
  };
  // A patch or paint around the eyes would vanish under the lids.
  const shown = layers.filter((layer) => layer !== "lids" || !person.mark);
  return buildSkeleton(name, Object.fromEntries(shown.map(partOf)), { stand, ...motions });
}
