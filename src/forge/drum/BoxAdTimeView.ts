/*
 * Offers two ways to shorten the wait for the next forge level, an advertisement or a payment.
 * Gain and price both come from the table row of FORGE_AD. A click plays the advertisement or
 * pays, and closes the view unless the payment falls through.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { FORGE_AD } from "./rows";

/** Shortens the wait for the forge's next level: for an advertisement, or for its price. */
export class BoxAdTimeView extends Popup {
  @BindView(Label) private lblGain!: Label;
  @BindView(Button) private btnWatch!: Button;
  @BindView(Button) private btnSkip!: Button;
  @BindView(PriceLabel) private cost!: PriceLabel;

  /**
   * A row without skip_need_items gives an empty list and so no price, which hides the button for
   * paying. Further entries are ignored.
   */
  private get price() {
    return rewardsToArray(RewardAdPto.getAdTabel(FORGE_AD)?.skip_need_items ?? {}).at(0);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { price } = this;
    const seconds = RewardAdPto.getAdTabel(FORGE_AD)?.extra?.accelerate_secs ?? 0;
    // The row counts in seconds, so 1800 reads as 30 minutes.
    this.lblGain.text = `升级时间缩短${seconds / 60}分钟`;
    this.btnSkip.node.active = price !== undefined;
    if (price) this.cost.show(price.id, price.amount);
  }

  override onClickHandler(button: Button) {
    playClick();
    const { price } = this;
    // The view closes right after this call, without waiting for the callback. Paying has to
    // succeed first.
    if (button === this.btnWatch) RewardAdHandler.playAd(FORGE_AD, () => {});
    else if (
      !price ||
      !ItemPto.checkItemEnough(price.id, price.amount) ||
      !RewardAdHandler.pay2SkipAd(FORGE_AD)
    )
      return;
    this.closeView();
  }
}
