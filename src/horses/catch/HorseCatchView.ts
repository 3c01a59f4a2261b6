/*
 * Draws the catch ground from HorseCatchPto.catchInfo and sends the player's wish to change the
 * horses on it. The view keeps no copy of that state: a button leads to a request or an
 * advertisement, the answer replaces catchInfo, and the event that follows makes updateInfo draw
 * everything anew. Both ways to refresh pass through leaveOffers, which stands between the button
 * and the request so that an orange horse is not sent away without a question.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillChildren, followDot, hear, openView, playClick, setUsable } from "@/foundation/view/habits";
import { noticeOthers, standsElse } from "@/foundation/view/noticeOthers";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { playAd } from "@/shop/cards/ads";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { REFRESH_AD, RefreshKind } from "../HorseConst";
import { horseRow, misc, priceOf, qualityOf } from "../tables";
import { HorseCatchPto } from "./HorseCatchPto";
import { HorseCatchtem } from "./HorseCatchtem";

/** The catch ground: three wild horses to tame, and the ways to bring others. */
export class HorseCatchView extends Popup {
  @BindView() private offers!: Node;
  @BindView(Button) private btnWish!: Button;
  @BindView(SpriteExtends) private imgWish!: SpriteExtends;
  @BindView() private signWish!: Node;
  @BindView(Button) private btnRate!: Button;
  @BindView(RichText) private lblSafe!: RichText;
  @BindView(Button) private btnNormal!: Button;
  @BindView() private imgAd!: Node;
  @BindView() private adRed!: Node;
  @BindView(Label) private lblFree!: Label;
  @BindView(Button) private btnPremium!: Button;
  @BindView(PriceLabel) private refreshCost!: PriceLabel;

  override onLoad() {
    super.onLoad();
    // News about advertisements changes the count of free refreshes here, and raises the same
    // event that HorseCatchPto raises when the server reports a refresh as done. The listener is
    // kept under this view, and onDestroy must remove it by the same key.
    RewardAdHandler.addAdInfoUpdate(this, () => {
      this.updateFree();
      EventManager.Instance.emit(EventConfig.HORSE_REFRESH_BACK_MISSION);
    });
    followDot(this, RedDotConfig.HORSE_CATCH_AD, this.adRed);
  }

  override onEnable() {
    const { HORSE_CATCH_INFO, HORSE_BREAK_BACK, HORSE_DELETE_BACK } = EventConfig;
    // The "owned" tag of a cell comes from the player's own horses and not from catchInfo, so news
    // of the catch ground alone would not keep the cells right.
    hear(this, this.updateInfo, HORSE_CATCH_INFO, HORSE_BREAK_BACK, HORSE_DELETE_BACK);
  }

  override onDestroy() {
    super.onDestroy();
    RewardAdHandler.removeAdInfoUpdate(this);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    const { id, amount } = priceOf(misc().refreshCost);
    this.refreshCost.show(id, amount);
    this.imgAd.active = ClientConfig.isSupportAds;
    this.updateInfo();
    // What is already known has been drawn by now. The answer to this request replaces catchInfo
    // and raises HORSE_CATCH_INFO, which runs updateInfo again.
    this.keepFresh(() => HorseCatchPto.rpc_server_horse_catch_info());
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnWish) openView(ViewConfig.HORSE_WISH);
    else if (button === this.btnRate) openView(ViewConfig.HORSE_CATCH_RATE);
    else if (button === this.btnNormal) leaveOffers(refreshForFree);
    else if (button === this.btnPremium) refreshForLassos();
  }

  private updateInfo() {
    const { catchInfo } = HorseCatchPto;
    const offers = offersNow();
    // The place in hList becomes the cell's index, from 0, which the cell later uses to name its
    // slot to the server.
    fillChildren(this.offers, HorseCatchtem, offers, (cell, horse, i) => cell.updateData(horse, i));
    // A refresh would send the new ones away unseen.
    for (const { node } of [this.btnNormal, this.btnPremium]) noticeOthers(node, offers.ids);
    // Before the server's first answer there are no offers to draw, and the texts and the wish
    // below stay as they are.
    if (!catchInfo) return;
    this.updateFree();
    const wish = horseRow(catchInfo.wishTmpId);
    // Without a row for the wished horse the sign stands in for its picture.
    this.signWish.active = !wish;
    this.imgWish.loadSpriteFrame(wish && UrlConfig.getItemIconById(wish.itemId));
    const holdsCard = YuekaPto.isOpenForever;
    // With the card, paid refreshes count down: if the setting is 50 and 12 are paid, 38 are left.
    // Without it the full 50 is shown, together with the condition for getting the benefit.
    const times = misc().safeTriggerTimes - (holdsCard ? catchInfo.paiedCnt : 0);
    const condition = holdsCard ? "" : "(开通终身卡权益)";
    this.lblSafe.text = `<color=#5e5550>刷新<color=#af6045>${times}</color>次后，必定出现橙色坐骑${condition}</color>`;
  }

  private updateFree() {
    const { maxFreeRefresh } = misc();
    // With 5 free refreshes a day's display goes from "5/5" down; a used count above the limit,
    // say 7, still gives "0/5" and a button that cannot be used. Without catchInfo none count as
    // used.
    const left = Math.max(0, maxFreeRefresh - (HorseCatchPto.catchInfo?.freeCnt ?? 0));
    this.lblFree.text = `${left}/${maxFreeRefresh}`;
    setUsable(this.btnNormal, left > 0);
  }
}

/** The horses on offer; one that has been tamed is another one than before. */
const offersNow = () => known(HorseCatchPto.catchInfo?.hList ?? [], ({ hid, tmpId }) => hid || tmpId);

/** Refreshes, but not without a question while an orange horse could still be tamed. */
function leaveOffers(refresh: () => unknown) {
  // Nothing happens before the offers are known, or while the refresh itself says that it holds
  // things up.
  if (!HorseCatchPto.catchInfo || HorseCatchPto.refresh.holdsUp()) return;
  const { things, ids } = offersNow();
  // A tamed orange horse has a hid and no longer counts, so it does not bring up the question.
  if (!things.some((horse) => !horse.hid && qualityOf(horse) === GeneralQuality.ORANGE)) {
    refresh();
    return;
  }
  // The ids from the moment of the question are kept in this closure. When it is renewed after new
  // catch info, they are compared with the ids of that moment: the same horses bring the same
  // question, others bring none.
  const question: SureTipParams = {
    text: "存在可驯服的橙色坐骑，是否继续刷新",
    // True only if the refresh gives exactly false. The free way returns nothing, so it gives
    // false here; the paid way passes on what its request returned.
    sureFun: () => refresh() === false,
    renewal: {
      after: EventConfig.HORSE_CATCH_INFO,
      // Once others stand there, nobody has seen yet what he would send away.
      ask: () => (standsElse(ids, offersNow().ids) ? undefined : question),
    },
  };
  SureTipView.openSureTip(question);
}

/** Where there are advertisements, the server refreshes when one has been watched. */
function refreshForFree() {
  // No request is sent from here in this case; the new horses arrive through the usual catch info.
  if (ClientConfig.isSupportAds) playAd(REFRESH_AD);
  else HorseCatchPto.rpc_server_horse_catch_list_refresh(RefreshKind.Normal);
}

/**
 * The price is checked before the question, so a player who cannot pay is not asked whether to
 * give up an orange horse.
 */
function refreshForLassos() {
  const { id, amount } = priceOf(misc().refreshCost);
  if (ItemPto.checkItemEnough(id, amount))
    leaveOffers(() => HorseCatchPto.rpc_server_horse_catch_list_refresh(RefreshKind.Premium));
}
