/** Kinds of rank boards. */
export enum Rank_Type {
  FORCE = 1,
  LEGION = 2,
  /** The chapter road. */
  PVE = 3,
  /** Sieges. */
  PVP = 4,
  TRIAL = 5,
  MATCH = 6,
  TREA_HUNT = 7,
  DEFENSE_PAVILION = 8,
  /** The crusade, by legions and by players. */
  YZ_LEGION = 9,
  YZ_PLAYER = 10,
  MILLION_FORGE = 11,
  WAR_SIMULATE = 12,
  DEFENSE_PAVILION_ENDLESS = 13,
  MANEUVER = 14,
  ALIEN_INVADE = 15,
  PVE_ADVENTURE = 16,
  LEGION_BRAWL_PERSON = 17,
  LEGION_BRAWL_LEGION = 18,
}
