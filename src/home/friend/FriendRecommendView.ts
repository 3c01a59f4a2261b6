import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear, playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { FriendPto } from "./FriendPto";
import { FriendRecommendItem } from "./FriendRecommendItem";

/** Finds new friends: by name or uid, or those whom the server suggests. */
export class FriendRecommendView extends Popup {
  @BindView(EditBox) private edName!: EditBox;
  @BindView(Button) private btnSearch!: Button;
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) private btnChange!: Button;

  override onEnable() {
    hear(this, this.show, EventConfig.FRIEND_REC_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.edName.text = "";
    // An empty list means that nobody was found, which only the answer can tell.
    if (FriendPto.recommended.length) this.show();
    this.ask("");
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSearch) this.ask(this.edName.text.trim());
    else if (button === this.btnChange) this.ask("");
  }

  /** Looks for players of this name or uid; "" for suggestions. */
  private ask(wanted: string) {
    this.keepFresh(() => FriendPto.rpc_server_friend_recommend(wanted));
  }

  private show() {
    fillList(
      this.itemList,
      FriendRecommendItem,
      knownBy(FriendPto.recommended, "uid"),
      (row, person) => row.updateData(person),
      this.nodeEmpty,
    );
  }
}
