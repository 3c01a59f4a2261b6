/** Kinds of fights. */
export enum BattleType {
  /** The siege of another player's base. */
  PvPSiege = 1,
  /** A stage of the chapter road. */
  PvEUnify = 2,
  /** A matched fight of the season. */
  PvPMatch = 3,
  /** For a mine. */
  Mine = 4,
  /** Against the defence of a player whom one visits. */
  Friend = 5,
  Trial = 6,
  /** Against one's own defence. */
  FightSelf = 7,
  LegionBoss = 8,
  LegionBattle = 9,
  DefensePavilion = 10,
  /** The crusade. */
  FightAlien = 11,
  AlienInvade = 12,
  Maneuver = 13,
  /** The trial of famous generals. */
  Trial_MJ = 14,
  LegionBrawl = 15,
}
