import { Grid } from "@/engine/components/Grid";
import { prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemCells } from "@/foundation/kit/items";
import { cellRack } from "@/foundation/kit/rows";
import { fittedPopup } from "@/foundation/kit/stages";
import { CaptureRewardPreView } from "@/legion/boss/CaptureRewardPreView";

export default prefab(() =>
  fittedPopup(
    CaptureRewardPreView,
    "capture_reward_pre_view",
    "",
    { head: { picture: "res/ui/head/store", height: 200 } },
    text("lblRule", "", { size: 28, bold: true, color: onPaper.title }),
    cellRack(
      "cells",
      { width: 600, height: 230, cell: itemCells(104) },
      use(Grid, { columns: 5, gapX: 16, gapY: 16 }),
    ),
  ),
);
