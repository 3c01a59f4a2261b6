/** Podium, arena and siege. */
import { byName, type PictureRule } from "../../PictureRule";
import { arena, championsStandard, levelTag, standards } from "./arena";
import { heavens, rays, step } from "./podium";
import { siege } from "./siege";

/**
 * The digit that the pattern captures is the place. One above 3 still gets a picture: step falls
 * back to bronze, championsStandard to gold.
 */
export const pictures: PictureRule[] = [
  byName({
    heavens,
    rays,
    arena,
    bg_fuben_rank01: standards.rival,
    bg_fuben_rank02: standards.own,
    level_tag: levelTag,
    siege,
  }),
  { match: /rank\/step_(\d)$/, draw: (_, [, place]) => step(Number(place)) },

  { match: /match\/g_qxzb_rank0(\d)$/, draw: (_, [, place]) => championsStandard(Number(place)) },
];
