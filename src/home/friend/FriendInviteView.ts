import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { FriendInviteItem } from "./FriendInviteItem";
import { FriendPto } from "./FriendPto";

/** Rewards for inviting people to the game. */
export class FriendInviteView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private itemList!: List;

  private ids: string[] = [];

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
    this.itemList.setRenderHandler(this, (row, index) =>
      row.getComponent(FriendInviteItem)?.updateData(Number(this.ids[index])),
    );
  }

  override onEnable() {
    EventManager.Instance.on(EventConfig.FRIEND_INVITE_UPDATE, this.show, this);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    this.ids = Object.keys(FriendPto.inviteTable);
    this.itemList.numItems = this.ids.length;
  }
}
