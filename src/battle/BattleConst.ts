/** Kinds of commands: the keys of a frame of the battle server. Within a frame they run in this order. */
export enum BattleCmd {
  /** Stands for a frame without commands. */
  FrameUpdate = 0,
  BattleStart = 1,
  BattleEnd = 2,
  Create = 3,
  MovePath = 4,
  PosUpdate = 5,
  PosMoveDistance = 6,
  EnergyUpdate = 7,
  PerformSkill = 8,
  InterruptSkill = 9,
  AttrChange = 10,
  TargetChange = 11,
  Attack = 12,
  Hurt = 13,
  Recover = 14,
  HpUpdate = 15,
  AddStatus = 16,
  RemoveStatus = 17,
  SpecAction = 18,
  Die = 19,
}

/** Why a fight has ended. */
export enum BattleFightEndReason {
  /** It ran to its end. */
  END_FIGHT_REASON_NORMAL = 0,
  /** The client did not enter the room in time. */
  END_FIGHT_REASON_NOT_AUTH_TIMEOUT = 1,
  /** The client left before it had entered the room. */
  END_FIGHT_REASON_NOT_AUTH_LOGOUT = 2,
  /** It did not start: its data were corrupt. */
  END_FIGHT_REASON_NOT_START_CORRUPT = 3,
  /** It did not start: the client left. */
  END_FIGHT_REASON_NOT_START_LOGOUT = 4,
  END_FIGHT_REASON_ERROR = 5,
  /** The attacker retreated. */
  END_FIGHT_REASON_VISIT_RETREAT = 6,
  END_FIGHT_REASON_INIT_FAILED = 8,
}

/** Keys of a fighter's attributes. */
export enum BattleAttrs {
  HpMax = "hp",
  MoveSpeed = "moveSpeed",
  AttackSpeed = "atkSpeed",
  EnergySpeed = "anger",
}

/** Whether an effect lies over or under the fighters. */
export enum EffectLayer {
  Top = 1,
  Bottom = 2,
}

/** Whether a fighter strikes or shoots. */
export enum AttackType {
  Near = 1,
  Remote = 2,
}

/** Kinds of damage. */
export enum HurtType {
  Normal = 0,
  /** True damage. */
  REAL = 1,
}

/** What was special about a hit: bits that may come together. */
export enum MechanismType {
  /** Additional damage. */
  ZJ = 1,
  CRIT = 2,
  /** The target was immune. */
  JY = 4,
  /** A strike back. */
  FJ = 8,
  MISS = 16,
}

/** What caused a damage. */
export enum HurtFromType {
  Attack = 0,
  STATUS = 1,
  SKILL = 2,
  STRIKE_BACK = 3,
  ADDITION = 4,
  KILL = 5,
}

/** Kinds of floating numbers. */
export enum FloatType {
  Normal = 1,
  Crit = 2,
  Real = 3,
  Sheild = 4,
  Recover = 5,
  Addition = 6,
  StrikeBack = 7,
  Mech = 8,
}

/** Kinds of statuses. */
export enum StatusType {
  Mech = 1,
  Upgrade = 2,
  Negative = 3,
}

/** Letters that the font of the floating numbers draws as words. */
export enum MechFontKeys {
  /** Invincible. */
  MS = "A",
  /** Additional damage. */
  ZJ = "B",
  /** A critical hit. */
  BJ = "C",
  /** Immune. */
  JY = "D",
  /** A strike back. */
  FJ = "E",
  /** A miss. */
  SB = "F",
}

/** Seconds of the longest fight. */
export const BATTLE_TOTLE_TIME = 120;

/** Tiles up to which an attack counts as a near one. */
export const NEAR_ATTACK_RANGE = 3;
