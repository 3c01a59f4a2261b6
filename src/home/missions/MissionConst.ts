/** Kinds of missions, the column `type` of `info_mission`. */
export enum Mission_Type {
  /** The main line, one after the other. */
  MAIN_TASK = 1,
  DAILY_TASK = 2,
  WEEK_TASK = 3,
  /** Tasks of the opening event. */
  ZHZS_TASK = 4,
  /** Force to be reached in the opening event. */
  ZHZS_FORCE_TASK = 5,
  /** What a player does against the legion's boss. */
  LEGION_BOSS = 6,
  LEGION_TASK = 7,
  GUY_HUNT_TASK = 8,
  MILLION_FORGE_TASK = 9,
  TREA_HUNT_TASK = 10,
  WAR_SIMULATE_TASK = 11,
  GUY_HUNT_ACTIVE_TASK = 12,
  TREA_HUNT_ACTIVE_TASK = 13,
  WAR_SIMULATE_ACTIVE_TASK = 14,
  FENGJIN_TASK = 15,
  ACT_TALENT_TASK = 16,
  ACT_HORSE_TASK = 17,
  ACT_TKT_TASK = 18,
  /** What the next rank as a lord asks for. */
  ZHUGONG_TASK = 19,
}

/** How a mission's progress is held against its goal. */
export enum MISSION_PROGRESS_TYPE {
  /** At least the goal. */
  GREATER_THEN = 1,
  /** At most the goal: a place in a ranking. */
  LESS_THEN = 2,
}

/** States of a mission. */
export const MissionConst = {
  STATE_NULL: 1,
  STATE_PROGRESS: 2,
  /** The reward has been taken. */
  STATE_COMPLETED: 4,
} as const;
