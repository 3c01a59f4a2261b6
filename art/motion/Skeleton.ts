/** Builds skeletons for the player of skeletal animation: pictures on joints, and how these move. */
import { type Picture, placed } from "../Picture";
import type { Drawing } from "../pen";

/** A picture that moves around its joint. All places are in design units, y down, from the skeleton's origin. */
export interface Part {
  picture: Picture;
  /** The picture's upper left corner. */
  at: [x: number, y: number];
  joint: [x: number, y: number];
  /** The part that carries this one along. */
  on?: string;
}

/** A picture of a box around a point that is the origin of its drawing. */
export const around = (
  left: number,
  top: number,
  right: number,
  bottom: number,
  draw: Drawing,
): Pick<Part, "picture" | "at"> => ({
  picture: placed(right - left, bottom - top, -left, -top, draw),
  at: [left, top],
});

/** Keys as [second, value…]; between them the part moves softly. */
export interface Move {
  shift?: [time: number, x: number, y: number][];
  /** Degrees, clockwise. */
  turn?: [time: number, degrees: number][];
  scale?: [time: number, x: number, y: number][];
  /** Opacity, 0 to 1. */
  fade?: [time: number, opacity: number][];
}

export interface Motion {
  seconds: number;
  moves: Record<string, Move>;
}

export interface Skeleton {
  /** Data for the player, DragonBones 5.5; its one armature is named "armature". */
  skeleton: object;
  /** The pictures to make textures of, by the names that the data uses. */
  parts: Record<string, Picture>;
  /** The animation that answers to a name: that one if there is one, else "stand". */
  animation(name: string): string;
}

const frameRate = 60;
const softly = { tweenEasing: 2 };

/** Turns keys into frames, each with its length. */
function frames<Key extends [number, ...number[]]>(
  keys: Key[] = [],
  seconds: number,
  write: (key: Key) => object,
) {
  return keys.map((key, index) => {
    const end = keys[index + 1]?.[0] ?? seconds;
    return { duration: Math.round((end - key[0]) * frameRate), ...softly, ...write(key) };
  });
}

const animation = (name: string, { seconds, moves }: Motion) => ({
  name,
  duration: Math.round(seconds * frameRate),
  playTimes: 0,
  bone: Object.entries(moves).map(([part, move]) => ({
    name: part,
    translateFrame: frames(move.shift, seconds, ([, x, y]) => ({ x, y })),
    rotateFrame: frames(move.turn, seconds, ([, rotate]) => ({ rotate })),
    scaleFrame: frames(move.scale, seconds, ([, x, y]) => ({ x, y })),
  })),
  slot: Object.entries(moves)
    .filter(([, move]) => move.fade)
    .map(([part, move]) => ({
      name: part,
      colorFrame: frames(move.fade, seconds, ([, opacity]) => ({ value: { aM: Math.round(opacity * 100) } })),
    })),
});

/** Parts in drawing order, and the motions by name; "stand" is always among these. */
export function buildSkeleton(
  name: string,
  parts: Record<string, Part>,
  motions: Record<string, Motion> & { stand: Motion },
): Skeleton {
  const all = Object.entries(parts);
  const armature = {
    type: "Armature",
    name: "armature",
    frameRate,
    bone: all.map(([part, { joint, on }]) => {
      const [x, y] = on ? parts[on]!.joint : [0, 0];
      return { name: part, parent: on ?? "", transform: { x: joint[0] - x, y: joint[1] - y } };
    }),
    slot: all.map(([part]) => ({ name: part, parent: part })),
    skin: [
      {
        name: "",
        slot: all.map(([part, { picture, at, joint }]) => ({
          name: part,
          display: [
            {
              name: part,
              type: "image",
              transform: {
                x: at[0] + picture.width / 2 - joint[0],
                y: at[1] + picture.height / 2 - joint[1],
              },
            },
          ],
        })),
      },
    ],
    animation: Object.entries(motions).map(([motion, moves]) => animation(motion, moves)),
    defaultActions: [{ gotoAndPlay: "stand" }],
  };
  return {
    skeleton: { name, version: "5.5", compatibleVersion: "5.5", frameRate, armature: [armature] },
    parts: Object.fromEntries(all.map(([part, { picture }]) => [part, picture])),
    animation: (wanted) => (wanted in motions ? wanted : "stand"),
  };
}
