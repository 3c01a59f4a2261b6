import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, openView, playClick } from "@/foundation/view/habits";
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
    this.itemList.setRenderHandler(this, (row, index) =>
      row.getComponent(FriendItem)?.updateData(FriendPto.friends[index]),
    );
    followDot(this, RedDotConfig.FRIEND_APPLY, this.applyRed);
    followDot(this, RedDotConfig.FRIEND_INV, this.inviteRed);
  }

  override onEnable() {
    EventManager.Instance.on(EventConfig.FRIEND_UPDATE, this.show, this);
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

  private show() {
    const { length } = FriendPto.friends;
    this.lblCount.text = `${length}/${FriendPto.most}`;
    this.itemList.numItems = length;
    this.nodeEmpty.active = length === 0;
  }
}
