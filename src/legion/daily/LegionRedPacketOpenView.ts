/*
 * Lets the player decide whether to open one packet. initView shows the giver and keeps the
 * packet's id, which the open button later sends with the draw request. What the packet held is
 * shown by LegionRedPacketResultView, not here.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { LegionRedPacketPto } from "./LegionRedPacketPto";
import type { RedPacket } from "./protocol";

/** A red packet in the player's hand; the server's answer closes it. */
export class LegionRedPacketOpenView extends BaseView {
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;
  @BindView(Button) private btnOpen!: Button;
  @BindView(Button) protected btnClose!: Button;

  private packId = 0;

  override initView(entry: ViewInfo, packet: RedPacket) {
    super.initView(entry, packet);
    this.packId = packet.packId;
    this.head.updateData(packet.avatar);
    this.lblName.text = packet.name;
  }

  override onClickHandler(button: Button) {
    playClick();
    // Whatever is not btnOpen closes the view without a request, so a further button would do the
    // same until it gets a case of its own.
    if (button !== this.btnOpen) return this.closeView();
    closeWhenDone(this, LegionRedPacketPto.rpc_server_legion_redpack_draw(this.packId));
  }
}

/**
 * Ties the key to this class for the type checker only; it adds nothing at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LEGION_RED_PACKET_OPEN: LegionRedPacketOpenView;
  }
}
