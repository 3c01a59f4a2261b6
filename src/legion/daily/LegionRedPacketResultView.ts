/*
 * Shows how the opening of a packet has ended, and whether items has entries decides which of two
 * forms appears. With entries the title congratulates and the lower label stays blank; without
 * them the title says that the player was too slow and the label that the packet is used up.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import type { ItemTipExtra } from "@/home/items/protocol";
import type { RedPacket } from "./protocol";

/** What a packet has held; or, without items, the packet that could not be opened. */
export interface RedPacketResult {
  /**
   * Missing and empty mean the same here: the packet gave nothing.
   */
  items?: ItemAmount[];
  extra?: ItemTipExtra[];
  /**
   * May be undefined even after a failed opening, when the packet was no longer in the list.
   */
  player?: RedPacket;
}

/** An opened red packet. */
export class LegionRedPacketResultView extends BaseView {
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblEmpty!: Label;
  @BindView(Button) protected btnSure!: Button;

  override initView(entry: ViewInfo, result: RedPacketResult) {
    super.initView(entry, result);
    const { items = [], player } = result;
    this.rewards.show(items);
    this.lblTitle.text = items.length ? "恭喜获得" : "手慢了";
    // With a giver named Li the text reads "Li的红包", then "已被领完" on a second line; without a giver
    // it begins at "红包".
    this.lblEmpty.text = items.length ? "" : `${player ? `${player.name}的` : ""}红包\n已被领完`;
  }

  override onClickHandler() {
    playClick();
    this.closeView();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LEGION_RED_PACKET_RESULT: LegionRedPacketResultView;
  }
}
