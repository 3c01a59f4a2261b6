/** The settings that the server keeps of a player, by their numbers. */
export enum setType {
  MUSIC = 0,
  SOUND = 1,
  /** Low energy mode. */
  DDL = 2,
  /** The guide of the first fight was done. */
  FIGHT_GUIDE = 3,
  /** The forge's compare view does not ask again. */
  VS_TICK = 4,
  /** The talents' compare view does not ask again. */
  TALENT_VS_TICK = 5,
  ZHANFA_MOVE = 6,
  /** The draw of tactics skips its animation. */
  ZHANFA_ACT = 7,
  /** What the defence's red dot remembers, a number. */
  DEFENSE_RED_FLAG = 8,
}
