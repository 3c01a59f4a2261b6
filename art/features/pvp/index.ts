/** Podium, arena and siege. */
import type { PictureRule } from "../../PictureRule";
import { arena, championsStandard, levelTag, standards } from "./arena";
import { heavens, rays, step } from "./podium";
import { siege } from "./siege";

export const pictures: PictureRule[] = [
  { match: /rank\/heavens$/, draw: () => heavens },
  { match: /rank\/rays$/, draw: () => rays },
  { match: /rank\/step_(\d)$/, draw: (_, [, place]) => step(Number(place)) },
  { match: /match\/arena$/, draw: () => arena },
  { match: /match\/bg_fuben_rank01$/, draw: () => standards.rival },
  { match: /match\/bg_fuben_rank02$/, draw: () => standards.own },
  { match: /match\/g_qxzb_rank0(\d)$/, draw: (_, [, place]) => championsStandard(Number(place)) },
  { match: /match\/level_tag$/, draw: () => levelTag },
  { match: /capture\/siege$/, draw: () => siege },
];
