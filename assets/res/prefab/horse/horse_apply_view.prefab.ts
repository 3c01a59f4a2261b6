/*
 * Lays out the popup for choosing a horse to mount: a painted head with a caption, a list of
 * candidates and a confirm button below.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { HorseApplyView } from "@/horses/pages/HorseApplyView";
import { candidateRows, caption } from "./cells";

/**
 * Rows take 140 and a gap of 10, so 630 shows four and the edge of a fifth. The notice for an
 * empty list lies over the same area.
 */
export default prefab(() =>
  popupView(
    HorseApplyView,
    "horse_apply_view",
    "坐骑上阵",
    { height: 1080 },
    paintedHead({ picture: `${HORSE_ART}/stable`, height: 190 }, caption("lblSlot", "", { y: 32 })),
    scrollList("list", {
      y: -82,
      width: 642,
      height: 630,
      lineGap: 10,
      wells: "paper",
      tmpPrefab: candidateRows,
    }),
    emptyState("nodeEmpty", "没有可上阵的坐骑", { y: -110, lead: "去驯马" }),
    button("btnSure", "上阵", { y: -460 }),
  ),
);
