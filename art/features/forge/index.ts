/** The forge's dialogs, the armoury, and the terrace of the talents with their stars. */
import type { PictureRule } from "../../PictureRule";
import { fittings } from "./fittings";
import { halls } from "./halls";
import { night } from "./night";
import { sphere } from "./sphere";
import { lozenge, socket, starFrame, talentSign } from "./stars";

/**
 * Joins the named pictures of four modules into one table and maps image paths to drawings by
 * pattern.
 */
const named = { ...halls, ...night, ...sphere, ...fittings };

/**
 * A path such as mark/frame_talent_5 fits the general frame pattern too, so the mark rule stands
 * before it. A mark without a number gets quality 0, and an unknown forge name gets the light.
 */
export const pictures: PictureRule[] = [
  { match: /ui\/forge\/(\w+)$/, draw: (_, [, name]) => named[name!] ?? named.light! },
  { match: /mark\/(?:frame_talent_(\d+)|\w+)$/, draw: (_, [, quality = "0"]) => lozenge(Number(quality)) },
  { match: /frame_talent_(\d+)$/, draw: (_, [, quality]) => starFrame(Number(quality)) },
  { match: /btn_talent_point\d+$/, draw: () => socket },
  { match: /icon_talent_skill(\d+)$/, draw: (_, [, number]) => talentSign(Number(number)) },
];
