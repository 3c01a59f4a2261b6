/** Full-screen backgrounds, and the pieces that move in front of them. */
import { type Picture, picture, placed } from "../Picture";
import type { PictureRule } from "../PictureRule";
import { type Drawing, glow } from "../pen";
import { drawFlag, drawGate, drawGatehouse } from "./buildings";
import { drawCourt } from "./court";
import { drawDesk } from "./desk";
import { drawPedestal } from "./glory";
import { drawCloud, height, width } from "./land";
import { drawLogin, loginPieces } from "./login";
import { drawPasture } from "./pasture";
import { cityWall, terrace } from "./terrace";

const backgrounds: Record<string, Drawing> = {
  home_bare: drawCourt,
  pasture: drawPasture,
  login: drawLogin,
};

const pieces: Record<string, Picture> = {
  cloud_1: placed(290, 66, 134, 62, (pen) => drawCloud(pen)),
  cloud_2: placed(176, 42, 94, 38, (pen) => pen.group({ scale: [-0.6, 0.6] }, () => drawCloud(pen, 1))),
  /** The poles' feet stand in the corner from which the cloth flies away. */
  flag_red: placed(80, 166, 10, 162, (pen) => drawFlag(pen, "漢")),
  flag_red_left: placed(80, 166, 70, 162, (pen) => drawFlag(pen, "漢", undefined, true)),
  gate: placed(520, 272, 260, 270, (pen) => drawGate(pen)),
  gatehouse: placed(304, 272, 152, 270, (pen) => drawGatehouse(pen)),
  city_wall: cityWall,
  glow: placed(480, 480, 240, 240, (pen) =>
    pen.circle(0, 0, 240, glow(["#FFD08A", 0, 0.5], ["#FFB45A", 0.45, 0.18], ["#FFB45A", 1, 0])),
  ),
  /** The middle of its top is the middle of the picture. */
  pedestal: placed(544, 224, 272, 112, (pen) => drawPedestal(pen, 7)),
  terrace,
  ...loginPieces,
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
