/*
 * Builds a full page with a counter in the header, a tab strip in the footer and three lists
 * between them, for missions, score thresholds and shop gifts.
 */
import { ActivityFengjinView } from "@/activities/fengjin/ActivityFengjinView";
import { FengjinShopItem } from "@/activities/fengjin/FengjinShopItem";
import { headAndLists, missionList, PAGE_ROW, pageList } from "@/activities/layouts/pages";
import { prefab } from "@/engine/layout";
import { pageView } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { lockTab, tabStrip } from "@/foundation/kit/lists";
import { giftRow, thresholdRow } from "@/foundation/kit/rows";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";

/**
 * listScore and listShop start inactive, which leaves the place to the mission list until one of
 * them is switched on. Three tabs of 202 take up 606 of the strip's 614.
 */
export default prefab(() =>
  pageView(
    ActivityFengjinView,
    "activity_fengjin_view",
    "封金",
    {
      header: [counter("res1", { x: -278 })],
      footer: [tabStrip("itemTap", { x: 54, width: 614, height: 88, tab: lockTab, tabWidth: 202 })],
    },
    ...headAndLists(
      missionList(),
      pageList("listScore", {
        tmpPrefab: thresholdRow(ThresholdRow, PAGE_ROW),
        wells: "paper",
        active: false,
      }),
      pageList("listShop", { tmpPrefab: giftRow(FengjinShopItem, PAGE_ROW), wells: "paper", active: false }),
    ),
  ),
);
