/*
 * Lays out the weekly exchange page as a head and a list. Offer cells are the list's own template,
 * with the same gap between columns and lines, so no row component is needed.
 */
import { WeeklyActExchangeView } from "@/activities/exchange/WeeklyActExchangeView";
import { headAndLists, pageList } from "@/activities/layouts/pages";
import { OFFER_GAP, offerCell } from "@/activities/layouts/rows";
import { prefab } from "@/engine/layout";
import { menuPage } from "@/foundation/kit/windows";

export default prefab(() =>
  menuPage(
    WeeklyActExchangeView,
    "weekly_act_exchange_view",
    ...headAndLists(pageList("list", { tmpPrefab: offerCell, columnGap: OFFER_GAP, lineGap: OFFER_GAP })),
  ),
);
