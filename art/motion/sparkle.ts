/** Light that runs over a round menu button to call the eye; the button's middle is the origin. */
import { picture } from "../Picture";
import { buildSkeleton, type Motion, type Part } from "./Skeleton";

const glint = picture(48, 48, (pen) =>
  pen.path("M24,0 C25,17 31,23 48,24 C31,25 25,31 24,48 C23,31 17,25 0,24 C17,23 23,17 24,0Z", "#FFF6D2"),
);
/**
 * Middle of each glint, and the second at which it starts to grow. A glint lasts 0.5 seconds, so
 * the last one ends at 0.96, within the 1.1 of `shine`.
 */
const places: [x: number, y: number, start: number][] = [
  [-26, -22, 0.1],
  [27, -8, 0.28],
  [2, 24, 0.46],
];

/**
 * Each glint has its joint in its own middle, so it grows and turns on the spot and not around the
 * button.
 */
const parts: Record<string, Part> = {
  ring: {
    picture: picture(100, 100, (pen) => pen.circle(50, 50, 42, undefined, { stroke: "#FFF0A8", width: 6 })),
    at: [-50, -50],
    joint: [0, 0],
  },
  ...Object.fromEntries(
    places.map(([x, y], index) => [
      `glint${index}`,
      { picture: glint, at: [x - 24, y - 24], joint: [x, y] } satisfies Part,
    ]),
  ),
};

/**
 * The glint that starts at 0.28 is full at 0.48 and gone at 0.78, turned by 60 degrees. Its names
 * are built from the index as in `parts` and must match them.
 */
const shine: Motion = {
  seconds: 1.1,
  moves: {
    ring: {
      scale: [
        [0, 0.9, 0.9],
        [0.7, 1.35, 1.35],
      ],
      fade: [
        [0, 0],
        [0.08, 0.9],
        [0.7, 0],
      ],
    },
    ...Object.fromEntries(
      places.map(([, , start], index) => [
        `glint${index}`,
        {
          scale: [
            [0, 0, 0],
            [start, 0, 0],
            [start + 0.2, 1, 1],
            [start + 0.5, 0, 0],
          ],
          turn: [
            [0, 0],
            [start, 0],
            [start + 0.5, 60],
          ],
        } satisfies Motion["moves"][string],
      ]),
    ),
  },
};
/**
 * Takes its names from `parts`, so a part added there is hidden here too.
 */
const dark: Motion = {
  seconds: 1,
  moves: Object.fromEntries(Object.keys(parts).map((part) => [part, { fade: [[0, 0]] }])),
};

export const makeSparkle = (name: string) => buildSkeleton(name, parts, { "2": shine, stand: dark });
