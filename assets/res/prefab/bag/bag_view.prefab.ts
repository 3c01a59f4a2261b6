/*
 * Lays out the bag popup: a strip of tabs, a scrolling list of item cells and a notice for an
 * empty bag. The strip and the notice both start inactive, so at first only the list shows.
 */
import { node, prefab, use } from "@/engine/layout";
import { CELL, itemCell } from "@/foundation/kit/items";
import { lockTab, scrollList, tabStrip } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { BagItem } from "@/home/items/bag/BagItem";
import { BagView } from "@/home/items/bag/BagView";

const bagItem = prefab(() => node("bag_item", { width: CELL, height: CELL }, use(BagItem), itemCell("item")));

/**
 * The list stands on its lower edge at -500 and reaches up to 430, thus over the strip's place at
 * 386.
 */
export default prefab(() =>
  headedPopup(
    BagView,
    "bag_view",
    "背包",
    { height: 1060, head: { picture: "res/ui/head/store", height: 180 } },
    tabStrip("itemTap", { y: 386, width: 642, tab: lockTab, tabWidth: 317, active: false }),
    scrollList("itemList", {
      y: -500,
      anchorY: 0,
      width: 640,
      height: 930,
      columnGap: 14,
      lineGap: 14,
      leftGap: 2,
      topGap: 16,
      wells: "paper",
      tmpPrefab: bagItem,
    }),
    emptyState("nodeEmpty", "背包空空如也", { active: false }),
  ),
);
