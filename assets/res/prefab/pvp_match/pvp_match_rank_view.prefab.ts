/*
 * Builds the arena's ranking popup for PvpMatchRankView: a painted head, two-state tabs below it,
 * a scrolling list and the player's own line pinned near the bottom. One row layout serves both
 * the list and the own line.
 */
import { prefab } from "@/engine/layout";
import { popupView, withEdges } from "@/foundation/kit/frames";
import { lockTab, scrollList, tabStrip } from "@/foundation/kit/lists";
import { ownPlate } from "@/foundation/kit/marks";
import { HEAD_TABS, paintedHead, tabsBelow } from "@/foundation/kit/stages";
import { PvpMatchRankItem } from "@/pvp/match/PvpMatchRankItem";
import { PvpMatchRankView } from "@/pvp/match/PvpMatchRankView";
import { matchRow } from "@/pvp/rank/kindRows";
import { arenaHead } from "./arenaHead";

/**
 * The list's row template. The own line below calls matchRow again for a separate copy, and
 * renames that to "mine".
 */
const row = prefab(() => matchRow(PvpMatchRankItem));

/**
 * HEAD_TABS comes off the list's height and half of it off its y, so the lower edge stays at -96 -
 * 342 = -438 whatever the tabs measure; just the upper edge, 246 - HEAD_TABS, gives way.
 */
export default prefab(() =>
  popupView(
    PvpMatchRankView,
    "pvp_match_rank_view",
    "排行榜",
    { height: 1160 },
    paintedHead({ ...arenaHead, height: 230 }),
    tabsBelow(230, tabStrip("itemTap", { width: 488, tab: lockTab, tabWidth: 240 })),
    scrollList("listRank", {
      y: -96 - HEAD_TABS / 2,
      width: 646,
      height: 684 - HEAD_TABS,
      lineGap: 6,
      topGap: 8,
      tmpPrefab: row,
    }),
    withEdges(ownPlate("ownLine", { height: 128 }, { ...matchRow(PvpMatchRankItem), name: "mine" }), {
      bottom: 12,
    }),
  ),
);
