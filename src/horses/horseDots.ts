import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { HorseCatchPto } from "./catch/HorseCatchPto";
import { REFRESH_AD } from "./HorseConst";
import { HorseFormationPto } from "./HorseFormationPto";
import { HorsePto } from "./HorsePto";
import { HorsePatrolPto } from "./patrol/HorsePatrolPto";
import { earnsMore, roomOf, waitingIncome } from "./patrol/patrolRules";
import { HorseStablePto } from "./stable/HorseStablePto";
import { misc, pickCostOf, qualityOf } from "./tables";

// The red dots of the horses. None of them is set while the feature is locked.

/** Red-dot path of a slot of the formation, or of one thing that can be done there. */
export const slotPath = (fightType: number, leaf?: "apply" | "lvup" | "fusion") =>
  [RedDotConfig.HORSE_STRENGTH, fightType, ...(leaf ? [leaf] : [])].join("|");

/** Red-dot path of a horse on offer, from 0. */
export const catchPath = (index: number) => `${RedDotConfig.HORSE_CATCH}|${index}`;

/** The slots of the formation; none before the server has told. */
const slots = () => (HorseFormationPto.getFormation() ? FIGHT_TYPES : []);

/** An empty slot, and a horse of a kind that nobody rides. */
export function checkHorseApplyRed(): void {
  const ridden = HorseFormationPto.formationTmpIdMap;
  const hasCandidate = HorsePto.getAllHorse().some(({ tmpId }) => !ridden.has(tmpId));
  for (const type of slots())
    lightIfOpen(
      UnLockConfig.HORSE,
      slotPath(type, "apply"),
      hasCandidate && !HorseFormationPto.getFormationHid(type),
    );
}

/** Feed for the next level of a horse in the formation. */
export function checkHorseLvRed(): void {
  for (const type of slots()) checkSingleHorseRed(type);
}

function checkSingleHorseRed(fightType: number) {
  const horse = HorsePto.getHorseItem(HorseFormationPto.getFormationHid(fightType));
  const canRise =
    horse !== undefined &&
    horse.lv < HorsePto.getMaxLv() &&
    ItemPto.checkItemEnough(
      misc().upGradeCostItemId,
      HorsePto.getGradeCost(horse.lv, qualityOf(horse)),
      false,
    );
  lightIfOpen(UnLockConfig.HORSE, slotPath(fightType, "lvup"), canRise);
}

/** A second horse of the kind that is ridden. */
export function checkFusionRed(): void {
  for (const type of slots())
    lightIfOpen(
      UnLockConfig.HORSE,
      slotPath(type, "fusion"),
      HorseStablePto.getFusionList(HorseFormationPto.getFormationHid(type)).length > 0,
    );
}

/** A horse on offer that would serve for a fusion, with room in the bag and lassos for it. */
export function checkCatchRed(): void {
  const ridden = HorseFormationPto.formationTmpIdMap;
  for (const [i, horse] of HorseCatchPto.catchInfo?.hList.entries() ?? []) {
    const { id, amount } = pickCostOf(horse);
    const isWanted = !horse.hid && ridden.has(horse.tmpId);
    lightIfOpen(
      UnLockConfig.HORSE,
      catchPath(i),
      isWanted && !HorseStablePto.isBagFulled() && ItemPto.checkItemEnough(id, amount, false),
    );
  }
}

/** An advertisement that would bring other horses to the catch ground. */
export function updateAdRed(): void {
  if (!ClientConfig.isSupportAds) return;
  const isKnown = RewardAdHandler.getAdInfoById(REFRESH_AD) !== undefined;
  lightIfOpen(
    UnLockConfig.HORSE,
    RedDotConfig.HORSE_CATCH_AD,
    isKnown && RewardAdHandler.checkAdCanPlay(REFRESH_AD),
  );
}

/** A free place on patrol for an idle horse, or a worse horse there. */
export function checkOnHookReplaceRed(): void {
  const { hookInfo, highQuaIdleHorse: best } = HorsePatrolPto;
  if (!hookInfo) return;
  const hasUse = hookInfo.some((kind) => roomOf(kind) > 0 || kind.hids.some((hid) => earnsMore(best, hid)));
  for (const path of [RedDotConfig.HORSE_ONHOOK_REPLACE, RedDotConfig.RES_ONHOOK_REPLACE])
    lightIfOpen(UnLockConfig.HORSE, path, best !== undefined && hasUse);
}

/** As much income as the patrol can hold. */
export function checkOnHookRewardRed(): void {
  if (!HorsePatrolPto.hookInfo) return;
  const { income, cap } = waitingIncome();
  for (const path of [RedDotConfig.HORSE_ONHOOK_REWARD, RedDotConfig.RES_ONHOOK_AWRAD])
    lightIfOpen(UnLockConfig.HORSE, path, income >= cap);
}

/** The dots that feed and lassos decide. */
export function checkItemDots(): void {
  checkHorseLvRed();
  checkCatchRed();
}

/** The dots that follow from the horses themselves. */
export function checkHorseDots(): void {
  checkHorseApplyRed();
  checkItemDots();
  checkFusionRed();
  checkOnHookReplaceRed();
}
