import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FriendApplyItem } from "./FriendApplyItem";
import { FriendPto } from "./FriendPto";

/** Those who want to be the player's friends. */
export class FriendApplyView extends Popup {
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;

  override onLoad() {
    super.onLoad();
    this.itemList.setRenderHandler(this, (row, index) =>
      row.getComponent(FriendApplyItem)?.updateData(FriendPto.applies[index]),
    );
  }

  override onEnable() {
    EventManager.Instance.on(EventConfig.FRIEND_APPLY_UPDATE, this.show, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    this.itemList.numItems = FriendPto.applies.length;
    this.nodeEmpty.active = !FriendPto.applies.length;
  }
}
