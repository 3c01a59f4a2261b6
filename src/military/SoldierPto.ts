import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableIds, tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { hasRewardWaiting, UnlockState } from "./MilitaryConst";
import {
  calls,
  type SoldierList,
  type SoldierPreview,
  type SoldierRecord,
  type UnlockProgress,
} from "./protocol";
import type { SoldierRow } from "./rows";
import { unlockGoalOf } from "./soldierUnlock";

export { SoldierUnlockCond } from "./MilitaryConst";
export { SoldierUnlockCondTxt, SoldierUnlockCondTxt2 } from "./soldierUnlock";

/** The player's kinds of soldiers, and the one that fights. */
export class SoldierPto {
  private static _soldierInfos: SoldierRecord[] = [];
  private static readonly _soldiersMap = new Map<number, SoldierRecord>();
  private static _chooseSid: number | undefined;
  private static _haveUnlockSoldier = false;
  private static _condUnlockDot = false;
  private static readonly _soldierUnlockData = new Map<string, number>();
  /** Ids of the training items. */
  private static _levelUpCostList: number[] = [];
  /** Item id → count, for the kinds that are unlocked with items. */
  private static readonly _unlockCostMap = new Map<number, number>();

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.SOLDIER_UNLOCK, (isNew) => {
      SoldierPto.condUnlockDot = isNew;
    });
    FuncOpenManager.ins.whenOpened(UnLockConfig.JS, () => SoldierPto._updateRed());
  }

  // ---- what the player has -----------------------------------------------------------------------------------------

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
    return Math.max(0, ...SoldierPto._soldierInfos.filter(isUnlocked).map(({ grade }) => grade));
  }

  /** The record of one kind. */
  static getSoldierData(sid: number): SoldierRecord | undefined {
    return SoldierPto._soldiersMap.get(sid);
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
    return SoldierPto.getSoldierData(sid) ?? locked;
  }

  /** How far the player has come towards a condition. */
  static getSoldierUnlockData(cond: string): number | undefined {
    return SoldierPto._soldierUnlockData.get(cond);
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

  // ---- red dots ----------------------------------------------------------------------------------------------------

  /** Whether a kind of soldiers can be unlocked that the player has not seen. */
  static get condUnlockDot(): boolean {
    return SoldierPto._condUnlockDot;
  }
  static set condUnlockDot(isNew: boolean) {
    SoldierPto._condUnlockDot = isNew;
    if (isNew) setDot(true);
  }

  /** Whether the player holds any training item. */
  static checkSoldierCostItem(): boolean {
    return SoldierPto._levelUpCostList.some((id) => ItemPto.getItemCounts(id) > 0);
  }

  /** Whether the reward of a level waits. */
  static checkSoldierArchive({ sid, grade, levelReward }: SoldierRecord): boolean {
    return hasRewardWaiting(SoldierPto.getLevelRewards(sid), grade, levelReward);
  }

  /** Whether the cell of a kind shows a dot. A kind whose items for unlocking are held becomes ready by this look. */
  static isSoldierItemRed(record: SoldierRecord): boolean {
    const goal = goalOf(record);
    if (record.unlockState === UnlockState.Locked && goal?.itemId && holds(goal.itemId, goal.need))
      record.unlockState = UnlockState.Ready;
    return (
      record.unlockState === UnlockState.Ready ||
      (isUnlocked(record) && SoldierPto.checkSoldierCostItem()) ||
      SoldierPto.checkSoldierArchive(record)
    );
  }

  /** Begins to hear of the player's items. */
  static doInitEvents(): void {
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, SoldierPto.updateItem, SoldierPto);
  }

  /** Lights the dot when these items allow something new; only the next record puts it out. */
  static updateItem(itemIds: number[]): void {
    if (SoldierPto.canSpend((id) => itemIds.includes(id))) setDot(true);
  }

  private static canSpend(counts: (itemId: number) => boolean) {
    const canUnlock = [...SoldierPto._unlockCostMap].some(([id, need]) => counts(id) && holds(id, need));
    const canLevelUp = SoldierPto._levelUpCostList.some((id) => counts(id) && holds(id, 1));
    return canUnlock || (SoldierPto._haveUnlockSoldier && canLevelUp);
  }

  private static _updateRed() {
    const hasReward = SoldierPto._soldierInfos.filter(isUnlocked).some(SoldierPto.checkSoldierArchive);
    setDot(SoldierPto.canSpend(() => true) || hasReward || SoldierPto._condUnlockDot);
  }

  // ---- records -----------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_soldier_list: Send<typeof calls.rpc_server_soldier_list>;

  @s2c(calls) static rpc_client_soldier_list({ soldiers, selectSoldier }: SoldierList): void {
    SoldierPto._soldierInfos = soldiers;
    SoldierPto._chooseSid = selectSoldier || undefined;
    SoldierPto._soldiersMap.clear();
    for (const record of soldiers) SoldierPto.keep(record);
    if (!SoldierPto._levelUpCostList.length) SoldierPto.learnCosts();
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
    SoldierPto._updateRed();
  }

  @s2c(calls) static rpc_client_soldier_single(record: SoldierRecord): void {
    SoldierPto._soldierInfos = SoldierPto._soldierInfos.map((old) => (old.sid === record.sid ? record : old));
    SoldierPto.keep(record);
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE, record.sid);
    SoldierPto._updateRed();
  }

  private static keep(record: SoldierRecord) {
    SoldierPto._soldiersMap.set(record.sid, record);
    SoldierPto._haveUnlockSoldier ||= isUnlocked(record);
  }

  private static learnCosts() {
    SoldierPto._levelUpCostList = SoldierPto.trainingItems;
    for (const goal of SoldierPto._soldierInfos.map(goalOf))
      if (goal?.itemId) SoldierPto._unlockCostMap.set(goal.itemId, goal.need);
    SoldierPto.doInitEvents();
  }

  // ---- unlocking, training, selecting ------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_soldier_item_unlock_data: Send<
    typeof calls.rpc_server_soldier_item_unlock_data
  >;

  @s2c(calls) static rpc_client_soldier_item_unlock_data(progress: UnlockProgress[]): void {
    for (const { key, value } of progress) SoldierPto._soldierUnlockData.set(key, value);
  }

  @c2sOnce(calls, "rpc_client_soldier_item_unlock")
  static rpc_server_soldier_item_unlock: SendOnce<typeof calls.rpc_server_soldier_item_unlock>;

  @s2c(calls) static rpc_client_soldier_item_unlock(sid: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UNLOCK_RESULT, sid, result);
  }

  @c2s(calls) static rpc_server_soldier_upgrade_preview: Send<
    typeof calls.rpc_server_soldier_upgrade_preview
  >;

  @s2c(calls) static rpc_client_soldier_upgrade_preview(preview: SoldierPreview): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UPGRADE_PREVIEW, preview);
  }

  @c2sOnce(calls, "rpc_client_soldier_upgrade")
  static rpc_server_soldier_upgrade: SendOnce<typeof calls.rpc_server_soldier_upgrade>;

  @s2c(calls) static rpc_client_soldier_upgrade(sid: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UPGRADE_RESULT, sid, result);
  }

  @c2s(calls) static rpc_server_soldier_select: Send<typeof calls.rpc_server_soldier_select>;

  @s2c(calls) static rpc_client_soldier_select(sid: number, isSelected: number): void {
    if (!isSelected) return;
    const previous = SoldierPto._chooseSid;
    SoldierPto._chooseSid = sid;
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
    EventManager.Instance.emit(EventConfig.SOLDIER_SELECT_MISSION, sid, previous);
  }

  @c2sOnce(calls, "rpc_client_soldier_level_reward_do")
  static rpc_server_soldier_level_reward_do: SendOnce<typeof calls.rpc_server_soldier_level_reward_do>;

  @s2c(calls) static rpc_client_soldier_level_reward_do(sid: number, level: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_GET_ARCHIVE_REWARD, sid, level, result);
  }
}

const isUnlocked = ({ unlockState }: SoldierRecord) => unlockState === UnlockState.Unlocked;

const holds = (itemId: number, need: number) => ItemPto.getItemCounts(itemId) >= need;

function goalOf({ sid }: SoldierRecord) {
  const row = SoldierPto.getSoldierTable(sid);
  return row && unlockGoalOf(row);
}

function setDot(isLit: boolean) {
  if (!openLock(UnLockConfig.JS)) light(RedDotConfig.MILITARY_SOLDIER, isLit);
}
