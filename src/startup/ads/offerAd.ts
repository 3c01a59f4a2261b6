import type { AdButton } from "@/foundation/widget/AdButton";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { RewardAdHandler } from "./RewardAdHandler";
import { RewardAdPto } from "./RewardAdPto";

/** Lets a button offer this advertisement, where the host has any; who holds a card need not watch it. */
export function offerAd(button: AdButton, adId: number, holdsCard: () => boolean): void {
  button.node.active = ClientConfig.isSupportAds;
  button.follow(
    () => ({
      left: RewardAdHandler.getAdLeftPlayCnt(adId),
      count: RewardAdPto.getAdTabel(adId)?.count ?? 0,
      wait: RewardAdHandler.getAdCdWithSec(adId),
    }),
    () => (holdsCard() ? RewardAdHandler.vipPlayAd : RewardAdHandler.playAd)(adId, () => {}),
  );
}
