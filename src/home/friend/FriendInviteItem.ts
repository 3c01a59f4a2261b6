/*
 * Combines a row of the invitation table with the player's count and the rewards already taken,
 * and hands the result to ThresholdRow together with what its claim and go actions do.
 */
import { showTips } from "@/foundation/view/habits";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { BasicPto } from "@/home/player/BasicPto";
import { SDK } from "@/startup/sdk/SDK";
import { SharedType } from "@/startup/sdk/SDKConst";
import { FriendPto } from "./FriendPto";

/** A reward for inviting people to the game, and the invitation itself. */
export class FriendInviteItem extends ThresholdRow {
  /** Shows the reward of this id. */
  updateData(rewardId: number) {
    // The id must be a key of the table, since a missing row would throw here; FriendInviteView
    // takes its ids from the same table.
    const { count, reward } = FriendPto.inviteTable[rewardId];
    this.show({
      title: `成功邀请${count}位好友`,
      rewards: reward,
      progress: Math.min(FriendPto.inviteCount, count),
      goal: count,
      isClaimed: FriendPto.isInviteDrawn(rewardId),
      claim: () => FriendPto.rpc_server_friend_invite_draw(rewardId),
      go: invite,
    });
  }
}

function invite() {
  // The invitation carries the player's uid, or 0 while the player's info is absent.
  if (SDK.canShare) SDK.share(SharedType.InviteFriend, BasicPto.playerInfo?.uid ?? 0);
  else showTips("当前平台不支持分享");
}
