/*
 * Keeps the client's copy of the player's soldier kinds and passes the server's answers about them
 * on as events. The full list fills an array, which keeps the order, and a map by `sid`, which
 * serves look-ups; a single record later takes the old one's place in both. Requests go out
 * through the `rpc_server_` members, and screens learn of the outcome through EventManager, then
 * read the state again from the getters. Results of unlocking, training and claiming are only
 * announced, while the records change when new ones arrive. SoldierNews and this module import
 * each other, so each may use the other only in code that runs after both have loaded.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableIds, tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { UnlockState } from "./MilitaryConst";
import {
  calls,
  type SoldierList,
  type SoldierPreview,
  type SoldierRecord,
  type UnlockProgress,
} from "./protocol";
import type { SoldierRow } from "./rows";
import { SoldierNews } from "./SoldierNews";

export { SoldierUnlockCond } from "./MilitaryConst";
export { SoldierUnlockCondTxt, SoldierUnlockCondTxt2 } from "./soldierUnlock";

/** The player's kinds of soldiers, their unlocking, training and selecting. */
export class SoldierPto {
  /**
   * The array and the map below share the same record objects, so a state that SoldierNews writes
   * into a record is seen through both.
   */
  private static _soldierInfos: SoldierRecord[] = [];
  private static readonly _soldiersMap = new Map<number, SoldierRecord>();
  /**
   * Stays undefined while no kind is selected.
   */
  private static _chooseSid: number | undefined;
  /**
   * Condition name → progress.
   */
  private static readonly _soldierUnlockData = new Map<string, number>();

  /** All kinds, in the server's order. */
  static get soldierInfos(): SoldierRecord[] {
    return SoldierPto._soldierInfos;
  }

  /** The kind that fights. */
  static get chooseSid(): number | undefined {
    return SoldierPto._chooseSid;
  }

  /** The level of the best unlocked kind; 0 without one. */
  static get highestGrade(): number {
    // The leading 0 keeps Math.max from giving -Infinity for an empty list. With unlocked kinds at
    // 3 and 7 and a locked one at 9, the result is 7.
    return Math.max(0, ...SoldierPto._soldierInfos.filter(isUnlocked).map(({ grade }) => grade));
  }

  /** The record of one kind. */
  static getSoldierData(sid: number): SoldierRecord | undefined {
    return SoldierPto._soldiersMap.get(sid);
  }

  /** The record of one kind, or that of a locked one while none has come. */
  static recordOrLocked(sid: number): SoldierRecord {
    // Built anew on each call and never stored, so writing to it changes nothing that others see.
    const locked = {
      sid,
      unlockState: UnlockState.Locked,
      grade: 1,
      exp: 0,
      hp: 0,
      attack: 0,
      levelReward: [],
    };
    return SoldierPto.getSoldierData(sid) ?? locked;
  }

  /** How far the player has come towards a condition. */
  static getSoldierUnlockData(cond: string): number | undefined {
    // Undefined means that the server has sent no progress for this condition, which is not the
    // same as a progress of 0.
    return SoldierPto._soldierUnlockData.get(cond);
  }

  /** The row of one kind. */
  static getSoldierTable(sid: number): SoldierRow | undefined {
    return tableRow<SoldierRow>(TableConfig.INFO_CHARACTER, sid);
  }

  /** The rewards of a kind by level. */
  static getLevelRewards(sid: number): Record<string, Rewards> | undefined {
    const table = TableConfig.INFO_SOLDIER_LEVEL_REWARD;
    // A kind without a row gives undefined, which `hasRewardWaiting` takes as having no rewards.
    return tableRow<{ reward: Record<string, Rewards> }>(table, sid)?.reward;
  }

  /** Ids of the training items, the weakest first. */
  static get trainingItems(): number[] {
    return tableIds(TableConfig.INFO_SOLDIER_ITEM_EXP);
  }

  // ---- records -----------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_soldier_list: Send<typeof calls.rpc_server_soldier_list>;

  @s2c(calls) static rpc_client_soldier_list({ soldiers, selectSoldier }: SoldierList): void {
    SoldierPto._soldierInfos = soldiers;
    // The server's 0 for no selection becomes undefined, so readers have one empty value to test
    // for.
    SoldierPto._chooseSid = selectSoldier || undefined;
    // Cleared first, so that a kind absent from the new list cannot still be found by its `sid`.
    SoldierPto._soldiersMap.clear();
    for (const record of soldiers) SoldierPto._soldiersMap.set(record.sid, record);
    // Needs the records above, since it walks them for their unlock goals, and must come before
    // `_updateRed`, which reads the costs learned here.
    SoldierNews.learnCosts();
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
    SoldierNews._updateRed();
  }

  @s2c(calls) static rpc_client_soldier_single(record: SoldierRecord): void {
    // Builds a new array with the record at its old position, so the order holds; an array fetched
    // earlier from `soldierInfos` still has the old record.
    SoldierPto._soldierInfos = SoldierPto._soldierInfos.map((old) => (old.sid === record.sid ? record : old));
    SoldierPto._soldiersMap.set(record.sid, record);
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE, record.sid);
    SoldierNews._updateRed();
  }

  // ---- unlocking, training, selecting ------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_soldier_item_unlock_data: Send<
    typeof calls.rpc_server_soldier_item_unlock_data
  >;

  @s2c(calls) static rpc_client_soldier_item_unlock_data(progress: UnlockProgress[]): void {
    // Merges into what is known: conditions that this answer leaves out keep their last value.
    for (const { key, value } of progress) SoldierPto._soldierUnlockData.set(key, value);
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
  }

  @c2s(calls)
  static rpc_server_soldier_item_unlock: Send<typeof calls.rpc_server_soldier_item_unlock>;

  @s2c(calls) static rpc_client_soldier_item_unlock(sid: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UNLOCK_RESULT, sid, result);
  }

  /** Asks what a training would bring. */
  @c2s(calls) static rpc_server_soldier_upgrade_preview: Send<
    typeof calls.rpc_server_soldier_upgrade_preview
  >;

  @s2c(calls) static rpc_client_soldier_upgrade_preview(preview: SoldierPreview): void {
    // The preview does not say which kind it is for, so the `sid` is read back from the arguments
    // of the request being answered. When none is found, no event goes out.
    const [sid] = PendingCall.answeredArgs(SoldierPto.rpc_server_soldier_upgrade_preview) ?? [];
    if (sid) EventManager.Instance.emit(EventConfig.SOLDIER_UPGRADE_PREVIEW, preview, sid);
  }

  @c2s(calls)
  static rpc_server_soldier_upgrade: Send<typeof calls.rpc_server_soldier_upgrade>;

  @s2c(calls) static rpc_client_soldier_upgrade(sid: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UPGRADE_RESULT, sid, result);
  }

  @c2s(calls) static rpc_server_soldier_select: Send<typeof calls.rpc_server_soldier_select>;

  @s2c(calls) static rpc_client_soldier_select(sid: number, isSelected: number): void {
    // A refused selection leaves the current choice as it is and raises no event.
    if (!isSelected) return;
    // Read before the overwrite, because the mission event carries both the new kind and the one
    // it replaces.
    const previous = SoldierPto._chooseSid;
    SoldierPto._chooseSid = sid;
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
    EventManager.Instance.emit(EventConfig.SOLDIER_SELECT_MISSION, sid, previous);
  }

  @c2s(calls)
  static rpc_server_soldier_level_reward_do: Send<typeof calls.rpc_server_soldier_level_reward_do>;

  /**
   * Does not touch the record's `levelReward`; the level counts as claimed only once a record
   * listing it arrives.
   */
  @s2c(calls) static rpc_client_soldier_level_reward_do(sid: number, level: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_GET_ARCHIVE_REWARD, sid, level, result);
  }
}

/** Whether the player has this kind. */
export const isUnlocked = ({ unlockState }: SoldierRecord) => unlockState === UnlockState.Unlocked;

/**
 * Adds the arguments of these events to EventManager's types by declaration merging. It has no
 * effect at run time, so a change here must go together with the `emit` calls above.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    /**
     * The `sid` is given when one record was replaced, and left out after a new list, new progress
     * or a new choice, when a listener cannot limit itself to one kind.
     */
    [EventConfig.SOLDIER_INFO_UPDATE]: [sid?: number];
    [EventConfig.SOLDIER_UNLOCK_RESULT]: [sid: number, result: number];
    [EventConfig.SOLDIER_UPGRADE_PREVIEW]: [preview: SoldierPreview, sid: number];
    [EventConfig.SOLDIER_UPGRADE_RESULT]: [sid: number, result: number];
    [EventConfig.SOLDIER_SELECT_MISSION]: [sid: number, previous?: number];
    [EventConfig.SOLDIER_GET_ARCHIVE_REWARD]: [sid: number, level: number, result: number];
  }
}
