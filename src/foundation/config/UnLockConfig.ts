/** Ids of all that opens only later in the game, in the order in which it is announced. */
export const UnLockConfig = {
  /** Recruiting. */
  DJ: "DJ",
  /** Mail. */
  YJ: "YJ",
  ZXRW: "ZXRW",
  TJ: "TJ",
  /** Forge level. */
  DZT: "DZT",
  /** Chat. */
  LT: "LT",
  /** Chapter road. */
  YTTX: "YTTX",
  /** Shops and top-up. */
  SD: "SD",
  /** Value-gift hub. */
  HD: "HD",
  /** Check-in. */
  CHECKIN: "CHECKIN",
  /** Automatic forging. */
  WT: "WT",
  /** Hub of the side modes. */
  ZZ: "ZZ",
  /** Sieges. */
  GCLD: "GCLD",
  /** Daily missions. */
  RCRW: "RCRW",
  /** Weekly missions. */
  ZCRW: "ZCRW",
  /** Idle income of the chapter road. */
  GJ: "GJ",
  /** Mine. */
  KQ: "KQ",
  /** Buildings and soldiers. */
  JS: "JS",
  /** Defence layout. */
  CF: "CF",
  /** Matched fights. */
  QXZB: "QXZB",
  /** Friends. */
  HY: "HY",
  /** Legion. */
  LEGION: "LEGION",
  /** Rank boards. */
  RANK: "RANK",
  /** Seals. */
  JY: "JY",
  /** Horses. */
  HORSE: "HORSE",
  /** Treasures. */
  BW: "BW",
  /** Trial of tactics. */
  BFSL: "BFSL",
  /** Frames of generals. */
  ZS: "ZS",
  /** Talents. */
  TALENT: "TALENT",
  /** Tactics. */
  ZF: "ZF",
  /** Lifetime card. */
  YKZSK: "YKZSK",
  YQ: "YQ",
  /** Newbie gift. */
  XRLB: "XRLB",
  /** Pushed offers. */
  XSTSLB: "XSTSLB",
  /** Start-up target. */
  ZHZS: "ZHZS",
  /** Value gifts. */
  CZLB: "CZLB",
  /** Month card. */
  YK: "YK",
  /** Growth fund by player level. */
  JSCZLB: "JSCZLB",
  /** Growth fund by forge level. */
  DJTCZLB: "DJTCZLB",
  /** Growth fund by siege score. */
  ZGTSLB: "ZGTSLB",
  CZ: "CZ",
  ZY: "ZY",
  /** Guy hunt. */
  MSXF: "MSXF",
  /** Treasure hunt. */
  LYTB: "LYTB",
  /** War simulation. */
  SPYW: "SPYW",
  /** Million forge. */
  BLCB: "BLCB",
  /** Defence pavilion. */
  SWJG: "SWJG",
  /** Crusade. */
  YZ: "YZ",
  /** Stars of generals. */
  WJ: "WJ",
  TFYB: "TFYB",
  /** Seal activity. */
  FJGS: "FJGS",
  /** Horse draw. */
  BLXM: "BLXM",
  /** Cumulative charge. */
  LC: "LC",
  /** Legion battle. */
  JTJS: "JTJS",
  /** Growth fund by chapter. */
  ZXCZLB: "ZXCZLB",
  /** Daily gifts. */
  MRJL: "MRJL",
  /** Gift feedback. */
  CZHKLB: "CZHKLB",
  SBJL: "SBJL",
  SBXL: "SBXL",
  SB: "SB",
  /** Token activity. */
  SGL: "SGL",
  /** Maneuver. */
  YW: "YW",
  /** Trial of famous generals. */
  MJSL: "MJSL",
  /** Alien invasion. */
  MZRQ: "MZRQ",
  /** Adventure ranking. */
  MXCB: "MXCB",
  /** Culture menu of the home screen. */
  LD: "LD",
  /** Play menu of the home screen. */
  LL: "LL",
  /** Newbie discount. */
  XSLY: "XSLY",
  /** Target activity. */
  DB: "DB",
  /** Legion brawl. */
  LEGION_BRAWL: "LEGION_BRAWL",
  /** Talent draw. */
  CQHD: "CQHD",
  YL: "YL",
} as const;
