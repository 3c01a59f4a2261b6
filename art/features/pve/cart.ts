/** The tax cart, going right; its wheel is a picture of its own, which the screen turns. */

import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { around, buildSkeleton, type Motion, type Move, type Part } from "../../motion/Skeleton";
import { colours, type Pen, times } from "../../pen";
import { drawCoin, drawIngot, drawShade, drawStandard, tone } from "../../scene/shapes";

/** Seconds of one stride. */
const STRIDE = 0.9;

/** The rows of the heap, from the lowest: each load adds one. */
const heap = [
  { y: -108, places: [-150, -122, -94, -66, -38] },
  { y: -128, places: [-136, -108, -80, -52] },
  { y: -148, places: [-120, -70, -95] },
];

export function drawWheel(pen: Pen): void {
  for (const spoke of times(6)) pen.put(0, 0, 1, () => pen.cord("M-36,0 H36", "#C98A4E", 3.5, 4), spoke * 30);
  pen.cord("M-40,0 a40,40 0 1 0 80,0 a40,40 0 1 0 -80,0", "#B57B3D", 8, 7);
  pen.circle(0, 0, 11, tone("bronze"), { width: 3.5 });
}

function drawBody(pen: Pen): void {
  pen.cord("M-30,-62 L110,-82", "#B57B3D", 7);
  pen.ink("M-198,-102 H-8 L-18,-46 H-194Z", tone("red"), 4);
  pen.stroke("M-186,-90 H-20 L-26,-58 H-184Z", "#FFD9A0", 2, 0.6);
  pen.cord("M-202,-103 H-4", colours.gold4, 6);
}

/** The part of the horse that lies inside a path of its own box. */
const horsePart = (clip: string) => (pen: Pen) =>
  pen.put(216, -176, -0.51, () => pen.within(clip, () => drawHorse(pen, horseOf("dilu"))));

const heapRow = ({ y, places }: (typeof heap)[number]): Part => ({
  ...around(-180, y - 24, -10, y + 24, (pen) => {
    for (const [i, x] of places.entries()) pen.put(x, y, i % 2 ? 0.4 : 0.48, i % 2 ? drawCoin : drawIngot);
  }),
  joint: [-104, -44],
  on: "body",
});

const parts: Record<string, Part> = {
  shade: {
    ...around(-200, -16, 220, 16, (pen) => pen.put(10, 0, 1, () => drawShade(pen, 196, 13))),
    joint: [0, 0],
  },
  foreLegs: { ...around(110, -76, 186, 6, horsePart("M60,228 H200 V360 H60Z")), joint: [138, -56] },
  hindLegs: { ...around(32, -70, 90, 6, horsePart("M262,234 H342 V270 H352 V360 H262Z")), joint: [60, -56] },
  horse: {
    ...around(8, -172, 206, -26, horsePart("M0,0 H400 V290 H354 V254 H120 V226 H0Z")),
    joint: [110, -60],
  },
  flag: {
    ...around(-222, -216, -158, -62, (pen) => pen.put(-190, -66, 0.86, () => drawStandard(pen, "red", "税"))),
    joint: [-190, -66],
    on: "body",
  },
  heap3: heapRow(heap[2]),
  heap2: heapRow(heap[1]),
  heap1: heapRow(heap[0]),
  body: { ...around(-210, -112, 120, -40, drawBody), joint: [-104, -44] },
};

/** There and back in one stride. */
const swing = (degrees: number): Move => ({
  turn: [
    [0, degrees],
    [STRIDE / 2, -degrees],
    [STRIDE, degrees],
  ],
});
const nod = (by: number): Move => ({ shift: times(5).map((i) => [(i * STRIDE) / 4, 0, i % 2 ? -by : 0]) });

/** The cart on its way with so many rows of the heap. */
const rolling = (load: number): Motion => ({
  seconds: STRIDE,
  moves: {
    foreLegs: swing(13),
    hindLegs: swing(-12),
    horse: nod(2),
    body: swing(0.6),
    flag: swing(-2.5),
    ...Object.fromEntries(times(3).map((row) => [`heap${row + 1}`, { fade: [[0, Number(row < load)]] }])),
  },
});

export const makeCart = (name: string) =>
  buildSkeleton(name, parts, {
    stand: rolling(0),
    ...Object.fromEntries(times(4).map((load) => [`mache${load + 1}`, rolling(load)])),
  });
