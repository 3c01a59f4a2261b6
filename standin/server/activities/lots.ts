import type { Rewards, Weighted } from "@/activities/rules";
import type { DrawMiscRow } from "@/activities/weekly/rows";
import type { Player } from "../../Player";
import { together } from "../items";

/** The place of one reward, drawn by weight. */
export function drawLot(player: Player, lots: Weighted[]): number {
  let rest = player.random() * lots.reduce((total, [weight]) => total + weight, 0);
  return lots.findIndex(([weight]) => {
    rest -= weight;
    return rest < 0;
  });
}

/** What so many picks bring to one who has made `before` of them: lots, the certain reward, and now and then the extra. */
export function drawPicks(player: Player, misc: DrawMiscRow, before: number, picks: number): Rewards {
  const won: Rewards[] = [];
  for (let pick = before + 1; pick <= before + picks; pick++) {
    won.push(
      pick % misc.pickSafe ? misc.pickReward[drawLot(player, misc.pickReward)][1] : misc.pickSafeReward,
    );
    if (player.random() * 10_000 < misc.pickExtraRate) won.push(misc.pickExtraRwrd);
  }
  return together(won);
}
