/*
 * Lays out the game guide: a strip of tabs over a grid of topics. The grid makes its cells from
 * the topic prefab, whose icon and name start empty.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { lockTab, scrollList, tabStrip } from "@/foundation/kit/lists";
import { headedPopup } from "@/foundation/kit/stages";
import { GameDescView } from "@/home/manual/GameDescView";
import { TopicItem } from "@/home/manual/TopicItem";

/**
 * Size of a cell and of its picture. Four doors with three gaps of 16 take 4 × 148 + 3 × 16 = 640,
 * exactly the list's width, so a wider door would cost a column.
 */
const DOOR = { width: 148, height: 138 };

const topicItem = prefab(() =>
  node(
    "topic_item",
    DOOR,
    use(TopicItem),
    image("ground", "door", DOOR),
    image("icon", "", { y: 18, width: 70, height: 70 }),
    text("lblName", "", {
      y: -44,
      size: 26,
      bold: true,
      serif: true,
      color: "#FFF1CF",
      outline: 5,
      fit: 132,
    }),
  ),
);

export default prefab(() =>
  headedPopup(
    GameDescView,
    "game_desc_view",
    "游戏攻略",
    { height: 712, head: { picture: "res/ui/head/hermitage", height: 200 } },
    tabStrip("itemTap", { y: 204, width: 642, tab: lockTab, tabWidth: 211 }),
    scrollList("itemList", {
      y: -80,
      width: 640,
      height: 468,
      columnGap: 16,
      lineGap: 14,
      topGap: 10,
      fade: false,
      wells: "paper",
      tmpPrefab: topicItem,
    }),
  ),
);
