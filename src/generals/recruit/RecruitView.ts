/*
 * Lets the player draw from a chosen pool and shows its price, free draw, wishes, count rewards
 * and advertisement. Choosing a pool sets the selected id, from which the pool and its cost are
 * looked up anew at each use. Events for pools, items, wishes and advertisements refresh the parts
 * they concern. A result is either passed straight on to the cards or held while the sun flares;
 * during that time no other draw or advertisement can be started here.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { onInk } from "@/foundation/kit/colors";
import { AudioManager } from "@/foundation/service/AudioManager";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ResLoader } from "@/foundation/service/ResLoader";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { BaseView } from "@/foundation/view/BaseView";
import {
  fillList,
  hear,
  openView,
  playClick,
  playEffect,
  showRules,
  whenChosen,
} from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "@/home/items/ItemPto";
import { playAd } from "@/shop/cards/ads";
import { MarketPto } from "@/shop/market/MarketPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { CountStagePanel } from "./CountStagePanel";
import { flareLevel, skipsAnimation } from "./drawn";
import type { RecruitPoolInfo } from "./protocol";
import { RateType } from "./RateType";
import { RecruitBtn } from "./RecruitBtn";
import { RecruitPto } from "./RecruitPto";
import { type PoolTab, RecruitTap } from "./RecruitTap";
import { RECRUIT_AD, WISHES } from "./rows";

/** The pool that the screen opens with. */
const FIRST_POOL = 1;
/** Seconds in which the sun flares before a result is shown. */
const FLARE = 1;
/**
 * Yields six paths, two for each number: the "chuxian" and the "g" prefab of 01, then those of 02
 * and 03.
 */
const CARD_EFFECTS = [1, 2, 3].flatMap((n) => [
  `effect/tx_ui_dj_ck2_chuxian_0${n}`,
  `effect/tx_ui_dj_ck2_g_0${n}`,
]);

/** The terrace on which generals are drawn. */
export class RecruitView extends BaseView {
  @BindView(ResItem) private res!: ResItem;
  @BindView(Label) private lblPool!: Label;
  @BindView(List) private tapList!: List;
  @BindView(RecruitBtn) private btn1!: RecruitBtn;
  @BindView(RecruitBtn) private btn10!: RecruitBtn;
  @BindView(RichText) private lblFixed!: RichText;
  @BindView(CountStagePanel) private countStage!: CountStagePanel;
  @BindView(Button) private btnRate!: Button;
  @BindView(Button) private btnRate10!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnToken!: Button;
  @BindView(Button) private btnWish!: Button;
  @BindView(Label) private lblWish!: Label;
  @BindView() private wishInForce!: Node;
  @BindView() private wishRed!: Node;
  @BindView(Button) private btnAd!: Button;
  @BindView(Label) private lblAd!: Label;
  @BindView() private adRed!: Node;
  @BindView(Toggle) private tgSkip!: Toggle;
  @BindView(Button) private btnClose!: Button;
  @BindView() private eftNode!: Node;

  /** The pools that are offered as tabs; with none, the first pool is the only one. */
  private readonly tapData: PoolTab[] = [];
  private _selectId = FIRST_POOL;
  /** The result that the sun is flaring for. */
  private announced: ItemAmount[] | undefined;

  override onLoad() {
    super.onLoad();
    // The callback gets its count as an argument, so both buttons share draw().
    for (const [button, count] of this.drawButtons) {
      button.updateData(count);
      button.bindCallBack(this.draw, this, count);
    }
    this.btn10.updateLblDesc("必得<color=#ffb238>橙色</color>及以上武将");
    this.res.bindCallBack(this.offerTokens, this);
    this.tgSkip.change.on(() => this.keepSkip());
    whenChosen(this.tapList, (i) => this.selectPool(this.tapData[i].recruitId));
  }

  override onEnable() {
    hear(this, this.showPool, EventConfig.UPDATE_RECRUIT_INFO);
    hear(this, this.showCosts, EventConfig.ITEM_UPDATE);
    hear(this, this.onResult, EventConfig.UPDATE_RECRUIT_RESULT);
    hear(this, this.endFlare, EventConfig.ON_VIEW_SHOW);
    hear(this, this.showAd, EventConfig.RPC_CLIENT_ADS_INFO);
    hear(this, this.updateUse, EventConfig.RECRUIT_WISH_UPDATE);
    // Tokens may have come while another screen covered this one.
    this.showPool();
  }

  /**
   * The pools are requested, but the screen fills at once from what is already known. The answer
   * raises UPDATE_RECRUIT_INFO, which runs showPool again.
   */
  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => RecruitPto.rpc_server_recruit_info());
    this.tapList.node.active = this.tapData.length > 0;
    fillList(this.tapList, RecruitTap, knownBy(this.tapData, "recruitId"), (tab, pool) =>
      tab.updateInfo(pool),
    );
    this.selectPool(FIRST_POOL);
    this.showAd();
    this.tgSkip.checked = skipsAnimation();
    // The card effects are loaded ahead only if the animation is going to play.
    if (!skipsAnimation())
      ResLoader.preLoad(null, CARD_EFFECTS, "prefab", () => console.log("----加载完成-----"));
  }

  override onClickHandler(button: Button) {
    // Checked before the click sound, so during the flare a press on this button has no effect at
    // all.
    if (button === this.btnAd && this.announced) return;
    playClick();
    if (button === this.btnClose) this.closeView();
    else if (button === this.btnAd) this.watchAd();
    else if (button === this.btnToken) this.onClickAdd();
    else if (button === this.btnWish) openView(ViewConfig.RECUIIT_WISH, this._selectId);
    else if (button === this.btnTips) showRules(TextConfig.RECRUIT);
    else if (button === this.btnRate || button === this.btnRate10)
      openView(ViewConfig.RECRUIT_RATE, { type: RateType.Recruit, id: this._selectId });
  }

  /** Opens the dialog about the item that draws are paid with. */
  onClickAdd() {
    if (this.cost) openView(ViewConfig.RECRUIT_BUY_VIEW, this.cost.id);
  }

  /** What has been drawn is shown even when the screen goes first. */
  override onDestroy() {
    super.onDestroy();
    // showResult clears the field, so cards that were already handed over are not queued a second
    // time.
    if (this.announced) RecruitPto.showCards(this.announced);
  }

  /**
   * Looked up each time because every answer from the server replaces the whole list; a kept pool
   * would go stale. Undefined until the first answer.
   */
  private get pool() {
    return RecruitPto.getRecuitInfo(this._selectId);
  }

  /**
   * Comes from the design table, so unlike the pool it is known before the server answers.
   */
  private get cost() {
    return RecruitPto.getCost(this._selectId);
  }

  private get drawButtons(): [RecruitBtn, count: number][] {
    return [
      [this.btn1, 1],
      [this.btn10, 10],
    ];
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  private selectPool(recruitId: number) {
    // Set first, because the pool and cost used by showPool depend on it.
    this._selectId = recruitId;
    const row = RecruitPto.getPoolTable(recruitId);
    // Only the first reward of the row is named. A pool without one leaves the label empty.
    const [fixed] = rewardsToArray(row?.reward);
    const item = fixed && ItemPto.getTable(fixed.id);
    this.lblPool.text = row?.name ?? "";
    this.lblFixed.text = item
      ? `每次点将可获得<color=${getQualityColor(item.quality)}>${item.name}*${fixed.amount}</color>`
      : "";
    // Dots are keyed by pool and count, so both buttons must be bound anew whenever the pool
    // changes.
    for (const [button, count] of this.drawButtons) button.bindRed(RecruitPto.getRedConfig(recruitId, count));
    this.showPool();
  }

  /**
   * Costs are shown before the check for the pool, so the price appears even while the server's
   * data is still awaited.
   */
  private showPool() {
    this.showCosts();
    if (!this.pool) return;
    this.updateTime(this.pool);
    this.countStage.show(this.pool);
    this.updateUse();
  }

  private showCosts() {
    const { cost } = this;
    if (!cost) return;
    this.res.setResType(cost.id);
    for (const [button, count] of this.drawButtons) button.showCost(cost, count);
  }

  /**
   * Zero means free now, a negative value means that no free draw is to come, and a positive one
   * starts the countdown. The old timer is removed first, so that repeated refreshes do not stack
   * up and a pool without a wait does not keep the last one's countdown.
   */
  private updateTime({ freeRemainTime }: RecruitPoolInfo) {
    this.unschedule(this.tick);
    this.btn1.setFreeState(freeRemainTime === 0);
    this.btn1.updateLblDesc(freeRemainTime === 0 ? "本次免费" : "");
    if (freeRemainTime <= 0) return;
    this.schedule(this.tick, 1);
    // Called directly so that the label, just emptied, shows the time without waiting for the
    // timer.
    this.tick();
  }

  /**
   * An arrow function held in a field keeps one identity, which lets unschedule find what schedule
   * was given. A wait of 90 seconds, read 30 seconds after the pools came, shows 60. At zero the
   * button is not made free here: the pools are requested, and their answer leads back to
   * updateTime, which stops the timer.
   */
  private readonly tick = () => {
    const wait = RecruitPto.getFreeWait(this._selectId);
    if (wait > 0) this.btn1.updateLblDesc(`<color = #56f391>${TimeUtils.CD2StrNum(wait)}</color>后免费`);
    else RecruitPto.rpc_server_recruit_info();
  };

  /**
   * Counts the list that the server has agreed to, not one still being asked for as getWishes
   * would. An unknown pool counts as having no wishes.
   */
  private updateUse() {
    const isInForce = (this.pool?.wishList.length ?? 0) >= WISHES;
    this.lblWish.text = isInForce ? "已启用" : "未启用";
    this.lblWish.color = isInForce ? onInk.gain : "#CB765F";
    this.wishInForce.active = isInForce;
    this.wishRed.active = !isInForce;
  }

  /**
   * The button disappears when no plays are left or advertisements are not supported. The label
   * shows plays left out of the allowed count, such as 2/5. The dot has its own check, so it can
   * be dark while plays remain.
   */
  private showAd() {
    const left = RewardAdHandler.getAdLeftPlayCnt(RECRUIT_AD);
    this.btnAd.node.active = ClientConfig.isSupportAds && left > 0;
    this.lblAd.text = `${left}/${RewardAdPto.getAdTabel(RECRUIT_AD)?.count ?? 0}`;
    this.adRed.active = RewardAdHandler.checkAdCanPlay(RECRUIT_AD);
  }

  // ---- what the player does ----------------------------------------------------------------------------------------

  private draw(count: number) {
    if (this.announced || !RecruitPto.canDraw(this._selectId, count)) return;
    // The pool is noted only if the call reports that it went out. The result view copies this id
    // for its price and its next draw.
    if (RecruitPto.rpc_server_recruit(this._selectId, count)) RecruitPto.recruitId = this._selectId;
  }

  private watchAd() {
    // Noted before the advertisement starts, so that the cards it brings are shown for the pool
    // selected now.
    RecruitPto.recruitId = this._selectId;
    playAd(RECRUIT_AD);
  }

  private offerTokens() {
    // A pool without a price has no item to offer, so the press does nothing.
    if (this.cost) MarketPto.offerFastBuy({ itemId: this.cost.id, fastBuyKey: "", counts: 1 });
  }

  private keepSkip() {
    playClick();
    DeviceStore.set(LocalStorageConfig.RECRUIT_SKIP_ANI, this.tgSkip.checked ? "1" : "0");
  }

  private onResult(items: ItemAmount[]) {
    // With the result view already open a flare would play behind it. The cards go straight to the
    // queue, which waits until that view is closed.
    if (skipsAnimation() || ViewManager.Instance.isOpen(ViewConfig.RECRUIT_RESULT_VIEW)) {
      this.showResult(items);
      return;
    }
    // Holding the items blocks draw() and the advertisement button, and lets onDestroy still
    // deliver them if the screen goes within the second of the flare.
    this.announced = items;
    this.btnClose.node.active = false;
    this.eftNode.active = true;
    AudioManager.ins.playSound(AudioConfig.DRAW_QUA);
    playEffect(`tx_ui_dj_ck2_0${flareLevel(items)}`, this.eftNode);
    this.scheduleOnce(() => this.showResult(items), FLARE);
  }

  /**
   * Ends the hold on new draws and brings back the close button. The flare itself stays lit until
   * endFlare sees the result view appear, so there is no gap before the cards.
   */
  private showResult(items: ItemAmount[]) {
    this.announced = undefined;
    this.btnClose.node.active = true;
    RecruitPto.showCards(items);
  }

  /** The sun goes down behind the cards. */
  private endFlare({ viewName }: ViewInfo) {
    // The event tells of other views too, so the name is compared before the effect is switched
    // off.
    if (viewName === ViewConfig.RECRUIT_RESULT_VIEW.viewName) this.eftNode.active = false;
  }
}
