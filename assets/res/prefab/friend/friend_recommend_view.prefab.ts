/*
 * Builds the popup for finding new friends. A search box stands above a list of suggested players,
 * and a button below it is labelled for another batch. Rows combine the shared person row with the
 * shared add button.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { searchBox } from "@/foundation/kit/controls";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { FriendRecommendItem } from "@/home/friend/FriendRecommendItem";
import { FriendRecommendView } from "@/home/friend/FriendRecommendView";
import { addFriendButton } from "./addFriendButton";
import { personRow } from "./personRow";

/**
 * 94 left of the row's right edge puts the button from 152 to 302 in a row that ends at 321.
 */
const recommendItem = personRow(
  FriendRecommendItem,
  "friend_recommend_item",
  642,
  addFriendButton("btnAdd", { x: -94, width: 150, height: 72 }),
);

/**
 * The list ends at -370 and the button begins at -382, so a taller list soon runs into it.
 */
export default prefab(() =>
  headedPopup(
    FriendRecommendView,
    "friend_recommend_view",
    "添加好友",
    { height: 1000, head: { picture: "res/ui/head/garden", height: 200 } },
    searchBox("edName", "输入玩家名字或ID", { y: 356, width: 634, limit: 12 }),
    scrollList("itemList", {
      y: -30,
      width: 642,
      height: 680,
      lineGap: 10,
      topGap: 8,
      wells: "paper",
      tmpPrefab: recommendItem,
    }),
    emptyState("nodeEmpty", "没有找到玩家", { active: false }),
    button("btnChange", "换一批", { y: -420, height: 76, kind: "jade" }),
  ),
);
