import type { DrawMiscRow } from "@/activities/weekly/rows";
import { drawPrize } from "../../chance";
import type { Player } from "../../Player";
import { type Rewards, together } from "../../rewards";

/** What so many picks bring to one who has made `before` of them: lots, the certain reward, and now and then the extra. */
export function drawPicks(player: Player, misc: DrawMiscRow, before: number, picks: number): Rewards {
  const won: Rewards[] = [];
  for (let pick = before + 1; pick <= before + picks; pick++) {
    won.push(pick % misc.pickSafe ? drawPrize(player, misc.pickReward) : misc.pickSafeReward);
    if (player.random() * 10_000 < misc.pickExtraRate) won.push(misc.pickExtraRwrd);
  }
  return together(won);
}
