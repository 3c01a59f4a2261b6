/*
 * Offers a lump of idle income along two paths: a purchase sent through PvePto, or an
 * advertisement played to its end. What is drawn falls into two halves with separate triggers: the
 * offers follow purchases and advertisement counts, the income follows progress on the road. Price
 * and counts are read from PvePto whenever they are needed, so the popup keeps no copy that could
 * grow stale.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import { onPaper } from "@/foundation/kit/colors";
import { fullPath } from "@/foundation/picture/fullPath";
import { EventManager } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { follow, followDot, playClick, setUsable, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ItemPto } from "@/home/items/ItemPto";
import { playAd, playsLeft } from "@/shop/cards/ads";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { landPicture } from "./houseSlots";
import { IDLE_AD_ID, incomeOf, quickPrice } from "./idleIncome";
import { PvePto } from "./PvePto";

/** Some hours of idle income at once, for yuanbao or for an advertisement. */
export class PassOnhookGetView extends Popup {
  @BindView(Sprite) private imgScene!: Sprite;
  @BindView(ItemRack) private list!: ItemRack;
  @BindView(RichText) private desc!: RichText;
  @BindView(RichText) private numLabel!: RichText;
  @BindView(Button) private btnSure!: Button;
  @BindView(Button) private btnAd!: Button;
  @BindView() private adRed!: Node;
  @BindView(Label) private adLabel!: Label;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.PASS_FREE, this.adRed);
  }

  override onEnable() {
    // Both events change what may be had: the first the advertisement count, the second the
    // purchases made today and with them the price.
    follow(this, this.showOffers, EventConfig.RPC_CLIENT_ADS_INFO, EventConfig.PASS_HOOK_UPDATE);
    follow(this, this.showIncome, EventConfig.PASS_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.showOffers();
    this.showIncome();
  }

  private showIncome() {
    // The income depends on the stage to fight next and its chapter, so clearing a stage while the
    // popup is open changes the list.
    const stage = PvePto.getPassTable(PvePto.nowPassId);
    const chapter = stage && PvePto.getChapterTable(stage.cid);
    if (!chapter) return;
    this.imgScene.picture = landPicture(stage.cid);
    // The last argument is the number of hours: here the whole lump, where the idle income popup
    // passes 1 for its hourly rate.
    this.list.showItems(incomeOf(chapter, stage, PvePto.pveMiscInfo.quick_gain_time));
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSure) this.buy();
    else if (button === this.btnAd) this.watch();
  }

  private get needItem(): ItemAmount {
    // Before the idle record has come, the price is that for no purchases made today.
    return quickPrice(PvePto.pveMiscInfo, PvePto.pveHookInfo?.quickHookTime ?? 0);
  }

  private buy() {
    // The checks run in order: the daily limit, then the player's means, and only then the
    // request. The send returns false while an earlier purchase is on its way, and the popup then
    // stays open. It closes on sending, not on the answer; PvePto compares the records afterwards
    // and reports a failure.
    if (PvePto.quickHookLeft <= 0) showTips("今日购买已达上限");
    else if (
      ItemPto.checkItemEnough(this.needItem.id, this.needItem.amount) &&
      PvePto.rpcServerPveQuickHook()
    )
      this.closeView();
  }

  /** The server grants the income by itself, and only for an advertisement watched to its end. */
  private watch() {
    playAd(IDLE_AD_ID, (ok, ended) => {
      if (!ok || !ended) return;
      // Emitted before the check on the popup, so the mission counts even if the player has closed
      // it in the meantime.
      EventManager.Instance.emit(EventConfig.PASS_QUICK_REWARD_MISSION);
      if (this.isValid) this.closeView();
    });
  }

  private showOffers() {
    const { id, amount } = this.needItem;
    const hours = PvePto.pveMiscInfo.quick_gain_time;
    // The %s is left in the text for priceQuestion, which gets the item and amount; the hours are
    // already filled in.
    const question = priceQuestion(
      `<color=#5e5550>是否花费%s立即获得${hours}小时征收赋税奖励?</color>`,
      id,
      amount,
    );
    this.desc.atlas = fullPath(question.imageAtlasStr ?? "");
    this.desc.text = question.text ?? "";
    this.numLabel.text = `<color=#5e5550>今日剩余可征收<color=${onPaper.gain}>${PvePto.quickHookLeft}</color>次</color>`;

    const hasAds = ClientConfig.isSupportAds;
    const isAdLeft = RewardAdHandler.getAdLeftPlayCnt(IDLE_AD_ID) > 0;
    // With advertisements the buy button moves aside to 152 for the second button; without them it
    // stands at 0.
    this.btnSure.node.x = hasAds ? 152 : 0;
    this.btnAd.node.active = hasAds;
    this.adLabel.node.active = hasAds;
    this.adLabel.text = `免费次数：${playsLeft(IDLE_AD_ID)}`;
    setUsable(this.btnAd, isAdLeft);
  }
}
