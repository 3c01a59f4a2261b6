/*
 * Fills one figure of the room's crowd with a player's avatar and name. YzCrowd creates the figure
 * from its prefab, places it, and then calls updateData with the player's record.
 */
import { Label } from "@/engine/components/Label";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import type { YzRoomPlayer } from "./protocol";

/** A player who is in the room. */
export class YzPlayerItem extends BaseComponent {
  @BindView(PlayerHead) private head!: PlayerHead;
  @BindView(Label) private lblName!: Label;

  /** Shows a player. */
  updateData({ name, avatar }: YzRoomPlayer) {
    this.head.updateData(avatar);
    this.lblName.text = name;
  }
}
