import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick, setUsable } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { FriendPto } from "./FriendPto";

/** Asks a player to be friends. Once that is done, or if they are friends, it can only be read. */
export class AddFriendButton extends BaseComponent {
  @BindView(Label) private label!: Label;

  private uid = 0;

  override onLoad() {
    this.getComponent(Button)?.onClick(() => {
      playClick();
      FriendPto.rpc_server_friend_apply(this.uid);
    });
  }

  override onEnable() {
    hear(this, this.write, EventConfig.FRIEND_UPDATE, EventConfig.FRIEND_REC_UPDATE);
  }

  /** Makes it the button of this player. */
  show(uid: number) {
    this.uid = uid;
    this.write();
  }

  private write() {
    const isFriend = FriendPto.friends.some(({ uid }) => uid === this.uid);
    const isAsked = FriendPto.asked.has(this.uid);
    this.label.text = isFriend ? "已是好友" : isAsked ? "已申请" : "加好友";
    setUsable(this.getComponent(Button)!, !isFriend && !isAsked);
  }
}
