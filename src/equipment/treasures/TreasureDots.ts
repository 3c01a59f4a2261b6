import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { insertAndLight, isRedDot, light } from "@/foundation/service/light";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { allTreasures, qualityRowOf, sundry, treasureRow } from "./catalogue";
import { TreasureMainPto } from "./TreasureMainPto";

/** The advertisement that gives a free appraisal. */
export const APPRAISAL_AD = 12;

const isLocked = () => openLock(UnLockConfig.BW) !== "";

/** The red dots of treasures and of their appraisal; none is set while the feature is locked. */
export class TreasureDots {
  static {
    const events = EventManager.Instance;
    keepDots(UnLockConfig.BW, TreasureDots.checkAll);
    events.on(
      EventConfig.ITEM_INCREASE,
      (ids: number[]) => TreasureDots.itemsChanged(ids, false),
      TreasureDots,
    );
    events.on(EventConfig.ITEM_REDUCE, (ids: number[]) => TreasureDots.itemsChanged(ids, true), TreasureDots);
    events.on(EventConfig.RPC_CLIENT_ADS_INFO, TreasureDots.updateAdRed, TreasureDots);
  }

  /** Looks at everything anew. */
  static checkAll(): void {
    TreasureDots.updateAdRed();
    TreasureDots.checkTreasureRed();
  }

  /** Looks at every treasure and at the stones. */
  static checkTreasureRed(): void {
    for (const [tid] of allTreasures()) TreasureDots.checkSingleTreasureRed(tid);
    TreasureDots.checkRecruitRed();
  }

  /** Lights a treasure that can be composed or raised now, and says whether it is lit. */
  static checkSingleTreasureRed(tid: number): boolean {
    if (isLocked() || !treasureRow(tid)) return false;
    const isRed = TreasureDots.checkComposeRed(tid) || TreasureDots.checkGradeUpOrStarRed(tid);
    insertAndLight(TreasureMainPto.getTreasureKey(tid), isRed);
    return isRed;
  }

  /** Whether the fragments make a treasure that is not owned yet. */
  static checkComposeRed(tid: number): boolean {
    return !TreasureMainPto.getTreasure(tid) && holdsFragments(tid, qualityRowOf(tid)?.composeCost);
  }

  /** Whether they pay for an owned treasure's next star. */
  static checkGradeUpOrStarRed(tid: number): boolean {
    if (!ItemPto.getTable(tid) || TreasureMainPto.getTreasure(tid)?.star === qualityRowOf(tid)?.maxStar)
      return false;
    return holdsFragments(tid, TreasureMainPto.getStarCost(tid));
  }

  /** Lights the appraisals that the stones pay for. */
  static checkRecruitRed(): void {
    if (isLocked()) return;
    const stones = ItemPto.getItemCounts(sundry().recruitItem);
    light(RedDotConfig.TREASURE_RECRUIT_COMMON, stones > 0);
    light(RedDotConfig.TREASURE_RECRUIT_ADVANCE, stones >= 5);
  }

  /** Lights the advertisement while it can be watched. */
  static updateAdRed(): void {
    if (isLocked() || !ClientConfig.isSupportAds) return;
    const isKnown = Boolean(RewardAdHandler.getAdInfoById(APPRAISAL_AD));
    light(RedDotConfig.TREASURE_RECRUIT_AD, isKnown && RewardAdHandler.checkAdCanPlay(APPRAISAL_AD));
  }

  /** More fragments can only light a dot and fewer only put one out, so only those that are `lit` or not are looked at. */
  private static itemsChanged(itemIds: number[], lit: boolean) {
    for (const tid of itemIds.flatMap((id) => TreasureMainPto.fragmenDic.get(id) ?? []))
      if (isRedDot(TreasureMainPto.getTreasureKey(tid)) === lit) TreasureDots.checkSingleTreasureRed(tid);
    if (itemIds.includes(sundry().recruitItem)) TreasureDots.checkRecruitRed();
  }
}

function holdsFragments(tid: number, cost: number | undefined) {
  const row = treasureRow(tid);
  return row !== undefined && cost !== undefined && ItemPto.checkItemEnough(row.fragmentId, cost, false);
}
