import { YuekaPto } from "@/shop/cards/YuekaPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import type { AdCallback } from "@/startup/sdk/BaseSdk";

/** Plays an advertisement for its bonus when one is due; who holds a card need not watch it. */
export function playAd(adId: number, callback: AdCallback = () => {}): void {
  if (YuekaPto.isOpenMonth || YuekaPto.isOpenForever) RewardAdHandler.vipPlayAd(adId, callback);
  else if (RewardAdHandler.checkAdCanPlay(adId)) RewardAdHandler.playAd(adId, callback);
}

/** Plays left today, of how many: "3/5". */
export const playsLeft = (adId: number) =>
  `${RewardAdHandler.getAdLeftPlayCnt(adId)}/${RewardAdPto.getAdTabel(adId)?.count ?? 0}`;
