/** Device keys. Those of the draw screens skip the animation with "1"; "0" or nothing plays it. */
export const LocalStorageConfig = {
  /** General recruiting results. */
  RECRUIT_SKIP_ANI: "recruit_skip_ani",
  /** The appraisal of treasures. */
  TREASURE_RECRUIT_SKIP_ANIMATION: "treasure_recruit_skip_animation",
  /** Treasure hunt. */
  TREA_HUNT_SKIP_ANIMATION: "trea_hunt_skip_animation",
  /** War simulation. */
  WAR_SIM_SKIP_ANIMATION: "war_sim_skip_animation",
  /** The horse activity's draw. */
  ACT_HORSE_ANIMATION: "act_horse_animation",
  /** The talent activity's draw. */
  ACT_TALENT_ANIMATION: "act_talent_animation",
  /** Double speed in fights: on, unless it holds "0". */
  BATTLE_SPEED_UP: "battle_speed_up",
  /** While it holds "1", fights of the chapter road deploy everybody by themselves. */
  UNITY_AUTO_DROP_SOLDIER: "unity_auto_drop_soldier",
} as const;
