/*
 * Shows the map with the player's stamina and runs a travel from click to finds. A click sends the
 * request; the result comes back as ADVENTURE_RESULT, the traveller then moves to the place found,
 * and on arrival one of two views is queued to show the finds. Clicks are ignored from the request
 * until the arrival. Stamina is never changed here, but redrawn whenever AdventurePto announces
 * it.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView, playClick, showDot, showRules, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import type { ItemInfo } from "@/home/items/protocol";
import { Winnings } from "@/home/items/Winnings";
import { LordPto } from "@/home/lord/LordPto";
import { lordRow } from "@/home/lord/lordRank";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { AdventurePto } from "./AdventurePto";
import { Traveller } from "./Traveller";

/** The map of the provinces, to one of which each travel leads. */
export class AdventureView extends BaseView {
  @BindView(CommonPopupBg1) private bgCommon!: CommonPopupBg1;
  @BindView() private placePos!: Node;
  @BindView(Traveller) private imgChar!: Traveller;
  @BindView() private nodeContent!: Node;
  @BindView() private nodeEmpty!: Node;
  @BindView(ProgressBar) private barStrength!: ProgressBar;
  @BindView(Label) private lblStrength!: Label;
  @BindView(Label) private lblLeftTime!: Label;
  @BindView(Toggle) private tgBatch!: Toggle;
  @BindView(Button) private btnAdventure!: Button;
  @BindView(Button) private btnAddStrength!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private red0!: Node;

  /** Whether the traveller is on his way: from a travel's request to its finds no button counts. */
  private _isAdventuring = false;
  /** What the traveller is on his way to. */
  private readonly winnings = new Winnings();

  override onLoad() {
    super.onLoad();
    this.bgCommon.setCloseCallBack(this.closeView, this);
    this.tgBatch.change.on(this.checkTenFold, this);
    // The places share the handler of the other buttons, which tells them apart by node name. A
    // child without a button is skipped.
    for (const place of this.placePos.children)
      place.getComponent(Button)?.onClick(this.onClickHandler, this);
  }

  override onEnable() {
    hear(this, this.showStrength, EventConfig.ADVENTURE_INFO);
    hear(this, this.onResult, EventConfig.ADVENTURE_RESULT);
    // The event brings new stamina, but the countdown between two events has to be redrawn each
    // second.
    this.schedule(this.showLeftTime, 1);
  }

  override onDisable() {
    // The view can be closed while the traveller is still on his way, before the callback in
    // onResult has taken the winnings.
    this.winnings.show();
    super.onDisable();
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.initRedInfo(entry?.redDot);
    this.keepFresh(() => AdventurePto.rpc_server_adventure_info());
  }

  override updateARedPointNum() {
    showDot(this.red0, RedDotConfig.MAIN_PLAY_ADVENTURE);
  }

  override onClickHandler(button: Button) {
    // Two guards cover one travel: the pending call from request to answer, then the flag from
    // answer to arrival. Without them a second travel could start during the first. An ignored
    // click makes no sound either.
    if (this._isAdventuring || PendingCall.holdsUp(AdventurePto.rpc_server_adventure)) return;
    if (button === this.btnAdventure) this.travel();
    else if (button === this.btnAddStrength) openView(ViewConfig.ADVENTURE_USE_VIEW);
    else if (button === this.btnTips) showRules(TextConfig.ADVENTURE);
    else
      openView(ViewConfig.ADVENTURE_REWARD_PREVIEW, {
        placeId: button.node.name.replace("btnPlace", ""),
      });
    playClick();
  }

  private showStrength() {
    const { leftStrength, misc } = AdventurePto;
    // The content replaces the empty state only here, once AdventurePto has announced a stamina.
    this.nodeContent.active = true;
    this.nodeEmpty.active = false;
    this.lblStrength.text = `体力：${leftStrength}/${misc.maxEnergy}`;
    this.barStrength.progress = leftStrength / misc.maxEnergy;
    // At full stamina no point is awaited, so the countdown is hidden.
    this.lblLeftTime.node.active = leftStrength < misc.maxEnergy;
    this.showLeftTime();
  }

  /**
   * An arrow kept in a field holds on to this when the timer calls it.
   */
  private readonly showLeftTime = () => {
    const { leftTime } = AdventurePto;
    // Once the time has run out the last text stays, rather than a negative one, until the server
    // tells the next time.
    if (leftTime >= 0) this.lblLeftTime.text = `${TimeUtils.CD2StrNum(leftTime)}后恢复1点体力`;
  };

  private checkTenFold() {
    const { tenLevel } = AdventurePto.misc;
    // Switching off is always allowed; switching on needs the level. With tenLevel 8, a lord of
    // level 7 sees the toggle spring back with a tip, while level 8 keeps it.
    if (!this.tgBatch.checked || LordPto.info.lv >= tenLevel) return;
    this.tgBatch.checked = false;
    showTips(`达到${lordRow(tenLevel)?.name ?? "更高官职"}解锁十连游历`);
  }

  private travel() {
    const isTenFold = this.tgBatch.checked;
    // A ten-fold travel needs 10 points and a single one 1: with 9 left, only the single one is
    // sent. The stamina is not lowered here; the server's answer does that.
    if (AdventurePto.leftStrength < (isTenFold ? 10 : 1)) showTips("体力不足");
    else AdventurePto.rpc_server_adventure(Number(isTenFold));
  }

  private onResult(isSuccess: boolean, isTenFold: boolean, placeId: number, list: ItemInfo[]) {
    // A failed or empty result ends before the flag is raised, so the buttons count again at once.
    if (!isSuccess || !list.length) return;
    this._isAdventuring = true;
    // The finds are held back during the walk and taken on arrival, so that the map does not give
    // them away too early.
    this.winnings.hold(list);
    this.imgChar.hurry(this.btnAdventure.node, this.placePos.find(`btnPlace${placeId}`), () => {
      this.winnings.take();
      // Only a single travel can show the top prize, judged by its first find. A place without a
      // row gives undefined, which matches no item id, so the plain view is used.
      const isTopPrize = !isTenFold && list[0].id === AdventurePto.getPlace(placeId)?.jackpotItemId;
      if (isTopPrize) ShowQueue.show(ViewConfig.ADVENTURE_FOUND_SP_VIEW, { placeId, reward: list[0] });
      else ShowQueue.show(ViewConfig.ADVENTURE_FOUND_VIEW, { placeId, list });
      // Lowered only on arrival; until then every click is dropped.
      this._isAdventuring = false;
    });
  }
}
