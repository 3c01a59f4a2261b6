import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import type { BattleType } from "./BattleType";

/** A row of `info_battle_type`. */
export interface BattleTypeRow {
  /** Key of `info_battle_control`. */
  control: string;
  /** The player's level from which the fight can be skipped. */
  skipLevel?: number;
  /** 1 when a skipped fight that would be lost is fought instead. */
  skipFailEnterFight?: number;
}

/** A row of `info_battle_control`: how long a fight lasts. */
export interface BattleControlRow {
  /** Seconds to deploy. */
  visitTs: number;
  /** Seconds to fight. */
  fightTs: number;
}

/** The row of a kind of fight. */
export const battleTypeRow = (type: BattleType) =>
  tableRow<BattleTypeRow>(TableConfig.INFO_BATTLE_TYPE, type);

/** How long a fight of this kind lasts. */
export const battleControlRow = (type: BattleType) =>
  tableRow<BattleControlRow>(TableConfig.INFO_BATTLE_CONTROL, battleTypeRow(type)?.control ?? "normal");
