/*
 * Lists FriendPto.applies when the popup is initialised and after each change that the server
 * reports. Accepting or refusing removes nothing here: rpc_client_friend_apply_list replaces the
 * whole list and then emits the event that redraws it. Somebody whom the server leaves in that
 * list therefore stays visible.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FriendApplyItem } from "./FriendApplyItem";
import { FriendPto } from "./FriendPto";

/** Those who want to be the player's friends. */
export class FriendApplyView extends Popup {
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    hear(this, this.show, EventConfig.FRIEND_APPLY_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    fillList(
      this.itemList,
      FriendApplyItem,
      knownBy(FriendPto.applies, "uid"),
      (row, person) => row.updateData(person),
      this.nodeEmpty,
    );
  }
}
