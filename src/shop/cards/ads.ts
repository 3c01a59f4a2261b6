import type { AdButton } from "@/foundation/widget/AdButton";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import type { AdCallback } from "@/startup/sdk/BaseSdk";
import { YuekaPto } from "./YuekaPto";

// Advertisements as the features offer them: who holds a card has the bonus without the video.

/** Whether the player holds the month card or the lifetime card. */
export const skipsAds = () => YuekaPto.isOpenMonth || YuekaPto.isOpenForever;

/** Asks for an advertisement's bonus; a player without a card watches it first, when one is due. */
export function playAd(adId: number, callback: AdCallback = () => {}): void {
  if (skipsAds()) RewardAdHandler.vipPlayAd(adId, callback);
  else if (RewardAdHandler.checkAdCanPlay(adId)) RewardAdHandler.playAd(adId, callback);
}

const playsADay = (adId: number) => RewardAdPto.getAdTabel(adId)?.count ?? 0;

/** Plays left today, of how many: "3/5". */
export const playsLeft = (adId: number) => `${RewardAdHandler.getAdLeftPlayCnt(adId)}/${playsADay(adId)}`;

/** Lets a button offer this advertisement, where the host has any. */
export function offerAd(button: AdButton, adId: number): void {
  button.node.active = ClientConfig.isSupportAds;
  button.follow(
    () => ({
      left: RewardAdHandler.getAdLeftPlayCnt(adId),
      count: playsADay(adId),
      wait: RewardAdHandler.getAdCdWithSec(adId),
    }),
    () => playAd(adId),
  );
}
