/*
 * Builds the arena's rank rewards for PvpMatchRewardView on the shared two-tab layout, with
 * bracket rows under the arena's picture. The plate with the player's own rank is passed after the
 * options.
 */
import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { ownPlate } from "@/foundation/kit/marks";
import { bracketRow } from "@/pvp/cells/bracketLayouts";
import { PvpMatchRewardItem } from "@/pvp/match/PvpMatchRewardItem";
import { PvpMatchRewardView } from "@/pvp/match/PvpMatchRewardView";
import { twoTabsView } from "@/pvp/recordLayouts";
import { arenaHead } from "./arenaHead";

/**
 * The plate is pinned 12 from the bottom by withEdges and is no row of the list, so it does not
 * scroll away with the brackets.
 */
export default prefab(() =>
  twoTabsView(
    PvpMatchRewardView,
    "pvp_match_reward_view",
    { caption: "排名奖励", scene: arenaHead, row: bracketRow(PvpMatchRewardItem), foot: 92 },
    withEdges(ownPlate("ownLine", {}, text("lblMyRank", "", { size: 30, bold: true, color: onInk.title })), {
      bottom: 12,
    }),
  ),
);
