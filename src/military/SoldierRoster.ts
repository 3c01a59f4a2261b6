import { TableConfig } from "@/foundation/config/TableConfig";
import { tableIds, tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { UnlockState } from "./MilitaryConst";
import type { SoldierRecord } from "./protocol";
import type { SoldierRow } from "./rows";

/** The player's kinds of soldiers, and the one that fights; reached as `SoldierPto`. */
export class SoldierRoster {
  protected static _soldierInfos: SoldierRecord[] = [];
  protected static readonly _soldiersMap = new Map<number, SoldierRecord>();
  protected static _chooseSid: number | undefined;
  protected static readonly _soldierUnlockData = new Map<string, number>();

  /** All kinds, in the server's order. */
  static get soldierInfos(): SoldierRecord[] {
    return SoldierRoster._soldierInfos;
  }

  /** The kind that fights. */
  static get chooseSid(): number | undefined {
    return SoldierRoster._chooseSid;
  }

  /** The level of the best unlocked kind; 0 without one. */
  static get highestGrade(): number {
    return Math.max(0, ...SoldierRoster._soldierInfos.filter(isUnlocked).map(({ grade }) => grade));
  }

  /** The record of one kind. */
  static getSoldierData(sid: number): SoldierRecord | undefined {
    return SoldierRoster._soldiersMap.get(sid);
  }

  /** The same, or that of a locked kind while none has come. */
  static recordOrLocked(sid: number): SoldierRecord {
    const locked = {
      sid,
      unlockState: UnlockState.Locked,
      grade: 1,
      exp: 0,
      hp: 0,
      attack: 0,
      levelReward: [],
    };
    return SoldierRoster.getSoldierData(sid) ?? locked;
  }

  /** How far the player has come towards a condition. */
  static getSoldierUnlockData(cond: string): number | undefined {
    return SoldierRoster._soldierUnlockData.get(cond);
  }

  /** The row of one kind. */
  static getSoldierTable(sid: number): SoldierRow | undefined {
    return tableRow<SoldierRow>(TableConfig.INFO_CHARACTER, sid);
  }

  /** The rewards of a kind by level. */
  static getLevelRewards(sid: number): Record<string, Rewards> | undefined {
    const table = TableConfig.INFO_SOLDIER_LEVEL_REWARD;
    return tableRow<{ reward: Record<string, Rewards> }>(table, sid)?.reward;
  }

  /** Ids of the training items, the weakest first. */
  static get trainingItems(): number[] {
    return tableIds(TableConfig.INFO_SOLDIER_ITEM_EXP);
  }
}

/** Whether the player has this kind. */
export const isUnlocked = ({ unlockState }: SoldierRecord) => unlockState === UnlockState.Unlocked;
