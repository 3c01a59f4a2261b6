/*
 * Shows one button for a legion red packet and one for helping members, each active only while its
 * Pto reports something to do. A click only sends a request; the buttons change when an update
 * event arrives or redraw is called. The packet button also wobbles while it is there, and the
 * running tween is kept so that it can be stopped.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { type Tween, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { LegionHelpPto } from "@/legion/daily/LegionHelpPto";
import { LegionRedPacketPto } from "@/legion/daily/LegionRedPacketPto";
import { PendingCall } from "@/startup/rpc/PendingCall";

/** What the player's legion calls for: a red packet to open, members to help. */
export class LegionCalls extends BaseComponent {
  @BindView(Button) private btnLegionRedPacket!: Button;
  @BindView(Button) private btnLegionHelp!: Button;
  @BindView() private helpRed!: Node;

  private _redPacketTween: Tween<Node> | undefined;

  /** Shows what there is to do. */
  redraw() {
    this.showPacket();
    this.btnLegionHelp.node.active = LegionHelpPto.hesHelpInfo();
  }

  override onLoad() {
    followDot(this, RedDotConfig.LEGION_HELP, this.helpRed);
  }

  override onEnable() {
    hear(this, this.showPacket, EventConfig.LEGION_RED_PACKET_UPDATE);
    hear(this, this.onHelpList, EventConfig.LEGION_HELP_INFO_UPDATE);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnLegionHelp) {
      LegionHelpPto.rpc_server_legion_help_do_help_all();
      return;
    }
    // Takes the first packet of the list; when the list is empty, the click sends nothing.
    const [packet] = LegionRedPacketPto.packIdList;
    if (packet) LegionRedPacketPto.rpc_server_legion_redpack_draw(packet.packId);
  }

  private showPacket() {
    const { node } = this.btnLegionRedPacket;
    node.active = LegionRedPacketPto.hasRedPacket();
    // Updates may come while the button already wobbles; ??= keeps that tween instead of starting
    // a second one on the same node.
    if (node.active) this._redPacketTween ??= wobble(node);
    else {
      this._redPacketTween?.stop();
      // Cleared so that the next packet starts a new tween.
      this._redPacketTween = undefined;
    }
  }

  /** The new list is the server's only answer to a help. */
  private onHelpList() {
    // The list can also arrive unasked, so the tip depends on the pending call.
    if (PendingCall.answeredArgs(LegionHelpPto.rpc_server_legion_help_do_help_all)) showTips("协助成功");
    this.btnLegionHelp.node.active = LegionHelpPto.hesHelpInfo();
  }
}

/** Shakes a button every few seconds, until it is stopped. */
function wobble(button: Node) {
  // A tween stopped midway can leave the button tilted, so each start begins upright. One round
  // takes 0.8 seconds of shaking and 2 of rest.
  button.angle = 0;
  return tween(button)
    .to(0.1, { angle: 9 })
    .to(0.2, { angle: -9 })
    .to(0.2, { angle: 9 })
    .to(0.2, { angle: -9 })
    .to(0.1, { angle: 0 })
    .delay(2)
    .forever()
    .start();
}
