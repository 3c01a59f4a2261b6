/*
 * Shows a row for each entry of the invitation table, and redraws them once the server has
 * reported a new count or new rewards taken.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FriendInviteItem } from "./FriendInviteItem";
import { FriendPto } from "./FriendPto";

/** Rewards for inviting people to the game. */
export class FriendInviteView extends Popup {
  @BindView(List) private itemList!: List;

  override onEnable() {
    hear(this, this.show, EventConfig.FRIEND_INVITE_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    const ids = Object.keys(FriendPto.inviteTable);
    // Object keys are strings, but the taken rewards are kept as numbers and compared without
    // conversion, so "3" would not be found among them.
    fillList(this.itemList, FriendInviteItem, ids, (row, id) => row.updateData(Number(id)));
  }
}
