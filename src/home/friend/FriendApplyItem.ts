/*
 * A row that turns its two buttons into the answers 1 and 0. The row itself stays as it is until
 * the server sends a new list.
 */
import { Button } from "@/engine/components/Button";
import { BindView } from "@/foundation/view/ViewDecorator";
import { FriendPto } from "./FriendPto";
import { PersonItem } from "./PersonItem";

/** Somebody who wants to be the player's friend. */
export class FriendApplyItem extends PersonItem {
  @BindView(Button) private btnAccept!: Button;
  @BindView(Button) private btnRefuse!: Button;

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    // Accepting goes through FriendPto.accept, which first checks for room; a refusal needs none
    // and is sent directly.
    if (button === this.btnAccept) FriendPto.accept(this.person.uid);
    else if (button === this.btnRefuse) FriendPto.rpc_server_friend_answer(this.person.uid, 0);
  }
}
