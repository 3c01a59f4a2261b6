/*
 * Lists the waiting packets together with the prizes they may hold and the activity gathered
 * towards the next one. What can change is drawn by show, on opening and at each of the two
 * events, from LegionRedPacketPto and LegionActivityPto. The prizes come from configuration alone
 * and are therefore set once, in initView.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { fillList, hear, playClick, showRules } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { List } from "@/foundation/widget/list/List";
import { legionMisc } from "../rows";
import { LegionActivityPto } from "./LegionActivityPto";
import { LegionRedPacketItem } from "./LegionRedPacketItem";
import { LegionRedPacketPto } from "./LegionRedPacketPto";

/** The red packets that wait for the player, and what they may hold. */
export class LegionRedPacketView extends Popup {
  @BindView(Label) private lblLeft!: Label;
  @BindView(ProgressBar) private barActive!: ProgressBar;
  @BindView(Label) private lblActive!: Label;
  @BindView(RewardStrip) private prizes!: RewardStrip;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) protected btnTips!: Button;

  override onEnable() {
    hear(this, this.show, EventConfig.LEGION_RED_PACKET_UPDATE, EventConfig.LEGION_ACTIVE_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // Only the activity is asked for, as the bar depends on it. The packets are taken as
    // LegionRedPacketPto holds them.
    this.keepFresh(() => LegionActivityPto.rpc_server_legion_active_info());
    this.prizes.show(legionMisc().redPackShowArr.flatMap((one) => rewardsToArray(one)));
    this.show();
  }

  override onClickHandler() {
    playClick();
    showRules(TextConfig.LEGION_RED_PACKET);
  }

  private show() {
    const goal = legionMisc().redPackTriggerVal;
    // The bar starts over after each full goal. With a goal of 100, a score of 250 leaves 50, so
    // the bar stands at 0.5 and the label reads 50/100, while exactly 200 leaves 0. The goal must
    // not be 0, or the remainder is NaN. An unknown score counts as 0.
    const towardsNext = (LegionActivityPto.active ?? 0) % goal;
    this.lblLeft.text = `今日还可领取：${LegionRedPacketPto.redPackDailyCnt}个`;
    this.barActive.progress = towardsNext / goal;
    this.lblActive.text = `军团活跃度 ${towardsNext}/${goal}`;
    // The packId is what tells packets apart, here as in the draw request.
    fillList(
      this.list,
      LegionRedPacketItem,
      knownBy(LegionRedPacketPto.packIdList, "packId"),
      (cell, one) => cell.updateData(one),
      this.nodeEmpty,
    );
  }
}
