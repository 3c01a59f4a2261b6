import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { FORGE_AD } from "./rows";

/** Shortens the wait for the forge's next level: for an advertisement, or for its price. */
export class BoxAdTimeView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Label) private lblGain!: Label;
  @BindView(Button) private btnWatch!: Button;
  @BindView(Button) private btnSkip!: Button;
  @BindView(PriceLabel) private cost!: PriceLabel;

  private get price() {
    return rewardsToArray(RewardAdPto.getAdTabel(FORGE_AD)?.skip_need_items ?? {}).at(0);
  }

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { price } = this;
    const seconds = RewardAdPto.getAdTabel(FORGE_AD)?.extra?.accelerate_secs ?? 0;
    this.lblGain.text = `升级时间缩短${seconds / 60}分钟`;
    this.btnSkip.node.active = price !== undefined;
    if (price) this.cost.show(price.id, price.amount);
  }

  override onClickHandler(button: Button) {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    const { price } = this;
    if (button === this.btnWatch) RewardAdHandler.playAd(FORGE_AD, () => {});
    else if (price && ItemPto.checkItemEnough(price.id, price.amount)) RewardAdHandler.pay2SkipAd(FORGE_AD);
    else return;
    this.closeView();
  }
}
