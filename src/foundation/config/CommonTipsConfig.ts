/** Kinds of the marks that the server keeps for a player: something new, or not yet seen. */
export const CommonTipsConfig = {
  /** A flag of the collection atlas. */
  TIP_ATLAS: "card",
  /** New plunder defence reports. */
  PVP_DEF_REPORT: "pvpDefReport",
  /** New matched-PvP defence reports. */
  MATCH_DEF_REPORT: "matchDefReport",
  /** New mine log entries. */
  MINE_LOG: "mineLog",
  /** The legion notice changed. */
  LEGION_INTRO_CHANGE: "legionIntroChange",
  /** Friend gifts to collect. */
  FRIEND_REWARD: "friendReward",
  /** Friend applications waiting. */
  FRIEND_APPLY: "friendApply",
  /** The newbie gift changed. */
  GIFT_NEWBIE: "giftNewbie",
  /** The month card is running out. */
  MONTH_CARD: "yuekaExpire",
  /** The newbie gift not yet seen. */
  NEW_RED: "giftNewbieRead",
  /** The month card page not yet seen. */
  MONTH_RED: "yuekaRead",
  /** The lifetime card not yet seen. */
  FOREVER_RED: "zhongshenkaRead",
  /** The growth gift by player level not yet seen. */
  JS_RED: "giftGrowUserGradeRead",
  /** The growth gift by forge-table level not yet seen. */
  DJT_RED: "giftGrowMboxGradeRead",
  /** The growth gift by PvP score not yet seen. */
  ZG_RED: "giftGrowPvpScoreRead",
  /** The growth gift by chapter progress not yet seen. */
  ZX_RED: "giftGrowPveLevelRead",
  /** The feedback gift not yet seen. */
  FLJJ_RED: "giftFeedbackRead",
  /** The recommended gift not yet seen. */
  REC_RED: "giftRcmdRead",
  /** Legion boss rewards to collect. */
  LEGION_BOSS: "legionBossReward",
  /** The crusade newly open. */
  FA_OPEN: "faOpen",
  /** A soldier kind whose unlock condition is met. */
  SOLDIER_UNLOCK: "soldierUnlock",
  /** A new defence pavilion chapter. */
  DEFENCE_PAVILION: "dwChapterOpenNew",
  /** New maneuver reports. */
  MANEUVER_REPORT: "maneuverReport",
} as const;
