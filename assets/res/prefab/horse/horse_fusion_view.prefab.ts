/*
 * Lays out the fusion popup: the main horse on top, the candidates to fuse into it below, then the
 * button. Both use the same row, once as a fixed node and once as the list's template.
 */
import { prefab } from "@/engine/layout";
import { button, rulesButton } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState, section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { HorseFusionView } from "@/horses/fusion/HorseFusionView";
import { candidateRow, candidateRows } from "./cells";

/**
 * The list's 370 holds two rows of 140 and half of a third, a hint that it scrolls.
 */
export default prefab(() =>
  popupView(
    HorseFusionView,
    "horse_fusion_view",
    "马匹融合",
    { height: 1080 },
    paintedHead({ picture: `${HORSE_ART}/stable`, height: 190 }, rulesButton({ x: 296, y: 146 })),
    section("main", "主坐骑", { y: 212 }),
    candidateRow("mainItem", { y: 110 }),
    section("sub", "选择副坐骑", { y: 4 }),
    scrollList("list", {
      y: -214,
      width: 642,
      height: 370,
      lineGap: 10,
      wells: "paper",
      tmpPrefab: candidateRows,
    }),
    emptyState("nodeEmpty", "没有可融合的同名坐骑", { y: -230 }),
    button("btnFusion", "融合", { y: -460 }),
  ),
);
