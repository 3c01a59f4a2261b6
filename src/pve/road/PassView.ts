/*
 * Draws the chapter road and sends the player on to the fight, the idle income or the chapter
 * reward. PvePto holds the state, and two events bring its changes: PASS_UPDATE redraws title,
 * land, trail and reward, PASS_HOOK_UPDATE the cart. A full income opens its popup by itself, at
 * most once per showing, which the _isOpen flag ensures. The chapter reward button relies on the
 * stage stored when the reward was last drawn, so drawing must come before the click.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseView } from "@/foundation/view/BaseView";
import {
  followDot,
  hear,
  openView,
  playClick,
  saysLocked,
  showDot,
  showRules,
  showTips,
} from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { chapterTitle } from "./chapterTitle";
import { Highway } from "./Highway";
import { landPicture } from "./houseSlots";
import { IDLE_AD_ID, idleFill } from "./idleIncome";
import { PvePto } from "./PvePto";
import { TaxCart } from "./TaxCart";
import { Trail } from "./Trail";

/** The chapter road: the stages ahead, the cart with the idle income, and the chapter's reward. */
export class PassView extends BaseView {
  @BindView(Label) private passTitle!: Label;
  @BindView(Sprite) private imgLand!: Sprite;
  @BindView(Trail) private trail!: Trail;
  @BindView(Highway) private highway!: Highway;
  @BindView(TaxCart) private cart!: TaxCart;
  @BindView() private itemNode!: Node;
  @BindView(Label) private chapterLabel!: Label;
  @BindView(ItemRack) private itemList!: ItemRack;
  @BindView() private lblLocked!: Node;
  @BindView(Button) private btnChapterAward!: Button;
  @BindView(Button) private btnBattle!: Button;
  @BindView(Button) private btnAward!: Button;
  @BindView(Button) private btnOnhook!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnClose!: Button;
  @BindView() private chapterRed!: Node;
  @BindView() private freeRed!: Node;
  @BindView() private hookRed!: Node;

  /** The stage whose chapter reward is shown. */
  private _passId = 0;
  /** Whether the full income has opened its dialog in this showing. */
  private _isOpen = false;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.RES_HOOK, this.hookRed);
  }

  override onEnable() {
    hear(this, this.refresh, EventConfig.PASS_UPDATE);
    // Kept apart from refresh, because idle records arrive repeatedly and need not rebuild the
    // trail.
    hear(this, this.updateCart, EventConfig.PASS_HOOK_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // Cleared at each opening, so a full income may open its popup again in the new showing.
    this._isOpen = false;
    this.refresh();
    this.cart.refresh();
    this.initRedInfo(entry?.redDot);
    FeatureLinks.guide?.firstPve();
    // The answer comes back as PASS_HOOK_UPDATE and so reaches updateCart, which may open the
    // income popup.
    this.keepFresh(() => PvePto.rpc_server_pve_hook_info());
  }

  override updateARedPointNum(path: string) {
    // Picks the node by the dot's path; paths other than these two give undefined and are ignored.
    // The dot on the cart is followed separately in onLoad.
    const mark = { [RedDotConfig.CHAPTER]: this.chapterRed, [RedDotConfig.PASS_FREE]: this.freeRed }[path];
    if (mark) showDot(mark, path);
  }

  /** Lets the highway stand still. */
  cleanTime() {
    this.highway.enabled = false;
  }

  override onClickHandler(button: Button) {
    // Opened without a stage, so the popup takes the next one to fight.
    if (button === this.btnBattle) openView(ViewConfig.PASS_CHALLENGE);
    else if (button === this.btnAward) this.openIncome();
    else if (button === this.btnOnhook) this.openQuickIncome();
    else if (button === this.btnChapterAward) PvePto.rpc_server_pve_take_level_extra_reward(this._passId);
    else if (button === this.btnTips) showRules(TextConfig.PASS);
    else if (button === this.btnClose) this.closeView();
    playClick();
  }

  private refresh() {
    const { pveInfo, nowPassId } = PvePto;
    const stage = PvePto.getPassTable(nowPassId);
    // Before the server has told the progress nothing is drawn; the PASS_UPDATE sent with the
    // first record brings the view here again.
    if (!pveInfo || !stage) return;
    if (pveInfo.trigger) openView(ViewConfig.CHAPTER_TIP, pveInfo);
    this.passTitle.text = chapterTitle(stage.cid);
    this.imgLand.picture = landPicture(stage.cid);
    // Needs both the flag in the server's record and the feature unlocked: openLock gives a truthy
    // value while it is locked.
    this.btnOnhook.node.active = Boolean(pveInfo.isHook) && !openLock(UnLockConfig.GJ);
    // A finished road still has a nowPassId, its last stage, so the button must be hidden
    // explicitly.
    this.btnBattle.node.active = !PvePto.isRoadCleared;
    this.trail.show(nowPassId, stage.cid);
    this.showChapterReward();
    // Fights of the road deploy all soldiers by themselves until the player says otherwise.
    const autoDrop = LocalStorageConfig.UNITY_AUTO_DROP_SOLDIER;
    if (DeviceStore.get(autoDrop) === undefined) DeviceStore.set(autoDrop, "1");
  }

  private showChapterReward() {
    // Here canTake has three states. If the next untaken reward belongs to stage 10 and stage 9 is
    // the last cleared, it is false: the reward shows as locked, without a button. Once 10 is
    // cleared it is true and the button appears. When all are taken it is undefined and the whole
    // block is hidden.
    const { stageId = PvePto.nowPassId, canTake } = PvePto.nextChapterReward ?? {};
    const stage = PvePto.getPassTable(stageId);
    // Kept for the click, so that the request names the very stage whose reward is on show.
    this._passId = stageId;
    this.itemNode.active = canTake !== undefined;
    this.btnChapterAward.node.active = canTake === true;
    this.lblLocked.active = !canTake;
    if (!stage?.extraReward || !this.itemNode.active) return;
    this.chapterLabel.text = `${stage.cid}-${stage.lid}额外奖励`;
    this.itemList.showItems(stage.extraReward, canTake);
  }

  private updateCart() {
    // Stands before the early return, so the cart is redrawn with each record, whether or not the
    // popup opens.
    this.cart.refresh();
    const info = PvePto.pveHookInfo;
    // Lets through only a full income, with the feature unlocked and the popup not yet opened in
    // this showing. A fill of 0.99 still waits for a later record.
    if (!info || this._isOpen || openLock(UnLockConfig.GJ) || idleFill(info, ServerTime.now()) < 1) return;
    // The record comes late: by then the player, or a guide, may be on the way to a fight.
    if (!FeatureLinks.guide?.guiding && ViewManager.Instance.getTopView() === this) this.openIncome();
  }

  private openIncome() {
    if (!saysLocked(UnLockConfig.GJ)) {
      // Set for a click on the cart's button as well, so a player who has opened the income by
      // hand doesn't get it again unasked. While the feature is locked the flag stays untouched.
      this._isOpen = true;
      openView(ViewConfig.PASS_ONHOOK);
    }
  }

  private openQuickIncome() {
    // The count of purchases changes only with the next record, so while one is pending the check
    // below would work with an old number.
    if (PendingCall.holdsUp(PvePto.rpc_server_pve_quick_hook)) return;
    const isAdLeft = ClientConfig.isSupportAds && RewardAdHandler.getAdLeftPlayCnt(IDLE_AD_ID) > 0;
    // One open way is enough: with no purchases left but one advertisement, the popup still opens.
    if (PvePto.quickHookLeft > 0 || isAdLeft) openView(ViewConfig.ONHOOK_BUY);
    else showTips("今日购买已达上限");
  }
}
