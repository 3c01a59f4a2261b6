/** How a skill is staged: the values of `effectType` in `info_skill`. "ZD" is a projectile, "LX" a line. */
export enum SkillEffectType {
  SELF_ONCE = 1,
  SELF_LOOP,
  TARGET_ONCE,
  TARGET_LOOP,
  SCENE_ONCE,
  SCENE_LOOP,
  SELF_INTERVEL_ATK,
  TARGET_INTERVAL_HIT,
  ZD_SINGLE_ONCE_SHOOT,
  ZD_SINGLE_INTERVAL_SHOOT,
  ZD_MULTI_TOGETHER_SHOOT,
  ZD_SCENE_ONCE_SHOOT,
  ZD_SCENE_INTERVAL_SHOOT,
  LX_ONCE,
  LX_LOOP,
}

/** Row of `info_skill`, as far as it is seen in a fight. */
export interface BattleSkillRow {
  /** Seconds of charging before the hit. */
  singSecs?: number;
  performEffect?: string;
  performAction?: number;
  hitAction?: number;
  hitSound?: string;
  skillEffect?: string;
  hurtEffect?: string;
  effectType?: SkillEffectType;
  /** Number of ticks, and sixtieths of a second between them. */
  effectParams?: { times: number; interval: number };
  /** Tiles a second. */
  flySpeed?: number;
}
