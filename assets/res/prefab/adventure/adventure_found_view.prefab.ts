/*
 * Builds the window for finds on a journey, with a large single cell and a rack for several
 * rewards.
 */
import { Grid } from "@/engine/components/Grid";
import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { itemCell, itemCells } from "@/foundation/kit/items";
import { windowView } from "@/foundation/kit/windows";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { AdventureFoundView } from "@/pve/adventure/AdventureFoundView";

/**
 * itemReward and rewardList overlap, so one has to give way to the other. Five cells of 104 with
 * gaps take 568 of 570, and two lines exactly 222.
 */
export default prefab(() =>
  windowView(
    AdventureFoundView,
    "adventure_found_view",
    { height: 470, crest: "gain", title: "游历收获" },
    text("lblContent", "", { y: 134, size: 28, color: onInk.title, fit: 620 }),
    itemCell("itemReward", { y: -16 }),
    node(
      "rewardList",
      { y: -34, width: 570, height: 222 },
      use(ItemRack, { cell: itemCells(104) }),
      use(Grid, { columns: 5, gapX: 12, gapY: 14, hug: true }),
    ),
  ),
);
