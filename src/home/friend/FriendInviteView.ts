import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FriendInviteItem } from "./FriendInviteItem";
import { FriendPto } from "./FriendPto";

/** Rewards for inviting people to the game. */
export class FriendInviteView extends Popup {
  @BindView(List) private itemList!: List;

  private ids: string[] = [];

  override onLoad() {
    super.onLoad();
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
