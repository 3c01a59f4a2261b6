/*
 * Gift page of the token activity: a daily gift row, a jackpot threshold row and a scrolling list
 * of further gifts. The two single rows reuse the list row prefabs, taken out of their lists and
 * set in place by hand.
 */
import { DIALOG_ROW } from "@/activities/layouts/pages";
import { ActTktGiftItem } from "@/activities/token/ActTktGiftItem";
import { ActTktGiftView } from "@/activities/token/ActTktGiftView";
import { type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { scrollList } from "@/foundation/kit/lists";
import { giftRow, thresholdRow } from "@/foundation/kit/rows";

/** A row that stands by itself. */
function single(name: string, { root }: Prefab, y: number): NodeSpec {
  // Name and y come after the spreads so that they win over the row's own, and the prefab's root
  // stays unchanged.
  return { ...root, name, settings: { ...root.settings, y } };
}

/**
 * The list is 348 high around -174, so it runs from 0 down to -348, just inside the page's lower
 * edge at -350.
 */
export default prefab(() =>
  node(
    "act_tkt_gift_view",
    { width: DIALOG_ROW, height: 700 },
    use(ActTktGiftView),
    single("daily", giftRow(), 266),
    single("jackpot", thresholdRow(), 92),
    scrollList("list", {
      width: DIALOG_ROW,
      height: 348,
      y: -174,
      lineGap: 10,
      tmpPrefab: giftRow(ActTktGiftItem),
    }),
  ),
);
