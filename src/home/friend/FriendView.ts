/*
 * Shows the friends that FriendPto holds and leads on to requests, search and invitations.
 * `initView` draws the list when the view opens, and the listener set in `onEnable` draws it again
 * on `FRIEND_UPDATE`; both go through `show`, which keeps no copy of its own. The two red dots are
 * tied to their nodes on loading and take no part in that drawing.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, followDot, hear, openView, playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { FriendItem } from "./FriendItem";
import { FriendPto } from "./FriendPto";

/** The player's friends, and the ways to more of them. */
export class FriendView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(Label) private lblCount!: Label;
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) private btnApply!: Button;
  @BindView() private applyRed!: Node;
  @BindView(Button) private btnFind!: Button;
  @BindView(Button) private btnInvite!: Button;
  @BindView() private inviteRed!: Node;

  override onLoad() {
    super.onLoad();
    followDot(this, RedDotConfig.FRIEND_APPLY, this.applyRed);
    followDot(this, RedDotConfig.FRIEND_INV, this.inviteRed);
  }

  override onEnable() {
    hear(this, this.show, EventConfig.FRIEND_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
    else if (button === this.btnApply) openView(ViewConfig.FRIEND_APPLY);
    else if (button === this.btnFind) openView(ViewConfig.FRIEND_REC);
    else if (button === this.btnInvite) openView(ViewConfig.FRIEND_INVITE);
  }

  /**
   * Reads FriendPto afresh and takes nothing from the event, so the new list must be in place
   * there before `FRIEND_UPDATE` goes out.
   */
  private show() {
    const { friends, most } = FriendPto;
    // With 12 friends and a limit of 50 this reads "12/50".
    this.lblCount.text = `${friends.length}/${most}`;
    // `uid` tells the friends apart, since name, rank and force may differ from one list to the
    // next.
    fillList(
      this.itemList,
      FriendItem,
      knownBy(friends, "uid"),
      (row, friend) => row.updateData(friend),
      this.nodeEmpty,
    );
  }
}
