import { BindView } from "@/foundation/view/ViewDecorator";
import { AddFriendButton } from "./AddFriendButton";
import { PersonItem } from "./PersonItem";
import type { Friend } from "./protocol";

/** Somebody whom the player may ask to be friends. */
export class FriendRecommendItem extends PersonItem {
  @BindView(AddFriendButton) private btnAdd!: AddFriendButton;

  override updateData(person: Friend) {
    super.updateData(person);
    this.btnAdd.show(person.uid);
  }
}
