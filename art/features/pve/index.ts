/** The art of the campaign and its side modes. */

import { type Picture, painting } from "../../Picture";
import { byName, type PictureRule } from "../../PictureRule";
import type { FeatureArt } from "..";
import { adventureFrames } from "./adventure";
import { makeCart } from "./cart";
import { drawChapterLand, LAND_FOOT, LAND_TOP } from "./chapters";
import { crusadeFrames } from "./crusade";
import { invasionFrames } from "./invasion";
import { mineFrames } from "./mine";
import { jadeSheet, plainSheet } from "./plates";
import { roadFrames } from "./road";
import { maneuverFrames, trialFrames } from "./trials";

/** These frames, anywhere below a folder of "ui". */
const below = (folder: string, frames: Record<string, Picture>) => byName(frames, `ui/${folder}/(?:.+/)?`);

/**
 * The lands need a pattern of their own because the number in the name chooses the season; the
 * other rules look up fixed names. The choice of trial or copy stands in a group, so that the bar
 * does not split the whole pattern.
 */
export const pictures: PictureRule[] = [
  {
    match: /ui\/pass\/land_(\d+)$/,
    // The first entry of the match is the whole text and is skipped. The captured digits are a
    // string, hence the conversion.
    draw: (_, [, chapter]) =>
      painting(750, LAND_FOOT - LAND_TOP, LAND_TOP, (pen) => drawChapterLand(pen, Number(chapter))),
  },
  below("pass", roadFrames),
  below("mine", mineFrames),
  below("adventure", adventureFrames),
  below("adventure_rank", { bg_adventure_01: plainSheet, bg_adventure_02: jadeSheet }),
  below("alien_invade", invasionFrames),
  below("yizhu", crusadeFrames),
  below("(?:trial|copy)", { ...trialFrames, ...maneuverFrames }),
];

/**
 * The builder is handed over uncalled, since it needs the skeleton's name.
 */
export const skeletons: FeatureArt["skeletons"] = [[/ui\/pass\/mache$/, makeCart]];
