import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { BindView } from "@/foundation/view/ViewDecorator";
import { FriendPto } from "./FriendPto";
import { PersonItem } from "./PersonItem";
import type { Friend } from "./protocol";

/** Somebody whom the player may ask to be friends. */
export class FriendRecommendItem extends PersonItem {
  @BindView(Button) private btnAdd!: Button;
  @BindView(Label) private lblAdd!: Label;

  override updateData(person: Friend) {
    super.updateData(person);
    const isAsked = FriendPto.asked.has(person.uid);
    this.lblAdd.text = isAsked ? "已申请" : "加好友";
    this.btnAdd.interactable = !isAsked;
    NodeUtils.setGray(this.btnAdd.node, isAsked);
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    if (button === this.btnAdd) FriendPto.rpc_server_friend_apply(this.person.uid);
  }
}
