import type { DrawMiscRow } from "@/activities/weekly/rows";
import { drawPrize } from "../../chance";
import type { Player } from "../../Player";
import { type Rewards, together } from "../../rewards";

/** Picks since the last certain reward. */
export const sinceCertain = ({ pickSafe = Number.POSITIVE_INFINITY }: DrawMiscRow, picks: number) =>
  picks % pickSafe;

/** What so many picks bring to one who has made `before` of them: lots, the certain reward, and now and then the extra. */
export function drawPicks(player: Player, misc: DrawMiscRow, before: number, picks: number): Rewards {
  const { pickReward, pickSafeReward = {}, pickExtraRate = 0, pickExtraRwrd = {} } = misc;
  const won: Rewards[] = [];
  for (let pick = before + 1; pick <= before + picks; pick++) {
    won.push(sinceCertain(misc, pick) ? drawPrize(player, pickReward) : pickSafeReward);
    if (player.random() * 10_000 < pickExtraRate) won.push(pickExtraRwrd);
  }
  return together(won);
}
