/*
 * Builds the popup of friend requests: a scrolling list whose rows carry a refuse and an accept
 * button, and a notice for an empty list that starts hidden.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { FriendApplyItem } from "@/home/friend/FriendApplyItem";
import { FriendApplyView } from "@/home/friend/FriendApplyView";
import { personRow } from "./personRow";

/**
 * Button places count from the row's right edge, at 321: refuse spans 43 to 171 and accept 179 to
 * 307, leaving 8 between them.
 */
const applyItem = personRow(
  FriendApplyItem,
  "friend_apply_item",
  642,
  button("btnRefuse", "拒 绝", { x: -214, width: 128, height: 72, kind: "jade" }),
  button("btnAccept", "同 意", { x: -78, width: 128, height: 72 }),
);

/**
 * The list's width equals the row's 642; change both together.
 */
export default prefab(() =>
  headedPopup(
    FriendApplyView,
    "friend_apply_view",
    "好友申请",
    { height: 860, head: { picture: "res/ui/head/garden", height: 200 } },
    scrollList("itemList", {
      y: -44,
      width: 642,
      height: 712,
      lineGap: 10,
      topGap: 12,
      wells: "paper",
      tmpPrefab: applyItem,
    }),
    emptyState("nodeEmpty", "暂无好友申请", { active: false }),
  ),
);
