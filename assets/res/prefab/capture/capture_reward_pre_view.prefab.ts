/*
 * Lays out a popup that shows what a chest may hold: a painted head, a rule in words and a rack of
 * item cells set out by a grid.
 */
import { Grid } from "@/engine/components/Grid";
import { node, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemCells } from "@/foundation/kit/items";
import { fittedPopup } from "@/foundation/kit/stages";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { CaptureRewardPreView } from "@/legion/boss/CaptureRewardPreView";

/**
 * Five cells of 104 with four gaps of 16 take 584 of the 600, and two lines take 224 of the 230.
 */
export default prefab(() =>
  fittedPopup(
    CaptureRewardPreView,
    "capture_reward_pre_view",
    "",
    { head: { picture: "res/ui/head/store", height: 200 } },
    text("lblRule", "", { size: 28, bold: true, color: onPaper.title }),
    node(
      "cells",
      { width: 600, height: 230 },
      use(ItemRack, { cell: itemCells(104) }),
      use(Grid, { columns: 5, gapX: 16, gapY: 16 }),
    ),
  ),
);
