/*
 * Lays out an exchange page whose list mixes headings with rows of offers. Both templates are
 * handed to TreaHuntExchangeView, while the list itself knows only the offer row as its default
 * template. A row holds a grid of offers, three to a line.
 */
import { TreaHuntExchangeItem } from "@/activities/exchange/TreaHuntExchangeItem";
import { TreaHuntExchangeTitleItem } from "@/activities/exchange/TreaHuntExchangeTitleItem";
import { TreaHuntExchangeView } from "@/activities/exchange/TreaHuntExchangeView";
import { headAndLists, PAGE_ROW, pageList } from "@/activities/layouts/pages";
import { OFFER, OFFER_GAP, offerCell } from "@/activities/layouts/rows";
import { Grid } from "@/engine/components/Grid";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { everywhere, WHOLE } from "@/foundation/kit/frames";
import { cellRack } from "@/foundation/kit/rows";

const titleItem = prefab(() =>
  node(
    "vault_title",
    { width: PAGE_ROW, height: 48 },
    use(TreaHuntExchangeTitleItem),
    image("rule", "rule", { width: PAGE_ROW, height: 4 }),
    image("plate", "name_plate", { width: 200, height: 48 }),
    text("lblTitle", "", { size: 26, serif: true, color: "#FFF3D2" }),
  ),
);

/**
 * Node and rack start one offer high, which suits up to three offers; a fourth begins a second
 * line in the grid and needs more height.
 */
const exchangeItem = prefab(() =>
  node(
    "vault",
    { width: PAGE_ROW, height: OFFER.height },
    use(TreaHuntExchangeItem),
    cellRack(
      "nodeItem",
      { width: PAGE_ROW, height: OFFER.height, cell: offerCell },
      use(Grid, { columns: 3, gapX: OFFER_GAP, gapY: OFFER_GAP }),
    ),
  ),
);

/**
 * exchangeItem is given both to the view and to the list, so replacing it means changing both
 * places. The spread is needed because headAndLists yields several children.
 */
export default prefab(() =>
  node(
    "trea_hunt_exchange_view",
    WHOLE,
    use(TreaHuntExchangeView, { titleItem, exchangeItem }),
    everywhere(),
    ...headAndLists(pageList("list", { tmpPrefab: exchangeItem })),
  ),
);
