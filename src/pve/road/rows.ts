import type { Rewards } from "@/foundation/text/MapTools";

/** Row of `info_pve_pass`: a stage of the chapter road. */
export interface StageRow {
  /** The chapter, and the stage's number in it from 1. */
  cid: number;
  lid: number;
  /** Stars that clear it. */
  pass_star: number;
  /** 101 and 102 for ordinary stages, 201 and 202 for the last one of a chapter. */
  type?: number;
  /** 1 on the first stage of a chapter. */
  trigger: number;
  /** The chapter's reward, on its last stage. */
  extraReward?: Rewards;
  /** Idle income a minute. */
  hook_rewards: Rewards;
  /** Stars → what they bring. */
  rewards: Record<string, Record<string, number>>;
  /** The enemy's line-up. */
  robot_id: number;
}

/** Row of `info_pve_chapter`. */
export interface ChapterRow {
  name: string;
  /** Its story in one line. */
  bg: string;
  /** Number of its stages. */
  levels: number;
  /** Idle income an hour, beside that of the stage. */
  extra_rewards_show: Record<string, number>;
}

/** Row 1 of `info_pve_misc`. */
export interface RoadRow {
  /** The first and the last stage of the road. */
  min_lv: number;
  max_lv: number;
  /** Quick purchases a day, and the hours of income that each gives. */
  max_buy_quick_hook: number;
  quick_gain_time: number;
  /** Price from the day's purchase number `bt` on. */
  quick_cost: { bt: number; cost: Rewards }[];
  /** From this stage on a won fight leads to the next one, after so many seconds. */
  next_show_lv: number;
  jump_next_time: number;
  /** Hours after which a beginner's idle income is full. */
  init_hook_time: number;
}

/** Row of `info_pve_adventure_reward`: what these places of the race bring. */
export interface RaceRewardRow {
  scope: [first: number, last: number];
  reward: Rewards;
}
