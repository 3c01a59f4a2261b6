/*
 * Builds the invitation popup, a headed dialog whose only content is a list of threshold rows
 * driven by `FriendInviteItem`.
 */
import { prefab } from "@/engine/layout";
import { scrollList } from "@/foundation/kit/lists";
import { thresholdRow } from "@/foundation/kit/rows";
import { headedPopup } from "@/foundation/kit/stages";
import { FriendInviteItem } from "@/home/friend/FriendInviteItem";
import { FriendInviteView } from "@/home/friend/FriendInviteView";

/**
 * The row is made 642 wide to match the list, which runs from y 312 down to -400.
 */
export default prefab(() =>
  headedPopup(
    FriendInviteView,
    "friend_invite_view",
    "邀请有礼",
    { height: 860, head: { picture: "res/ui/head/feast", height: 190 } },
    scrollList("itemList", {
      y: -44,
      width: 642,
      height: 712,
      lineGap: 10,
      topGap: 12,
      tmpPrefab: thresholdRow(FriendInviteItem, 642, "邀请"),
    }),
  ),
);
