/*
 * Shows the score, the doubles left and the charm's price, and sends the request that spends a
 * charm. `initView` fills the page once; afterwards the info event has `updateInfo` read
 * `MillionForgePto` again, so the page keeps no count of its own. A click must pass the stop check
 * before it leads to the forge or to `useCharm`. The use event then comes back as a tip.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { Mission_Type } from "@/home/missions/MissionConst";
import { ACT_Id } from "../ACT_Id";
import { MissionList } from "../common/MissionList";
import { refuseIfStopped } from "../common/screens";
import { lastEntry } from "../rules";
import { RankDoors } from "../weekly/RankDoors";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { MillionForgePto } from "./MillionForgePto";

const ACT = ACT_Id.MILLION_FORGE;

/** The million forge's page: the score, the charm that doubles it, and the missions. */
export class MillionForgeView extends BaseView {
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView(RankDoors) private doors!: RankDoors;
  @BindView(Label) private lblScore!: Label;
  @BindView(Label) private lblDouble!: Label;
  @BindView(Button) private btnUse!: Button;
  @BindView(Button) private btnForge!: Button;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private redUse!: Node;
  @BindView(MissionList) private list!: MissionList;

  /**
   * Read once when the page is built. The price label and the stock check share it, so the cost
   * shown is the cost tested.
   */
  private readonly charm = lastEntry(MillionForgePto.misc.doubleCost);

  override onEnable() {
    hear(this, this.updateInfo, EventConfig.MILLION_FORGE_INFO_UPDATE);
    hear(this, this.onCharmUsed, EventConfig.MILLION_FORGE_USE_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.lblTime.follow(() => WeeklyActPto.getExStopTime(ACT), "炼兵时间结束");
    this.doors.show(ACT);
    this.cost.show(this.charm.id, this.charm.amount);
    followDot(this, RedDotConfig.MILLION_FORGE_LIANBING_DO, this.redUse);
    this.list.show(Mission_Type.MILLION_FORGE_TASK);
    // Paints the values already held, since the listener runs only when the next event comes.
    this.updateInfo();
  }

  override onClickHandler(button: Button) {
    playClick();
    // Stands before both branches, so a stopped activity neither jumps to the forge nor spends a
    // charm.
    if (refuseIfStopped(ACT)) return;
    if (button === this.btnForge) JumpViewUtils.gotoForge();
    else if (button === this.btnUse) this.useCharm();
  }

  private updateInfo() {
    this.lblScore.text = String(MillionForgePto.score);
    this.lblDouble.text = `${MillionForgePto.doubleLeft}次`;
  }

  /**
   * The limit is tested before the cost, so a player at the limit gets that tip and sends nothing.
   * The count is not raised here; the label changes with the next info event.
   */
  private useCharm() {
    if (!MillionForgePto.canStoreCharm) showTips("双倍次数已达上限");
    else if (ItemPto.checkItemEnough(this.charm.id, this.charm.amount))
      MillionForgePto.rpc_server_million_forge_use();
  }

  private onCharmUsed() {
    showTips(`双倍积分次数+${MillionForgePto.misc.doubleTimes}`);
  }
}
