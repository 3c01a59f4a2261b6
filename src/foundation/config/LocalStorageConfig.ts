/** Device keys of "skip the animation" on the draw screens: "1" skips, "0" or nothing plays it. */
export const LocalStorageConfig = {
  /** General recruiting results. */
  RECRUIT_SKIP_ANI: "recruit_skip_ani",
  /** Treasure hunt. */
  TREA_HUNT_SKIP_ANIMATION: "trea_hunt_skip_animation",
  /** War simulation. */
  WAR_SIM_SKIP_ANIMATION: "war_sim_skip_animation",
  /** The horse activity's draw. */
  ACT_HORSE_ANIMATION: "act_horse_animation",
  /** The talent activity's draw. */
  ACT_TALENT_ANIMATION: "act_talent_animation",
} as const;
