/** Names of the music and sounds that several features share. */
export const AudioConfig = {
  /** Home screen music (looped). */
  MAIN_BGM: "bgm10001",
  /** Battle music (looped). */
  BATTLE_BGM: "bgm10002",
  /** Every button and tab click. */
  BTN_NORMAL_CLICK: "yx9001",
  BOX_QUA: "yx9061",
  /** Forge box opened. */
  BOX_OPEN: "yx9006",
  /** Equipping and upgrading (forge compare, talents, tactics, treasure results). */
  BTN_EQUIP: "yx9004",
  /** Forge item sold. */
  SELL_ITEM: "yx9018",
  /** Player or forge level up. */
  OBJ_LEVEL_UP: "yx9057",
  /** Rewards received. */
  GET_ITEM_AWARD: "yx9016",
  /** Result screen, won (music, not looped). */
  BATTLE_VICTORY: "bgm10005",
  /** Result screen, lost (music, not looped). */
  BATTLE_FAIL: "bgm10006",
  /** All soldiers deployed. */
  BATTLE_DROP_ALL: "yy2060",
  /** Total victory, best treasure result. */
  BATTLE_FULL_VICTORY: "yx9034",
  TREASURE_UP: "yx1035",
  /** Forge draw. */
  DRAW_CARD: "yx9068",
  DRAW_RESULT: "yx9007",
  /** Talent draw. */
  TALENT_ACT: "yx9058",
  /** Talent sold. */
  TALENT_SELL: "yx1022",
  /** Tactic draw. */
  ZHANFA_DRAW: "yx9070",
  /** Recruit again. */
  DRAW_CLICK: "yx9043",
  /** Recruit result quality. */
  DRAW_QUA: "yx1041",
  /** Recruit card falls. */
  DRAW_DOWN: "yx9043_down",
  /** Recruit card turns. */
  DRAW_TURN: "yx9043_turn",
  /** Guy-hunt and talent-event roll step. */
  XF_CHOOSE: "yx5015",
  /** Guy-hunt result. */
  XF_SHOW: "yx9006",
  /** Treasure hunt. */
  LYXB: "yx1019",
  /** War simulation. */
  SPYL: "yx5003",
  /** General star-up. */
  GENERAL_STAR: "yx9079",
  GENERAL_STEP: "yx1070",
  DZ_QUA: "yx9068-end",
} as const;
