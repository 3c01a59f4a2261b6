/** The forge drum of the home screen, and its two sticks. The middle of the skin is the origin of both. */
import { type Picture, picture } from "../Picture";
import { colours, down, glow, type Pen } from "../pen";
import { drawDrumBarrel, drawDrumSkin, drawDrumStand } from "../scene/drum";
import { around, buildSkeleton, type Motion, type Part } from "./Skeleton";

/**
 * The glow reaches opacity 0 at radius 240, the edge of the picture, so the light ends without a
 * visible rim.
 */
const light: Picture = picture(480, 480, (pen) =>
  pen.circle(240, 240, 240, glow(["#FFD08A", 0, 0.75], ["#FFB45A", 0.45, 0.25], ["#FFB45A", 1, 0])),
);
/**
 * The outer ring reaches 132 plus half its line width, 136.5, and so fits in the bounds of 140. A
 * larger radius or a wider line needs larger bounds.
 */
const wave = around(-140, -140, 140, 140, (pen) => {
  pen.circle(0, 0, 132, undefined, { stroke: "#FFE9B0", width: 9, opacity: 0.85 });
  pen.circle(0, 0, 120, undefined, { stroke: "#FFB45A", width: 4, opacity: 0.6 });
});
/** The shade of a drumhead that gives under a stick. */
const dent = around(-52, -52, 52, 52, (pen) =>
  pen.circle(0, 0, 52, glow(["#5E3412", 0, 0.75], ["#8A5A28", 0.55, 0.45], ["#8A5A28", 1, 0])),
);

/**
 * The keys are the names that `drumBeat` and `drumRest` move, so rename them together. `on` chains
 * dent to skin to barrel: the beat gives a turn to the barrel alone and has none for the two parts
 * upon it. The light's `at` is half of its 480, which puts its middle on the origin.
 */
const drumParts: Record<string, Part> = {
  light: { picture: light, at: [-240, -240], joint: [0, 0] },
  stand: { ...around(-175, -30, 175, 186, drawDrumStand), joint: [0, 166] },
  wave: { ...wave, joint: [0, 0] },
  barrel: { ...around(-132, -126, 132, 138, drawDrumBarrel), joint: [0, 120] },
  skin: { ...around(-100, -100, 100, 100, drawDrumSkin), joint: [0, 0], on: "barrel" },
  dent: { ...dent, joint: [0, 0], on: "skin" },
};

/** Seconds from the beat's begin until the left stick falls on the skin. */
const LEFT = 0.16;
/** Seconds from the beat's begin until the right stick falls on the skin. */
const RIGHT = 0.28;

/** One beat; the quality of what is forged shows just after it. */
const drumBeat: Motion = {
  seconds: 0.55,
  moves: {
    light: {
      scale: [
        [0, 1, 1],
        [0.12, 1.15, 1.15],
        [0.55, 1, 1],
      ],
    },
    wave: {
      scale: [
        [0, 0.8, 0.8],
        [LEFT, 0.85, 0.85],
        [0.54, 1.7, 1.7],
      ],
      fade: [
        [0, 0],
        [LEFT - 0.02, 0],
        [LEFT, 1],
        [0.54, 0],
      ],
    },
    barrel: {
      turn: [
        [0, 0],
        [LEFT, -2],
        [RIGHT, 2],
        [0.4, -0.7],
        [0.5, 0],
      ],
      scale: [
        [0, 1, 1],
        [LEFT - 0.03, 1, 1],
        [LEFT + 0.02, 1.03, 0.95],
        [RIGHT - 0.03, 1, 1.02],
        [RIGHT + 0.02, 1.04, 0.93],
        [0.42, 0.99, 1.02],
        [0.52, 1, 1],
      ],
    },
    skin: {
      scale: [
        [0, 1, 1],
        [LEFT - 0.02, 1, 1],
        [LEFT + 0.02, 0.92, 0.92],
        [RIGHT - 0.03, 1.03, 1.03],
        [RIGHT + 0.02, 0.89, 0.89],
        [0.4, 1.04, 1.04],
        [0.52, 1, 1],
      ],
    },
    dent: {
      shift: [
        [0, -42, 16],
        [RIGHT - 0.04, -42, 16],
        [RIGHT - 0.02, 42, 16],
      ],
      fade: [
        [0, 0],
        [LEFT - 0.02, 0],
        [LEFT + 0.01, 1],
        [RIGHT - 0.03, 0],
        [RIGHT + 0.01, 1],
        [0.46, 0],
      ],
    },
  },
};

/**
 * The last keys equal the first, so a repeat shows no jump. The single fade key of 0 keeps wave
 * and dent hidden for the whole rest, as they belong to a blow.
 */
const drumRest: Motion = {
  seconds: 2.4,
  moves: {
    light: {
      scale: [
        [0, 0.92, 0.92],
        [1.2, 1.06, 1.06],
        [2.4, 0.92, 0.92],
      ],
      fade: [
        [0, 0.6],
        [1.2, 1],
        [2.4, 0.6],
      ],
    },
    wave: { fade: [[0, 0]] },
    dent: { fade: [[0, 0]] },
  },
};

/**
 * Drawn upright with the origin in the grip, the point around which the stick turns. The order
 * matters: grip and head cover the two ends of the shaft, and the gold band comes last so that the
 * head does not hide it.
 */
const drawStick = (pen: Pen) => {
  pen.path("M-7,0 L-5,-112 H5 L7,0Z", down("#F2CE97", "#B57B3D", "#6A3F18"), { width: 4.5 });
  pen.path("M-8,-6 H8 V18 C8,26 -8,26 -8,18Z", down("#E4654A", "#8C2317"), { width: 4 });
  pen.ellipse(0, -122, 16, 20, down("#F08063", "#A92A1C"), { width: 4.5 });
  pen.line("M-7,-131 C-5,-136 -2,-138 2,-138", { stroke: "#FFFFFF", opacity: 0.6, width: 3.5 });
  pen.line("M-15,-112 H15", { stroke: colours.gold4, width: 3.5 });
};
/**
 * `stickAt` repeats the 20 and 146 of these bounds; change them together.
 */
const stick = around(-20, -146, 20, 30, drawStick);
const [leftHand, rightHand]: [number, number][] = [
  [-150, 74],
  [150, 74],
];

/**
 * Subtracting the bounds' corner lays the drawing's origin on the hand, which is also the joint.
 * The left stick's picture thus begins at -170, -72 and turns around -150, 74.
 */
const stickAt = ([x, y]: [number, number]): Part => ({
  picture: stick.picture,
  at: [x - 20, y - 146],
  joint: [x, y],
});
const stickParts = { left: stickAt(leftHand!), right: stickAt(rightHand!) };

/**
 * The blows at 0.16 and 0.28 are `LEFT` and `RIGHT` written out, and the length is that of
 * `drumBeat`; change them together. At 62 degrees the left head's middle, 122 from the hand, lands
 * at about -42, 17, where `drumBeat` puts the dent. New angles or hand places therefore need a new
 * dent shift.
 */
const stickBeat: Motion = {
  seconds: 0.55,
  moves: {
    left: {
      turn: [
        [0, 16],
        [0.07, -14],
        [0.16, 62],
        [0.3, 4],
        [0.55, 16],
      ],
    },
    right: {
      turn: [
        [0, -16],
        [0.16, 14],
        [0.28, -62],
        [0.42, -6],
        [0.55, -16],
      ],
    },
  },
};
/**
 * Begins and ends at 16 and -16, just as the beat does, so changing between the two at their ends
 * shows no jump.
 */
const stickRest: Motion = {
  seconds: 2.4,
  moves: {
    left: {
      turn: [
        [0, 16],
        [1.2, 20],
        [2.4, 16],
      ],
    },
    right: {
      turn: [
        [0, -16],
        [1.2, -20],
        [2.4, -16],
      ],
    },
  },
};

/** 01 and 03 beat, 02 and 04 rest. */
const named = (beat: Motion, rest: Motion) => ({
  ani01: beat,
  ani02: rest,
  ani03: beat,
  ani04: rest,
  stand: rest,
});

/**
 * Drum and sticks are separate skeletons with the same animation names and lengths; they keep time
 * only if both start the same animation together.
 */
export const makeDrum = (name: string) => buildSkeleton(name, drumParts, named(drumBeat, drumRest));
export const makeDrumsticks = (name: string) => buildSkeleton(name, stickParts, named(stickBeat, stickRest));
