/** The horse draw: evening over the steppe, where a farrier shoes a white horse. */
import { drawHorse } from "../../horse";
import type { Horse } from "../../horse/coats";
import { around, buildSkeleton, type Motion } from "../../motion/Skeleton";
import { across, between, box, disc, down, type Pen, radial, rounded, times } from "../../pen";
import { drawFarrierHead, drawHand, TANNED } from "../../people/folk";
import {
  drawAnvil,
  drawClouds,
  drawGlint,
  drawGlow,
  drawMotes,
  drawRidge,
  drawShade,
  drawTuft,
  type Peak,
} from "../../scene/shapes";
import { type Place, width } from "./Place";

const height = 1080;
const CLOTH = down("#5B86B8", "#2D4A74");
const WHITE: Horse = {
  coat: ["#FFFFFF", "#DCE4E4", "#98A8AC"],
  mane: ["#FFF0B4", "#F0A93A", "#B5552F"],
  cloth: ["#E2553B", "#A32A1D", "#5A120E"],
};
// biome-ignore format: x, height, half width
const PEAKS: Peak[] = [[40, 150, 110], [200, 90, 90], [600, 80, 90], [730, 150, 100]];
// biome-ignore format: x, y, length
const STREAKS = [[-60, -672, 300], [540, -618, 280], [60, -586, 300], [500, -484, 300], [180, -452, 240]];

/**
 * Here y counts down from the roof at 410 to the foot at 740. The props lift the whole shed by
 * 904, which brings it to -494 and -164 in the scene, so the two have to be changed together.
 */
function drawShed(pen: Pen): void {
  pen.rectangle(0, 470, 128, 270, down("#2E1810", "#5A2E18"));
  pen.ink("M-10,740V620Q-10,570 44,570Q100,570 100,620V740Z", down("#8A7A6A", "#4A3E3A"));
  pen.ink(
    "M10,700V640Q10,606 44,606Q78,606 78,640V700Z",
    radial(0.5, 0.9, 0.9, "#FFF3B8", "#FF8A2E", "#8E2015"),
  );
  drawGlow(pen, 44, 670, 110, "#FF9A3E", 0.6);
  for (const x of [20, 52]) pen.cord(`M${x - 8},540C${x - 18},510 ${x + 18},510 ${x + 8},540`, "#AFC0C4");
  pen.ink(box(120, 470, 20, 274), across("#5E2A16", "#B5673A", "#5E2A16"));
  pen.ink("M-10,410H70Q110,452 186,462Q176,486 146,488H-10Z", down("#5E7A80", "#25424A"));
  // The tile ribs spread as they descend: they are 15 apart at the top and 29 at the eaves, so the
  // last one runs from x 71 to 151.
  for (const rib of times(6))
    pen.stroke(`M${-4 + rib * 15},414Q${4 + rib * 19},456 ${6 + rib * 29},484`, "#13252B", 3, 0.6);
  pen.cord("M-10,410H72", "#8A5A28", 7, 6);
}

// The farrier stands on 0, 0 and faces right.
function drawBody(pen: Pen): void {
  drawShade(pen, 112, 17, 0.35);
  pen.ink(
    "M-54,-150C-78,-110 -88,-76 -78,-46H-32L0,-104L30,-46H76C82,-84 70,-120 54,-150Z",
    down("#6A5A52", "#3A2E2C"),
    5,
  );
  // The axis is -1 because the trousers reach from -78 to 76, and that is their middle; about 0
  // the second boot would sit off its leg.
  pen.mirrored(-1, () => {
    pen.ink("M32,-52H72L74,-22Q100,-18 100,0H30Z", down("#4A3A40", "#1F181C"), 5);
    pen.stroke("M34,-44H70", "#E4CFA2", 8);
  });
  pen.ink("M-58,-254Q0,-282 62,-252C76,-210 72,-170 62,-138H-60C-70,-176 -70,-216 -58,-254Z", CLOTH, 5);
  pen.ink("M-20,-266L6,-226L30,-266Z", TANNED[1]);
  // The clothes are layered as they are worn: trousers, shirt, then the apron with its straps and
  // sash over them.
  pen.ink("M-32,-226H42L62,-92Q4,-76 -52,-92Z", down("#C98A4E", "#7A431D"), 5);
  pen.stroke("M-30,-226L-26,-264M40,-226L36,-264", "#5E3018", 7);
  pen.cord("M-62,-152Q2,-140 64,-152M-34,-146L-44,-108M-30,-146L-22,-114", "#D9482F", 10);
  pen.ink(disc(-32, -148, 9), "#D9482F");
  // The tongs come before the arm and the hand, so the fist drawn last at 112,-174 closes over
  // their handles. The sleeve likewise follows the forearm to hide its upper end.
  pen.cord("M110,-176L176,-132M112,-166L172,-124", "#6A7C84");
  pen.cord("M58,-236L80,-192L108,-176", TANNED[0], 28, 9);
  pen.ink("M50,-258Q78,-254 98,-212L56,-194Q46,-220 50,-258Z", CLOTH, 5);
  pen.cord("M58,-196L96,-212", "#E4CFA2", 9);
  drawHand(pen, 112, -174, 110, TANNED);
}

/**
 * The arm is kept out of the body so that it can swing by itself about the shoulder. In the
 * working motion it draws back to -14 over the 0.14 seconds before each blow and reaches 104 on
 * it: for the blow at 0.3 the keys lie at 0.16 and 0.3. Blows closer together than 0.14 would put
 * the keys out of order.
 */
function drawHammerArm(pen: Pen): void {
  // The hammer and the hand at the end share the point -92,-340 and the turn of 24. Move one
  // without the other and the fist no longer holds the handle.
  pen.group({ x: -92, y: -340, rotate: 24 }, () => {
    pen.cord("M0,26V-110", "#C98A4E", 10);
    pen.ink(rounded(-38, -140, 76, 42, 7), down("#E4EEF0", "#5D7079"), 5);
    pen.stroke("M-22,-138v38M22,-138v38", "#3A4A50");
  });
  pen.cord("M-50,-248L-112,-272L-96,-328", TANNED[0], 32, 9);
  pen.ink("M-36,-268L-78,-288L-98,-240L-52,-214Q-26,-236 -36,-268Z", CLOTH, 5);
  pen.cord("M-80,-284L-96,-244", "#E4CFA2", 9);
  drawHand(pen, -92, -340, 24, TANNED);
}

/** Where the shoe lies on the anvil. */
const SHOE: [number, number] = [200, -128];

/**
 * The sparks follow the same blows as the arm. For the blow at 0.3 they are dim and small at 0.28,
 * brightest at 0.34 and widest at 0.46. Since the growth ends 0.16 after a blow, the last blow
 * must leave that much time before the loop closes at 1.6.
 */
function drawSparks(pen: Pen): void {
  drawGlow(pen, ...SHOE, 100, "#FFB23E", 0.9);
  // Seven rays, 26 apart, run from -78 to 78, so the fourth points straight up and none goes down
  // into the anvil.
  for (const ray of times(7))
    pen.put(
      ...SHOE,
      1,
      () => {
        // The ray starts 40 away from the shoe to leave the glow clear, and its glint sits just
        // past the tip.
        pen.stroke("M0,-40V-76", "#FFF0A8", 4);
        drawGlint(pen, 0, -92, 9);
      },
      ray * 26 - 78,
    );
}

// biome-ignore format: the keys of a move read best in one row
const resting: Motion = {
  seconds: 2.8,
  moves: {
    arm: { turn: [[0, 0], [1.4, -6], [2.8, 0]] },
    head: { turn: [[0, 0], [1.4, 3], [2.8, 0]] },
    sparks: { fade: [[0, 0.25], [1.4, 0.5], [2.8, 0.25]], scale: [[0, 0.6, 0.6], [1.4, 0.7, 0.7], [2.8, 0.6, 0.6]] },
  },
};

/** When the hammer falls, in seconds. */
const BLOWS = [0.3, 0.8, 1.3];

// biome-ignore format: the keys of a move read best in one row
const working: Motion = {
  seconds: 1.6,
  moves: {
    arm: {
      turn: [[0, 0], ...BLOWS.flatMap((at): [number, number][] => [[at - 0.14, -14], [at, 104]]), [1.6, 0]],
      shift: [[0, 0, 0], ...BLOWS.flatMap((at): [number, number, number][] => [[at - 0.14, 0, 0], [at, 44, 18]]), [1.6, 0, 0]],
    },
    head: { turn: [[0, 0], [0.3, 9], [1.3, 9], [1.6, 0]] },
    sparks: {
      fade: [[0, 0.25], ...BLOWS.flatMap((at): [number, number][] => [[at - 0.02, 0.2], [at + 0.04, 1]]), [1.6, 0.25]],
      scale: [[0, 0.6, 0.6], ...BLOWS.flatMap((at): [number, number, number][] => [[at - 0.02, 0.6, 0.6], [at + 0.16, 1.6, 1.6]]), [1.6, 0.6, 0.6]],
    },
  },
};

export const steppe: Place = {
  name: "伯乐相马",
  height,
  horizon: 230,
  // The order makes the depth: sky, sun, streaks across the sun, clouds, ridge, then the field.
  ground(pen) {
    pen.rectangle(
      0,
      -height,
      width,
      height,
      between(0, -812, 0, -264, "#2A2450", ["#7A3A5E", 0.3], ["#E0704A", 0.62], "#FFDC96"),
    );
    drawMotes(pen, 8, 110, [0, -height, width, 400], "#FFE9D0");
    drawGlow(pen, 520, -424, 400, "#FFD890", 0.9);
    pen.circle(540, -424, 160, down("#FFF6D0", "#FFB85A"));
    // Both ends of a streak are fully clear and only its middle shows, so it has no hard edge
    // against the sky.
    for (const [x, y, length] of STREAKS)
      pen.path(
        rounded(x, y, length, 14, 7),
        across(["#F8A078", 0, 0], ["#F8A078", 0.5, 0.7], ["#F8A078", 1, 0]),
      );
    drawClouds(pen, [
      [260, -520, 0.72],
      [664, -532, 0.62, -1],
    ]);
    drawRidge(pen, { seed: 6, y: -274, peaks: PEAKS, colour: "#A8505A", fade: 20 });
    // The field's upper edge bows up to -278 in the middle. The sun reaches down to -264, so the
    // field painted over it makes it set behind the land.
    pen.path("M0,-264Q375,-292 750,-264V0H0Z", down("#E9B868", ["#B98444", 0.4], "#5E4A30"));
    // The posts stand 50 apart from 12 to 762, the last one beyond the edge, so the fence seems to
    // run on. The rails come after and cross in front.
    for (const post of times(16)) pen.stroke(`M${12 + post * 50},-236v-46`, "#5A3428", 7);
    pen.stroke("M0,-270H750M0,-252H750", "#6E4230", 5);
    for (const [x, y] of [
      [520, -164],
      [690, -132],
      [470, -46],
      [566, -32],
    ])
      pen.put(x, y, 1, () => drawTuft(pen, "#5A4426"));
  },
  props(pen) {
    pen.put(0, -904, 1, drawShed);
    pen.put(540, -98, 1, () => drawShade(pen, 170, 20));
    pen.put(250, -516, 1.22, () => drawHorse(pen, WHITE));
    pen.put(318, -30, 0.9, drawAnvil);
    // The hot shoe is a broad orange curve with a thin pale one on top, painted after the anvil so
    // that it lies on its face.
    pen.put(324, -142, 0.9, () => {
      pen.cord("M-20,6C-40,-16 40,-16 20,6", "#FF8A2E", 9, 6);
      pen.stroke("M-20,4C-34,-13 34,-13 20,4", "#FFF6C8", 4);
    });
    // The large tufts are rooted 8 below the picture and drawn last, which makes them the nearest
    // things in the scene.
    for (const [x, scale] of [
      [18, 4],
      [724, 4.4],
      [640, 2.4],
    ])
      pen.put(x, 8, scale, () => drawTuft(pen, "#22281E"));
  },
  emblem: (pen) => pen.put(400, -262, 0.74, () => drawHorse(pen, WHITE)),
  // The part names here are the keys the motions use for their moves; the body has none and stands
  // still. The sparks hinge on the shoe itself, so growing does not carry them off it. Each move
  // ends on the values it starts with, which lets the loop close without a jump. The head's keys
  // at 0.3 and 1.3 repeat the first and last blow by hand and must be changed with them.
  actor: () =>
    buildSkeleton(
      "farrier",
      {
        body: { ...around(-118, -280, 186, 22, drawBody), joint: [0, 0] },
        head: {
          ...around(-92, -404, 74, -222, (pen) => pen.put(8, -306, 0.98, drawFarrierHead, 5)),
          joint: [6, -256],
        },
        arm: { ...around(-140, -492, 10, -206, drawHammerArm), joint: [-50, -248] },
        sparks: { ...around(94, -234, 306, -24, drawSparks), joint: SHOE },
      },
      { stand: resting, mafu_stand: resting, mafu_working: working },
    ),
};
