/*
 * Builds the ranking popup, which can list players or legions.
 */
import { prefab, use } from "@/engine/layout";
import { emptyState } from "@/foundation/kit/panels";
import { LegionBrawlRankItem } from "@/legion/brawl/hall/LegionBrawlRankItem";
import { LegionBrawlRankLegionItem } from "@/legion/brawl/hall/LegionBrawlRankLegionItem";
import { LegionBrawlRankView } from "@/legion/brawl/hall/LegionBrawlRankView";
import { boardPopup, legionRankRow, playerRankRow } from "../legion/boards";
import { footTabs } from "./brawlPieces";

export default prefab(() => {
  // The shared board takes one row template, here the player row. The empty notice starts hidden.
  const made = boardPopup(
    LegionBrawlRankView,
    "legion_brawl_rank_view",
    "个人排行",
    playerRankRow(LegionBrawlRankItem),
    88,
    emptyState("nodeEmpty", "暂无更多排名", { y: -270, active: false }),
    footTabs(),
  );
  // The legion row goes in through the view's own settings. This list replaces the one in `made`,
  // it does not extend it.
  return {
    ...made,
    components: [use(LegionBrawlRankView, { legionRow: legionRankRow(LegionBrawlRankLegionItem) })],
  };
});
