// The records of the battle server's commands, as they stand in the JSON of a frame.
// Ids are fighter ids (fids) unless said otherwise.
import type { FightSide, FightType } from "./GameObjConst";
import type { WireTile } from "./MapConst";

/** A fighter comes onto the map. Of `gid`, `sid` and `bid`, those of the other kinds are 0. */
export interface CreateRecord {
  id: number;
  side: FightSide;
  type: FightType;
  /** The lower left tile of a building; the tile on which a general or soldier stands. */
  pos: WireTile;
  /** Template of a general. */
  gid: number;
  /** Kind of a soldier. */
  sid: number;
  /** A building's id in its layout. */
  bid: number;
  /** Template of a building. */
  tmpId: number;
  grade: number;
  /** An outer building's `OuterLook` as JSON; else empty. */
  extra: string;
}

/** How an outer building looks. */
export interface OuterLook {
  visible?: boolean;
  /** "img_outer_gate", "img_outer_wall" (three tiles) or "img_outer_edge" (two). */
  res?: string;
  offset?: [dx: number, dy: number];
}

/** The tile on which the server has a fighter. */
export interface PosUpdateRecord {
  id: number;
  pos: WireTile;
}

/** A fighter sets off for the next tile. */
export interface MoveDistanceRecord {
  id: number;
  /** Distance moved so far. */
  mdst: number;
  npos: WireTile;
}

/** A general's energy, 0 to 100. */
export interface EnergyRecord {
  id: number;
  anger: number;
}

/** What a skill aims at: fighters, a tile, or (a rush) both. */
export interface SkillInfo {
  tids?: number[];
  pos?: WireTile;
  /** The caster's first breakthrough acts. */
  tp1?: number | boolean;
}

/** A cast begins. */
export interface PerformSkillRecord {
  caster: number;
  /** Id of this cast. */
  id: number;
  /** Key of `info_skill`. */
  type: string;
  skillInfo: SkillInfo;
}

/** A cast is over. */
export interface InterruptSkillRecord {
  /** Id of the cast. */
  id: number;
  /** Above 0 when it was broken off. */
  intr: number;
}

/** A fighter's attributes. */
export interface FighterProp {
  /** Maximum hit points. */
  hp: number;
  atkSpeed: number;
  atkRange: number;
  /** Tiles a second. */
  moveSpeed: number;
}

/** Attributes change; those that are not named stay. */
export interface AttrChangeRecord {
  id: number;
  prop: Partial<FighterProp>;
}

/** A fighter picks a target; `tid` may name nobody. */
export interface TargetChangeRecord {
  id: number;
  tid: number;
}

/** A swing or a shot. */
export interface AttackRecord {
  id: number;
  tid: number;
  /** Flags for generals with a class of their own. */
  extra: Record<string, number | boolean | undefined>;
}

/** Damage, for the numbers alone: hit points come with their own record. */
export interface HurtRecord {
  id: number;
  /** By `dfrom` a fighter, a status or a cast. */
  from: number;
  /** A `HurtFromType`. */
  dfrom: number;
  val: number;
  /** What a shield took. */
  shieldVal: number;
  /** Bits of `MechanismType`. */
  mecha: number;
  /** 1 when the victim was invincible. */
  invin: number;
  /** A `HurtType`. */
  dtype: number;
}

/** Healing, for the number alone. */
export interface RecoverRecord {
  id: number;
  val: number;
}

/** A fighter's hit points. */
export interface HpUpdateRecord {
  id: number;
  hp: number;
}

/** A status begins; only a `RemoveStatusRecord` ends it. */
export interface AddStatusRecord {
  /** Id of this status. */
  id: number;
  to: number;
  from: number;
  /** Key of `info_buffs`. */
  type: string;
  /** The first one tells a gain (above 0) from a loss. */
  args: number[];
  secs: number;
}

/** A status ends. */
export interface RemoveStatusRecord {
  /** Id of the status. */
  id: number;
}

/** Something that only one general or effect knows. */
export interface SpecActionRecord {
  id: number;
  key: string;
  /** JSON. */
  args: string;
}

/** A fighter falls. */
export interface DieRecord {
  id: number;
  from: number;
  /** A `HurtFromType`. */
  dfrom: number;
}
