/** The barbarians: the chiefs of the invasion before their burning sky, and the horde of the crusade on its steppe. */

import { centred, type Picture, painting, placed } from "../../Picture";
import { between, colours, type Drawing, down, type Pen, radial, random, times } from "../../pen";
import { type Chief, drawChief, drawChiefBody, drawChiefHead, southernChief } from "../../people/chief";
import {
  drawBrazier,
  drawFlame,
  drawGlow,
  drawMotes,
  drawPavilion,
  drawPeak,
  drawRays,
  drawRidge,
  drawStakes,
  drawTuft,
  drawWarFlag,
} from "../../scene/shapes";
import { strike } from "../../thing/strike";
import { plate, redPlate } from "./plates";

/** Blood-red, with green eyes. */
const hellKing: Chief = {
  skin: ["#F08A6A", "#C23F2A", "#6E1612"],
  hair: ["#E8E0D0", "#8C8478"],
  paint: "#1F8A6A",
  feathers: ["#4A4450", "#14101A"],
  pelt: ["#C8D0D6", "#7A868E", "#3A444C"],
};

/** Scaled like the snakes that he eats. */
const giant: Chief = {
  skin: ["#B8C49A", "#74885E", "#34482E"],
  hair: ["#7A3420", "#34120C"],
  paint: "#F2EBBD",
  feathers: ["#F0BE52", "#8A4A14"],
  pelt: ["#C9A060", "#8A6230", "#4A3014"],
};

const raider: Chief = {
  ...southernChief,
  paint: "#2B579B",
  feathers: ["#E8E0D0", "#6A625A"],
  pelt: hellKing.pelt,
};

/** A chief from the feathers to the belt, with what only he has on his face. */
const boss = (chief: Chief, face?: Drawing) =>
  placed(680, 780, 340, 276, (pen) => {
    drawChief(pen, chief);
    if (face) pen.put(0, 6, 1, face, -5);
  });

const drawTusks: Drawing = (pen) =>
  pen.mirrored(0, () =>
    pen.ink("M-40,106 C-62,90 -70,56 -58,26 C-52,58 -40,76 -22,104Z", down("#FFFBEA", "#C8B080"), 4),
  );

function drawScales(pen: Pen): void {
  pen.mirrored(0, () => {
    for (const [x, y] of [
      [-72, 14],
      [-56, 22],
      [-70, 30],
      [-40, 26],
    ])
      pen.ink(`M${x - 8},${y} q8,18 16,0Z`, "#4F7A5A", 2);
  });
  pen.ink("M-16,34 a16,16 0 1 0 32,0 h-7 a9,9 0 1 1 -18,0Z", colours.gold4, 2.5);
}

/** A swollen sun, peaks and the spears of the horde. */
function drawBurningSky(pen: Pen): void {
  pen.rectangle(0, 0, 678, 766, down("#1E0A14", ["#6A1418", 0.3], ["#D9481F", 0.62], "#FFB04A"));
  drawRays(pen, 340, 282, 560, "#FF9A4A", 0.5);
  drawGlow(pen, 340, 282, 370, "#FFB04A", 0.8);
  pen.circle(340, 272, 222, down("#FFE9A0", "#FF8A3A"));
  for (const [x, scale] of [
    [24, 2.4],
    [134, 1.6],
    [654, 2.2],
  ])
    pen.put(x, 662, scale, () => drawPeak(pen, ["#3A0C14", "#7A1C16"]));
  for (const i of times(24))
    pen.put(
      i * 30 - 6,
      742,
      1,
      () => pen.path(`M-3,0 V${-190 - (i % 4) * 30} h-6 l9,-32 l9,32 h-6 V0Z`, "#24080C"),
      ((i * 7) % 5) * 4 - 8,
    );
  drawMotes(pen, 11, 90, [0, 20, 678, 700], "#FFD27A", 3.2);
}

/** Flames and a dark palisade in front of the chief. */
function drawFires(pen: Pen): void {
  drawGlow(pen, 339, 240, 420, "#FF5A1F", 0.6, 230);
  for (const [x, scale] of [
    [20, 2.3],
    [92, -1.5],
    [186, 1.15],
    [484, -1.1],
    [592, 1.5],
    [664, -2.4],
  ])
    pen.put(x, 210, scale, drawFlame);
  for (const i of times(19)) {
    const high = 30 + (i - 9) ** 2 * 0.8 + (i % 2) * 14;
    pen.group({ x: i * 38 - 3, y: 246, rotate: (i - 9) * 1.6 }, () => {
      pen.path(`M-17,0 V${-high} L0,${-high - 32} L17,${-high} V0Z`, down("#3A1614", "#120A0C"));
      pen.stroke(`M-17,${-high} L0,${-high - 32}`, "#FF9A4A", 2.5, 0.7);
    });
  }
}

/** A hanging plate that grows downwards. */
const namePlate = placed(
  76,
  150,
  38,
  0,
  (pen) => {
    const outline = (i: number) =>
      `M${i - 37},${i} H${37 - i} V${124 - i * 0.4} L0,${150 - i * 1.2} L${i - 37},${124 - i * 0.4}Z`;
    pen.path(outline(0), colours.line);
    pen.path(outline(3), colours.gold4);
    pen.path(outline(7), "#24181C");
    strike(pen, "tiger-head", 0, 40, 44, "red");
  },
  { insets: [0, 72, 0, 40] },
);

/** The painting of the steppe begins so far above a screen of the design's height. */
const STEPPE_TOP = -340;

/** The horde's camp under an evening sky, and the ground before it. */
function drawSteppe(pen: Pen): void {
  const chance = random(5);
  pen.rectangle(
    0,
    STEPPE_TOP,
    750,
    760,
    down("#1A1430", ["#5A2A48", 0.5], ["#E0703F", 0.76], ["#FFC878", 0.86]),
  );
  drawRays(pen, 375, 290, 460, "#FFC878", 0.4);
  pen.circle(375, 280, 110, down("#FFE9A0", "#FF8A3A"));
  drawRidge(pen, {
    seed: 8,
    y: 330,
    peaks: [
      [60, 130, 130],
      [220, 70, 110],
      [560, 80, 120],
      [710, 140, 120],
    ],
    colour: "#5A2E44",
    foot: 1,
  });
  pen.path(
    "M0,326 Q375,296 750,326 V1220 H0Z",
    between(0, 300, 0, 1220, "#C8925A", ["#96693F", 0.3], ["#5E5238", 0.7], "#33402E"),
  );
  for (const [x, y, scale] of [
    [46, 350, 0.9],
    [704, 350, 0.9],
    [120, 336, 0.66],
    [632, 336, 0.66],
    [375, 330, 0.7],
  ])
    pen.put(x, y, scale, () => drawPavilion(pen, "darkWood"));
  for (const side of [-1, 1]) {
    pen.put(375 + side * 344, 470, -side * 0.9, drawWarFlag);
    pen.put(375 + side * 280, 462, 0.7, drawBrazier);
  }
  for (const _ of times(70))
    pen.put(chance() * 750, 380 + chance() * 820, 0.8 + chance() * 0.6, () => drawTuft(pen, "#3A3020"));
  for (const x of [130, 620]) pen.put(x, 986, 1, () => drawStakes(pen, 21, 30, "darkWood"));
}

/** A bust in a round frame. */
const enemy = (chief: Chief, rim: string[]) =>
  centred(150, 150, (pen) => {
    pen.circle(0, 10, 62, down(...rim), { width: 4 });
    pen.circle(0, 10, 55, radial(0.5, 0.3, 0.8, "#D9553B", "#3A0E0C"), { width: 2 });
    pen.within("M-75,-75 H75 V10 H55 A55,55 0 0 1 -55,10 H-75Z", () =>
      pen.put(0, 6, 0.3, () => {
        pen.within("M-183,13 A183,183 0 0 0 183,13Z", () => drawChiefBody(pen, chief));
        drawChiefHead(pen, chief);
      }),
    );
  });

/** White words for a tab, which tints them. */
const tabWords = (words: string) =>
  centred(150, 46, (pen) => pen.text(words, 0, 0, { size: 30, weight: 700, align: "center" }));

export const invasionFrames: Record<string, Picture> = {
  body_shamoke: boss(hellKing, drawTusks),
  body_wutugu: boss(giant, drawScales),
  body_menghuo: boss(southernChief),
  sky: painting(678, 766, 0, drawBurningSky),
  fires: painting(678, 240, 0, drawFires),
  name_plate: namePlate,
};

export const crusadeFrames: Record<string, Picture> = {
  steppe: painting(750, 1220 - STEPPE_TOP, STEPPE_TOP, drawSteppe),
  img_crusade_boss01: enemy(hellKing, [colours.gold2, colours.bronze5]),
  img_crusade_boss02: enemy(raider, ["#C4D2D6", "#55666F"]),
  img_crusade_ed01: redPlate,
  img_crusade_ed02: plate("#4480C9", "#1C3765"),
  img_crusade_paging01: tabWords("军团排行"),
  img_crusade_paging02: tabWords("个人排行"),
  img_crusade_paging03: tabWords("军团奖励"),
  img_crusade_paging04: tabWords("个人奖励"),
  under_attack: centred(80, 80, (pen) => strike(pen, "crossed-swords", 0, 0, 66, "iron")),
};
