/** The weekly activities: keys of `info_weekly_act`. */
export enum ACT_Id {
  GUY_HUNT = 1,
  TREA_HUNT = 2,
  WAR_SIMULATE = 3,
  MILLION_FORGE = 4,
}
