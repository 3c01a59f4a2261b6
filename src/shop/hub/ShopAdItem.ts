/*
 * Fills one row of the gift list from an advertisement's table row and its plays left, and starts
 * that advertisement when the button is pressed. updateData has to run before a press, because it
 * stores the id that the press hands to playAd. The outcome is only logged here; the row changes
 * when updateData runs again.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { playAd, skipsAds } from "../cards/ads";

/** A gift for watching an advertisement; holders of a card have it without one. */
export class ShopAdItem extends ListItem {
  @BindView(Button) private btnGet!: Button;
  @BindView(RewardStrip) private listItem!: RewardStrip;
  @BindView(SpriteExtends) private imgGift!: SpriteExtends;
  @BindView() private lblAd!: Node;
  @BindView() private imgAd!: Node;
  @BindView() private lblRec!: Node;
  @BindView() private lblTime!: Node;
  @BindView() private imgGot!: Node;
  @BindView() private bgLimit!: Node;
  @BindView() private red!: Node;

  private adId = 0;

  /** Shows the gift of an advertisement. */
  updateData(adId: number) {
    const { icon, count = 0, extra } = RewardAdPto.getAdTabel(adId) ?? {};
    // Clamped at zero so that the tests for above zero and for exactly zero below cover every
    // case: a row shows either its button or its got mark.
    const left = Math.max(0, RewardAdHandler.getAdLeftPlayCnt(adId));
    this.adId = adId;
    this.imgGift.loadSpriteFrame(icon, UrlConfig.SHOP_ATLAS);
    // An advertisement or pack without a table row gives an empty strip.
    this.listItem.show(RewardAdPto.getAdGiftTabel(extra?.ad_pack_id ?? 0)?.reward ?? {});
    for (const node of [this.btnGet.node, this.red]) node.active = left > 0;
    for (const node of [this.lblTime, this.imgGot]) node.active = left === 0;
    for (const node of [this.lblAd, this.imgAd]) node.active = !skipsAds();
    this.lblRec.active = skipsAds();
    this.bgLimit.active = count > 0;
    this.bgLimit.getComponentInChildren(Label)!.text = `今日剩余${left}/${count}`;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnGet) return;
    // Copied now, as the row may show another advertisement by the time the callback runs.
    const { adId } = this;
    playAd(adId, (ok) => console.log(`--- gift advertisement ${adId}: ${ok} ---`));
    playClick();
  }
}
