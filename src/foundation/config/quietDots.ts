import { RedDotConfig as Dot } from "./RedDotConfig";

/** Below these paths something could be improved, spent, tried or read: it can wait. */
const QUIET: readonly string[] = [
  Dot.GENERAL,
  Dot.CHAT,
  Dot.MAIN_LIST,
  Dot.COPY,
  Dot.MAIN_LIST_PLAY,
  Dot.LEGION_BATTLE_FIGHT,
  Dot.LEGION_BOSS_FIGHT,
  Dot.GAME_DESC,
  Dot.ACTIVITY_MOUTH_TIP,
  Dot.ACTIVITY_FOREVER_TIP,
  Dot.ACTIVITY_DEVELOP0_TIP,
  Dot.ACTIVITY_DEVELOP1_TIP,
  Dot.ACTIVITY_DEVELOP2_TIP,
  Dot.ACTIVITY_DEVELOP3_TIP,
  Dot.ACTIVITY_FLJJ_TIP,
  Dot.ACTIVITY_REC,
  Dot.BOX_LV,
  Dot.HORSE,
  Dot.RECRUIT,
  Dot.RES,
  Dot.GUY_HUNT_EXCHANGE,
  `${Dot.GUY_HUNT_HUNT}|Do`,
  Dot.TREA_HUNT_EXCHANGE,
  `${Dot.TREA_HUNT_HUNT}|Do`,
  Dot.WAR_SIM_EXCHANGE,
  `${Dot.WAR_SIM_HUNT}|Do`,
  Dot.MILLION_FORGE_EXCHANGE,
  Dot.MILLION_FORGE_LIANBING_DO,
  `${Dot.ACT_TALENT_DRAW}|Do`,
  `${Dot.ACT_HORSE_DRAW}|Do`,
  Dot.YZ,
  Dot.ZHUGONG_UP,
  Dot.LEGION_BRAWL_MATCH,
  Dot.LEGION_BRAWL_FIGHT,
];

/** Among them, what can be claimed, is free or has run full. */
const URGENT: readonly string[] = [
  Dot.MINE_REFRESH,
  Dot.RES_MINE_REFRESH,
  Dot.RES_ONHOOK_AWRAD,
  Dot.HORSE_ONHOOK_REWARD,
  Dot.RECRUIT_AWARD,
];

/** Whether a dot only says that something could be done, while nothing is lost by waiting. */
export function isQuietDot(path: string): boolean {
  const isIn = (places: readonly string[]) => places.some((place) => `${path}|`.startsWith(`${place}|`));
  return isIn(QUIET) && !isIn(URGENT);
}
