/** What a newly opened place looks like, by the sign that announces it. */
import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { bitten, disc, down, type Pen, times } from "../../pen";
import { drawBust } from "../../people/bust";
import { personOf } from "../../people/personOf";
import {
  drawBigStar,
  drawFence,
  drawFlame,
  drawGateTower,
  drawGlints,
  drawGlow,
  drawGranary,
  drawHoard,
  drawPagoda,
  drawPeak,
  drawPennant,
  drawPine,
  drawRampart,
  drawRays,
  drawSun,
  drawTree,
  drawTuft,
  drawWarFlag,
  tone,
} from "../../scene/shapes";
import { campaigns } from "./campaigns";
import { type Door, drawGround, drawRange } from "./Door";
import { errands } from "./errands";
import { territory } from "./territory";

/** The highway that leads from gate to gate. */
const road: Door = {
  sky: ["#3F8296", "#BFD8B8", "#FFE4A8"],
  ink: "#12323C",
  paint(pen) {
    drawSun(pen, 392, 60, 30);
    drawRange(pen, 150, "#5E9A96");
    // The peaks' feet at y = 160 are covered by the ground, which starts at 148 and is painted
    // next.
    for (const x of [330, 440, 640]) pen.put(x, 160, 0.9, drawPeak);
    drawGround(pen, 148, "#B5CC80", "#5E8A50");
    // The road narrows from 150 wide at the lower edge to 36 at y = 146, which gives the depth.
    // The rampart and gate come after it and stand over its far end.
    pen.path(
      "M250,204 C360,196 440,184 430,168 C424,156 480,152 512,146 H548 C520,160 486,160 500,174 C516,192 440,204 400,204Z",
      "#F0D9A0",
    );
    pen.put(530, 152, 1, () => drawRampart(pen, 170, 30));
    pen.put(530, 152, 0.72, () => drawGateTower(pen, "gilt"));
    pen.put(366, 176, 0.56, () => drawPagoda(pen, 3));
    pen.put(470, 204, 0.74, drawWarFlag);
    pen.put(618, 200, 1.2, drawPine);
  },
};

/** The tax store, with the day's coins before it. */
const taxes: Door = {
  sky: ["#4A7F88", "#D6CFA0", "#FFDF9A"],
  ink: "#16302E",
  paint(pen) {
    drawSun(pen, 330, 60, 26);
    drawRange(pen, 160, "#6A9288");
    drawGround(pen, 158, "#D9BC84", "#8E7448");
    for (const [x, scale] of [
      [392, 1.2],
      [560, 1.35],
    ])
      pen.put(x, 184, scale, drawGranary);
    // The glow lies between the granaries and the hoard: it lights the stores behind and leaves
    // the coins in front sharp.
    drawGlow(pen, 476, 150, 110, "#FFE08A", 0.8);
    pen.put(476, 202, 1, () => drawHoard(pen, 4, 46));
    drawGlints(pen, 5, 12, [390, 70, 180, 110]);
  },
};

/** A steed on the pasture. */
const pasture: Door = {
  sky: ["#3F7F8E", "#C4DCC0", "#FFE0A4"],
  ink: "#12323A",
  paint(pen) {
    drawSun(pen, 392, 76, 40);
    drawRange(pen, 158, "#6FA39A");
    drawGround(pen, 154, "#A9C47E", "#4E7E4C");
    pen.put(470, 176, 0.7, () => drawFence(pen, 10));
    pen.put(628, 186, 1.3, drawTree);
    // The x runs from 300 to 600 while y cycles through 190, 196 and 202, so the tufts don't stand
    // in a row: i = 4 gives 500, 196.
    for (const i of times(7)) pen.put(300 + i * 50, 190 + (i % 3) * 6, 0.8, drawTuft);
    pen.put(364, 10, 0.54, () => drawHorse(pen, horseOf("chitu")));
  },
};

/** A general under the star that he has won. */
const rise: Door = {
  sky: ["#2A1442", "#8A3E6E", "#FFB870"],
  ink: "#1C1030",
  paint(pen) {
    drawRays(pen, 470, 100, 270, "#FFE9A8", 0.8, 24);
    drawRange(pen, 196, "#4A2458");
    drawGlow(pen, 470, 100, 130, "#FFF0B4", 0.9);
    // `side` sets both place and tilt: -1 gives x = 352 turned by -14, and 1 gives 588 turned by
    // 14. The general is painted later and stands before them.
    for (const side of [-1, 1]) pen.put(470 + side * 118, 92, 0.5, () => drawBigStar(pen), side * 14);
    pen.put(370, 8, 1, () => drawBust(pen, personOf("zhaoyun")));
    drawGlints(pen, 7, 14, [330, 14, 290, 120]);
  },
};

/** A plan of battle by the light of the camp's fires. */
const plan: Door = {
  sky: ["#101C34", "#2F4A70", "#C88A5A"],
  ink: "#0C1626",
  paint(pen) {
    drawRange(pen, 170, "#1E3050");
    drawGround(pen, 166, "#4A3A34", "#241C1C");
    // The map reaches from x = 342 to 598 before its slight turn, so fires at 312 and 626 stand
    // just outside it.
    for (const x of [312, 626]) pen.put(x, 178, 1, drawFlame);
    drawGlow(pen, 470, 110, 180, "#FFC878", 0.7);
    drawMap(pen);
  },
};

/**
 * Draws the battle map about its own middle, so that the group's place and turn carry the sheet
 * and its marks together. The coordinates inside are measured from (470, 112). `plan` calls it
 * last, which puts the sheet over the glow.
 */
function drawMap(pen: Pen) {
  pen.group({ x: 470, y: 112, rotate: -3 }, () => {
    pen.ink(bitten(-128, -66, 256, 138, 14), tone("cloth"), 4);
    pen.path("M-116,30 Q-60,-6 -10,22 T116,10 V58 H-116Z", down("#C9B888", "#A9946A"));
    pen.stroke("M-116,-34 Q-40,-54 10,-20 T116,-36", "#6FA3B4", 7, 0.8);
    // The arrow starts by the red pennants at the left and its head ends at (44, -7), short of the
    // steel disc at (74, -4). If either side moves, this path must follow.
    pen.stroke("M-84,40 C-60,-10 -10,-20 40,-8 M26,-22 L44,-7 L24,6", "#B9321F", 7);
    pen.ink(disc(74, -4, 17), tone("steel"), 3);
    // The sign of x picks the colour: the two left of the middle are red, the one at 66 is blue.
    for (const [x, y] of [
      [-96, 44],
      [-66, 54],
      [66, -8],
    ])
      pen.put(x, y, 0.62, () => drawPennant(pen, x > 0 ? "blue" : "red"));
  });
}

/**
 * The borrowed entries are the same `Door` objects that the hub shows, not copies, so repainting a
 * door there changes its announcement too. A sign that has no entry here gets the military camp in
 * index.ts. `road`, `taxes`, `pasture`, `rise` and `plan` are painted for this table alone.
 */
export const openings: Record<string, Door> = {
  icon_open_pass: road,
  icon_open_capture: errands.siege,
  icon_open_mission: errands.missions,
  icon_open_hook: taxes,
  icon_open_mine: errands.mine,
  icon_open_military: territory.military,
  icon_open_match: campaigns.btn_copy_qxzb,
  icon_open_legion: territory.legion,
  icon_open_seal: territory.seal,
  icon_open_horse: pasture,
  icon_open_treasure: territory.treasure,
  icon_open_trial: errands.trial,
  icon_open_talent: territory.talent,
  icon_open_tactics: plan,
  icon_open_defence: campaigns.btn_copy_swjg,
  icon_open_general: rise,
  icon_open_maneuver: campaigns.btn_copy_practicing,
  icon_open_famous: campaigns.btn_copy_mj,
  icon_open_alien: campaigns.btn_copy_crusade,
};
