/*
 * Builds the general ranking popup for RankView: one rank board that fills the space under the
 * popup's header.
 */
import { prefab } from "@/engine/layout";
import { POPUP_HEADER, popupView, withEdges } from "@/foundation/kit/frames";
import { rankBoard } from "@/pvp/cells/layouts";
import { RankView } from "@/pvp/rank/RankView";

const HEIGHT = 1260;
/**
 * Serves as margins and as the cut in the board's height, which comes to 1260 - 12 - 1 -
 * POPUP_HEADER, so the board always fits between its edges.
 */
const AROUND = { top: POPUP_HEADER + 1, bottom: 12 };

export default prefab(() =>
  popupView(
    RankView,
    "rank_view",
    "排行榜",
    { height: HEIGHT },
    withEdges(rankBoard("board", { height: HEIGHT - AROUND.top - AROUND.bottom }), AROUND),
  ),
);
