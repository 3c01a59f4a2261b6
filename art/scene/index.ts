/** Full-screen backgrounds, and the pieces that move in front of them. */
import { type Picture, picture } from "../Picture";
import type { PictureRule } from "../PictureRule";
import { glow, type Pen } from "../pen";
import { drawFlag, drawGate } from "./buildings";
import { drawDrum } from "./drum";
import { drawPedestal } from "./glory";
import { drawDesk, drawHall } from "./indoors";
import { drawCloud, height, width } from "./land";
import { drawLogin } from "./login";
import { drawCamp, drawCity, drawHome, drawPasture, drawRiver } from "./outdoors";
import { drawRider } from "./rider";
import { terrace } from "./terrace";

const backgrounds: Record<string, (pen: Pen) => void> = {
  home: (pen) => drawHome(pen),
  /** Without the flags and the clouds in the sky, for a screen that moves its own. */
  home_bare: (pen) => drawHome(pen, false),
  pasture: drawPasture,
  camp: drawCamp,
  river: drawRiver,
  city: drawCity,
  hall: drawHall,
  desk: drawDesk,
  login: drawLogin,
};

/** A piece whose drawing has its origin at a point of the box. */
const piece = (wide: number, high: number, x: number, y: number, draw: (pen: Pen) => void): Picture =>
  picture(wide, high, (pen) => pen.group({ x, y }, () => draw(pen)));

const pieces: Record<string, Picture> = {
  cloud_1: piece(290, 66, 134, 62, (pen) => drawCloud(pen)),
  cloud_2: piece(176, 42, 94, 38, (pen) => pen.group({ scale: [-0.6, 0.6] }, () => drawCloud(pen, 1))),
  /** The poles' feet stand in the corner from which the cloth flies away. */
  flag_red: piece(80, 166, 10, 162, (pen) => drawFlag(pen, "漢")),
  flag_red_left: piece(80, 166, 70, 162, (pen) => drawFlag(pen, "漢", undefined, true)),
  flag_blue: piece(80, 166, 10, 162, (pen) => drawFlag(pen, "魏", ["#5B86B8", "#1F3A60"])),
  drum: piece(350, 320, 175, 134, drawDrum),
  gate: piece(520, 272, 260, 270, (pen) => drawGate(pen)),
  glow: piece(480, 480, 240, 240, (pen) =>
    pen.circle(0, 0, 240, glow(["#FFD08A", 0, 0.5], ["#FFB45A", 0.45, 0.18], ["#FFB45A", 1, 0])),
  ),
  /** The middle of its top is the middle of the picture. */
  pedestal: piece(544, 224, 272, 112, (pen) => drawPedestal(pen, 7)),
  terrace,
  rider: piece(480, 510, 10, 156, (pen) => drawRider(pen, "zhaoyun", "zhaoyeyushizi")),
};

export const pictures: PictureRule[] = [
  {
    match: /(?:^|\/)ui\/background\/(.+)$/,
    draw: (_, [, name]) => picture(width, height, backgrounds[name!] ?? drawDesk),
  },
  {
    match: /(?:^|\/)ui\/scene\/(.+)$/,
    draw: (_, [, name]) => pieces[name!] ?? pieces.glow!,
  },
];
