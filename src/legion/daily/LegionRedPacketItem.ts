/*
 * Shows one waiting packet with its giver's picture and name. A touch asks nothing of the server:
 * it hands the packet to the open view, or tells the player that today's openings are used up.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { LegionRedPacketPto } from "./LegionRedPacketPto";
import type { RedPacket } from "./protocol";

/** A red packet with its giver; a touch takes it into the hand. */
export class LegionRedPacketItem extends ListItem {
  @BindView(Button) protected btnPacket!: Button;
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView() private red!: Node;

  private packet!: RedPacket;

  /** Shows a packet. */
  updateData(packet: RedPacket) {
    this.packet = packet;
    this.head.updateData(packet.avatar);
    this.lblName.text = packet.name;
    // The same for every row, since it depends on the whole list and the day's remaining count,
    // not on this packet.
    this.red.active = LegionRedPacketPto.hasRedPacket();
  }

  override onClickHandler() {
    playClick();
    // Asked again at the touch, because the count may have changed since the row was drawn.
    if (LegionRedPacketPto.hasRedPacket()) openView(ViewConfig.LEGION_RED_PACKET_OPEN, this.packet);
    else showTips("今日领取次数已用完");
  }
}
