import type { BattleType } from "@/battle/BattleType";
import type { FightResultExt, FightSoldierRecord } from "@/battle/protocol";
import type { Rewards } from "../rewards";

/** A general of an army; a `GeneralRecord` will do. */
export interface Officer {
  /** Key of `info_generals`; 0 in a free place. */
  gTmpId: number;
  /** The army's, when absent. */
  grade?: number;
  star?: number;
  headSkinId?: number;
}

/** One object of a base, as the defence editor saves it. */
export interface BaseEntry {
  /** −1 to −4 for the places of the four generals. */
  bid: number;
  tmpId: number;
  /** [column, row] */
  pos: number[];
  extraInfo?: string;
  /** The building's level; the army's, when absent. */
  grade?: number;
}

/** One side of a fight. Its force decides how strong it is, whatever it is made of. */
export interface Army {
  name: string;
  avatar?: string;
  grade: number;
  force: number;
  /** In a boss fight the first is the boss, and fights alone. Four by chance when absent. */
  generals?: Officer[];
  /** Read when the army attacks: the player's always, the opponent's in the defence war. */
  soldiers?: FightSoldierRecord[];
  /** Read when the army defends. One that suits its level when absent. */
  base?: BaseEntry[];
}

/** How a fight went for the player, also in the defence war. */
export interface Outcome {
  /** 0 to 3. A lost defence war and a retreat bring none. */
  star: number;
  /** How much of the opponent is destroyed, 0 to 100. */
  percent: number;
  /** Dealt to the opponent. Against a boss it comes to about the player's force times ten. */
  damage: number;
  /** Whether the player retreated, or was lost on the way. */
  hasRetreated: boolean;
  /** Whether the player retreated before anything was deployed, as the search for the next siege target does. */
  isUnfought: boolean;
}

/** What a feature makes of a fight. */
export interface Settlement {
  /** Given to the player and shown with the result; amounts below 0 are taken. */
  rewards?: Rewards;
  /** The reason under which they are given; when absent, one for which the client shows nothing more. */
  reason?: string;
  ext?: FightResultExt;
}

/** A fight that a feature asks for. */
export interface Fight {
  type: BattleType;
  /** Defends; in the defence war it attacks the player's base. */
  opponent: Army;
  /** Decides the fight at once and sends only its result, unless its kind says that a lost one is fought. */
  skip?: boolean;
  /** What the display shows as being at stake. */
  plunder?: Rewards;
  /** Runs once, however the fight ends, before the client hears the result: pushes the feature's new state. */
  onEnd?(outcome: Outcome): Settlement | undefined;
}
