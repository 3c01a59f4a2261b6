import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { FriendApplyItem } from "./FriendApplyItem";
import { FriendPto } from "./FriendPto";

/** Those who want to be the player's friends. */
export class FriendApplyView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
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
