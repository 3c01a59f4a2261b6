import type { AdButton } from "@/foundation/widget/AdButton";
import { offerAd } from "@/shop/cards/ads";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";

/** Lets a button offer the advertisement of a free draw, and hides it when no play is left. */
export function offerFreeDraw(button: AdButton, adId: number): void {
  offerAd(button, adId);
  button.node.active &&= RewardAdHandler.getAdLeftPlayCnt(adId) > 0;
}
