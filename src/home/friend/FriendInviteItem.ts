import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { Stage } from "@/foundation/unlock/Stage";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { BasicPto } from "@/home/player/BasicPto";
import { SDK } from "@/startup/sdk/SDK";
import { SharedType } from "@/startup/sdk/SDKConst";
import { FriendPto } from "./FriendPto";

/** A reward for inviting people to the game, and the invitation itself. */
export class FriendInviteItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblProgress!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;
  @BindView(Button) private btnInvite!: Button;
  @BindView(Button) private btnDraw!: Button;
  @BindView() private stamp!: Node;

  private rewardId = 0;

  updateData(rewardId: number) {
    const { count, reward } = FriendPto.inviteTable[rewardId];
    const isDrawn = FriendPto.isInviteDrawn(rewardId);
    const canDraw = FriendPto.canDrawInvite(rewardId);
    this.rewardId = rewardId;
    this.lblName.text = `成功邀请${count}位好友`;
    this.lblProgress.text = `${Math.min(FriendPto.inviteCount, count)}/${count}`;
    this.rewards.show(reward, isDrawn);
    this.btnDraw.node.active = canDraw;
    this.btnInvite.node.active = !canDraw && !isDrawn;
    this.stamp.active = isDrawn;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnDraw) FriendPto.rpc_server_friend_invite_draw(this.rewardId);
    else if (SDK.hasHost) SDK.share(SharedType.InviteFriend, BasicPto.playerInfo?.uid ?? 0);
    else Stage.tips.showTips("当前平台不支持分享");
  }
}
