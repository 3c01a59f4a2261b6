import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ShopType } from "@/foundation/config/ViewConfig";
import { light } from "@/foundation/service/light";
import { isGift } from "@/shop/market/goods";
import { MarketPto } from "@/shop/market/MarketPto";
import { RewardState } from "../LegionConst";
import { LegionBrawlPto } from "./LegionBrawlPto";

// The red dots of the legion brawl.

/** Lights the dot of each ladder whose reward waits. */
function checkRewardRed(): void {
  const user = takesPart() ? LegionBrawlPto.lbu : undefined;
  light(RedDotConfig.LEGION_BRAWL_REWARD_PERSON, user?.ownerReward === RewardState.Ready);
  light(RedDotConfig.LEGION_BRAWL_REWARD_LEGION, user?.legionReward === RewardState.Ready);
}

/** Lights the dot while the player can begin a match. */
function checkMatchRed(): void {
  light(
    RedDotConfig.LEGION_BRAWL_MATCH,
    takesPart() && LegionBrawlPto.isBattle() && (LegionBrawlPto.lbu?.tili ?? 0) > 0,
  );
}

/** Lights the dot while an attack is under way. */
function checkFightRed(): void {
  light(RedDotConfig.LEGION_BRAWL_FIGHT, LegionBrawlPto.isBattle() && !!LegionBrawlPto.lbu?.enemyLid);
}

/** Lights the dot while something in the brawl's shop is free; asks for a shop that has not come. */
export function checkShopRed(): void {
  const goods = MarketPto.getMarketInfo(ShopType.LEGION_BRAWL)?.mps;
  if (!goods) MarketPto.fetch(ShopType.LEGION_BRAWL);
  else light(RedDotConfig.LEGION_BRAWL_SHOP, goods.some(isGift) && LegionBrawlPto.isShow());
}

/** A shop's goods have come. */
export function onShopUpdate(type: ShopType): void {
  if (type === ShopType.LEGION_BRAWL) checkShopRed();
}

/** Sets anew those that hang on the player's record. */
export function checkPlayerRed(): void {
  checkRewardRed();
  checkMatchRed();
  checkFightRed();
}

function takesPart() {
  return LegionBrawlPto.isShow() && LegionBrawlPto.lur?.canJoin === 1;
}
