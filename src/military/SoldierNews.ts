import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { keepDots } from "@/foundation/unlock/keepDots";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { ItemPto } from "@/home/items/ItemPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { hasRewardWaiting, UnlockState } from "./MilitaryConst";
import type { SoldierRecord } from "./protocol";
import { isUnlocked, SoldierPto } from "./SoldierPto";
import { unlockGoalOf } from "./soldierUnlock";

/** What waits to be done for the soldiers, and their red dots. */
export class SoldierNews {
  private static _condUnlockDot = false;
  /** Ids of the training items. */
  private static _levelUpCostList: number[] = [];
  /** Item id → count, for the kinds that are unlocked with items. */
  private static readonly _unlockCostMap = new Map<number, number>();

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.SOLDIER_UNLOCK, (isNew) => {
      SoldierNews.condUnlockDot = isNew;
    });
    keepDots(UnLockConfig.JS, () => SoldierNews._updateRed());
    SoldierNews.doInitEvents();
  }

  /** Whether a kind of soldiers can be unlocked that the player has not seen. */
  static get condUnlockDot(): boolean {
    return SoldierNews._condUnlockDot;
  }
  static set condUnlockDot(isNew: boolean) {
    SoldierNews._condUnlockDot = isNew;
    if (isNew) setDot(true);
  }

  /** Whether the player holds any training item. */
  static checkSoldierCostItem(): boolean {
    return SoldierNews._levelUpCostList.some((id) => ItemPto.getItemCounts(id) > 0);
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
      (isUnlocked(record) && SoldierNews.checkSoldierCostItem()) ||
      SoldierNews.checkSoldierArchive(record)
    );
  }

  /** Begins to hear of the player's items. */
  static doInitEvents(): void {
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, SoldierNews.updateItem, SoldierNews);
  }

  /** Lights the dot when these items allow something new; only the next record puts it out. */
  static updateItem(itemIds: number[]): void {
    if (SoldierNews.canSpend((id) => itemIds.includes(id))) setDot(true);
  }

  private static canSpend(counts: (itemId: number) => boolean) {
    const canUnlock = [...SoldierNews._unlockCostMap].some(([id, need]) => counts(id) && holds(id, need));
    const canLevelUp = SoldierNews._levelUpCostList.some((id) => counts(id) && holds(id, 1));
    return canUnlock || (SoldierPto.soldierInfos.some(isUnlocked) && canLevelUp);
  }

  /** Sets the dot anew. */
  static _updateRed(): void {
    const hasReward = SoldierPto.soldierInfos.filter(isUnlocked).some(SoldierNews.checkSoldierArchive);
    setDot(SoldierNews.canSpend(() => true) || hasReward || SoldierNews._condUnlockDot);
  }

  /** Learns, once, which items serve for soldiers. */
  static learnCosts(): void {
    if (SoldierNews._levelUpCostList.length) return;
    SoldierNews._levelUpCostList = SoldierPto.trainingItems;
    for (const goal of SoldierPto.soldierInfos.map(goalOf))
      if (goal?.itemId) SoldierNews._unlockCostMap.set(goal.itemId, goal.need);
  }
}

const holds = (itemId: number, need: number) => ItemPto.getItemCounts(itemId) >= need;

function goalOf({ sid }: SoldierRecord) {
  const row = SoldierPto.getSoldierTable(sid);
  return row && unlockGoalOf(row);
}

function setDot(isLit: boolean) {
  lightIfOpen(UnLockConfig.JS, RedDotConfig.MILITARY_SOLDIER, isLit);
}
