import { Component } from "@/engine/Component";
import { ClipAnimation, type Key, type Track } from "@/engine/components/ClipAnimation";
import { type NodeSpec, use } from "@/engine/layout";

// Motion that a layout gives its nodes without any code.

const playing = (spec: NodeSpec, tracks: Track[], rounds: number): NodeSpec => ({
  ...spec,
  components: [...spec.components, use(ClipAnimation, { auto: true, rounds, tracks })],
});

/** The node, moving like this for as long as it shows. */
export const moving = (spec: NodeSpec, ...tracks: Track[]) => playing(spec, tracks, Component.FOREVER);

/** The node, moving like this once whenever it appears. */
export const entering = (spec: NodeSpec, ...tracks: Track[]) => playing(spec, tracks, 1);

/** Light that comes and goes slowly. */
export const breathing: Track = {
  opacity: [
    [0, 110],
    [1.2, 220, "sineInOut"],
    [2.4, 110, "sineInOut"],
  ],
};

/** One clockwise turn in so many seconds. */
export const turning = (seconds: number): Track => ({
  angle: [
    [0, 0],
    [seconds, -360],
  ],
});

/** From one value to another, beginning and ending at these times: the keys of a track. */
export const glide = (
  start: number,
  end: number,
  from: number,
  to: number,
  easing: Key[2] = "cubicOut",
): Key[] => [
  [start, from],
  [end, to, easing],
];

/** Up and down about the height y. */
export const bobbing = (y: number, by = 8, seconds = 2.4): Track => ({
  y: [...glide(0, seconds / 2, y, y + by, "sineInOut"), [seconds, y, "sineInOut"]],
});

/** A swing to and fro by so many degrees. */
export const swaying = (degrees: number, seconds: number): Track => ({
  angle: [
    [0, -degrees],
    [seconds / 2, degrees, "sineInOut"],
    [seconds, -degrees, "sineInOut"],
  ],
});
