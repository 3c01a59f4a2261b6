import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";

/** Row of `info_pve_trial_level`. */
export interface TrialLevelRow {
  /** The enemy's force. */
  force: number;
  /** What the first victory brings. */
  reward: Rewards;
}

/** Levels in a chapter of the trial of tactics. */
export const CHAPTER_LEVELS = 10;

/** A level's row of the design table, or nothing. */
export const trialLevel = (level: number) => tableRow<TrialLevelRow>(TableConfig.INFO_PVE_TRIAL_LEVEL, level);

/** A level's number in its chapter, from 1. */
export const placeInChapter = (level: number) => ((level - 1) % CHAPTER_LEVELS) + 1;

/** 选卒1-3 */
export function trialName(level: number): string {
  const chapter = Math.ceil(level / CHAPTER_LEVELS);
  const row = tableRow<{ name: string; cshow: number }>(TableConfig.INFO_PVE_TRIAL_CHAPTER, chapter);
  return `${row?.name ?? ""}${row?.cshow ?? chapter}-${placeInChapter(level)}`;
}
