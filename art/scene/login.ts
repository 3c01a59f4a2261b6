/** The first picture that a player sees: a lone rider before the rising sun, and the host that waits below him. */

import { drawHorse } from "../horse";
import { horseOf } from "../horse/coats";
import { placed } from "../Picture";
import { between, down, type Pen, random } from "../pen";
import { drawFlag, drawFlagpole } from "./buildings";
import { drawClouds, drawMist, drawRidge, drawSun, height, width } from "./land";
import { drawGlow } from "./light";
import { riderInParts } from "./rider";

/** Size of horse and rider. */
const RIDER = 0.88;

/** The upper third stays calm: there the game's name stands. */
export function drawLogin(pen: Pen): void {
  const sky = between(
    0,
    0,
    0,
    940,
    "#0B1920",
    ["#16343F", 0.3],
    ["#35656C", 0.54],
    ["#A9A78B", 0.78],
    "#F7D9A0",
  );
  pen.rectangle(0, 0, width, height, sky);
  drawSun(pen, 396, 690, 176, 380);
  drawRidge(pen, {
    seed: 4,
    y: 880,
    colour: "#5D8C90",
    opacity: 0.9,
    light: 0.2,
    peaks: [
      [30, 300, 90],
      [120, 190, 64],
      [214, 120, 70],
      [600, 150, 70],
      [690, 330, 96],
    ],
  });
  drawClouds(pen, [
    [90, 600, 0.75],
    [668, 540, 0.62, -1],
  ]);
  drawRidge(pen, {
    seed: 6,
    y: 920,
    colour: "#376872",
    light: 0.25,
    peaks: [
      [-20, 330, 100],
      [86, 180, 70],
      [180, 96, 70],
      [560, 90, 80],
      [664, 190, 70],
      [766, 340, 100],
    ],
  });
  drawMist(pen, 896, 0.6);
  drawHost(pen, 940, 0.5, "#2C525B", 60);
  drawMist(pen, 960, 0.4);
  drawHost(pen, 1010, 0.8, "#1C3841", 34);
  pen.group({ y: 60 }, () => drawCliff(pen));
  pen.group({ x: 204, y: 633, scale: RIDER }, () => drawHorse(pen, horseOf("zhaoyeyushizi")));
  drawFront(pen);
}

/** A host from afar: spears, banners and helmets in one tone. */
function drawHost(pen: Pen, y: number, scale: number, colour: string, count: number): void {
  const chance = random(count);
  const ground = between(0, y, 0, y + 260, colour, "#12262D");
  for (let index = 0; index < count; index++) {
    const [x, rises] = [(index * width) / count + chance() * 12, (52 + chance() * 26) * scale];
    pen.line(`M${x},${y + 10} L${x + 3},${y - rises}`, { stroke: colour, width: 3 * scale });
    pen.path(`M${x + 3},${y - rises - 16 * scale} l5,14 -5,5 -5,-5Z`, colour);
    pen.ellipse(x + 8 * scale, y - 6 * scale, 10 * scale, 13 * scale, colour);
    if (index % 7 === 3) {
      const top = y - 128 * scale;
      pen.line(`M${x},${y} V${top}`, { stroke: colour, width: 4 * scale });
      pen.path(
        `M${x},${top} h${46 * scale} l${-10 * scale},${20 * scale} l${10 * scale},${22 * scale} h${-46 * scale}Z`,
        "#8E3A2C",
        { opacity: 0.55 + scale * 0.4 },
      );
    }
  }
  pen.rectangle(0, y, width, height - y, ground);
}

/** The rock that the rider has climbed. */
function drawCliff(pen: Pen): void {
  const rock =
    "M150,1010 C176,960 168,930 196,906 C214,884 250,880 280,878 L600,872 C650,874 690,892 750,884 V1700 H0 V1180 C60,1120 120,1080 150,1010Z";
  pen.path(rock, between(0, 870, 0, 1250, "#5A6A5E", ["#2F474A", 0.25], ["#172A30", 0.7], "#0E1C22"), {
    width: 5,
  });
  pen.line("M206,908 C240,890 280,888 330,886 L598,880 C650,882 690,900 746,892", {
    stroke: "#F3D9A2",
    opacity: 0.8,
    width: 4,
  });
  pen.line(
    "M236,930 L222,1000 L246,1060 M330,916 L318,980 L340,1030 L322,1100 M470,910 L486,990 L466,1050 M610,910 L600,960 L622,1040 M186,1010 L160,1080 L176,1130 M690,920 L704,1000",
    { stroke: "#0E1C22", opacity: 0.55, width: 5 },
  );
  pen.path("M236,930 L280,900 L330,916 L318,980Z M470,910 L560,898 L610,910 L600,960 L486,990Z", "#FFE7BC", {
    opacity: 0.07,
  });
}

/** The poles of two flags, and a host from behind that marches down to the lower edge, against its fires. */
function drawFront(pen: Pen): void {
  pen.group({ x: 70, y: 1230, scale: 1.9 }, () => drawFlagpole(pen, 300));
  pen.group({ x: 690, y: 1190, scale: 1.5 }, () => drawFlagpole(pen, 400));
  pen.rectangle(
    0,
    1060,
    width,
    height - 1060,
    down(["#0C1418", 0, 0], ["#0C1418", 0.35, 0.62], ["#0C1418", 1, 0.92]),
  );
  drawGlow(pen, width / 2, 1340, 560, "#E8934A", 0.42, 150);
  for (const [y, scale, colour] of RANKS) drawRank(pen, y, scale, colour);
}

/** Ranks of the host, each nearer than the one before: their height in the picture, size and tone. */
const RANKS: [y: number, scale: number, colour: string][] = [
  [1352, 1.1, "#1D3037"],
  [1400, 1.35, "#17282E"],
  [1462, 1.7, "#122026"],
  [1540, 2.1, "#0E1A1F"],
  [1636, 2.6, "#0B1519"],
];

/** Spears, helmets and shoulders from behind, with the light of the fires on them. */
function drawRank(pen: Pen, y: number, scale: number, colour: string): void {
  const chance = random(Math.round(y));
  const step = 44 * scale;
  for (let x = (chance() - 1) * step; x < width + step; x += step) {
    const [middle, top] = [x + chance() * 6 * scale, y + chance() * 5 * scale];
    pen.group({ x: middle, y: top, scale }, () => {
      pen.line("M17,30 V-46", { stroke: colour, width: 3.4 });
      pen.path("M17,-62 l5,13 -5,6 -5,-6Z", colour);
      pen.path("M-23,60 C-24,24 -14,15 0,15 C14,15 24,24 23,60Z", colour);
      pen.path("M-11,17 C-14,-10 -6,-15 0,-15 C6,-15 14,-10 11,17Z M-2,-13 L0,-25 L2,-13Z", colour);
      pen.line("M-10,2 C-10,-9 -5,-13 0,-13 C5,-13 10,-9 10,2 M-21,34 C-20,23 -13,18 -8,17", {
        stroke: "#E8A45A",
        opacity: 0.34,
        width: 1.6,
      });
    });
  }
  pen.rectangle(0, y + 50 * scale, width, height - y, colour);
}

const { cloak, rider } = riderInParts("zhaoyun");
const inSize = (scale: number, draw: (pen: Pen) => void) => (pen: Pen) => pen.put(0, 0, scale, draw);

/** What the wind moves in front of this picture, and the rider before his cloak. */
export const loginPieces = {
  cloak: placed(240, 184, 60, 190, inSize(RIDER, cloak)),
  rider: placed(310, 400, 190, 320, inSize(RIDER, rider)),
  banner_han: placed(
    150,
    196,
    14,
    316,
    inSize(1.9, (pen) => drawFlag(pen, "漢", undefined, false, -72)),
  ),
  banner_zhao: placed(
    120,
    156,
    108,
    250,
    inSize(1.5, (pen) => drawFlag(pen, "趙", ["#5B86B8", "#1F3A60"], true, -72)),
  ),
};
