import type { BattleType } from "@/battle/BattleType";
import type { calls, FightResultRecord } from "@/battle/protocol";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { settle } from "../feature";
import type { Player } from "../Player";
import { gain, pay } from "../server/home/items";
import type { Fight } from "./Fight";
import type { Battle } from "./sim/Battle";

/** The result of a fight as it stands; whoever retreats wins no star. */
export function resultOf(battleType: BattleType, { score }: Battle, hasRetreated = false): FightResultRecord {
  const starInfoList = score.starInfoList.map((flag) => (hasRetreated ? 0 : flag));
  return { battleType, percent: score.percent, star: starInfoList.filter(Boolean).length, starInfoList };
}

/** Tells a fight's feature how it went, and gives and takes what that answers. Gives back what the client is to hear. */
export function conclude(player: Player<typeof calls>, fight: Fight, battle: Battle, hasRetreated: boolean) {
  const result = resultOf(fight.type, battle, hasRetreated);
  const { star, percent } = result;
  const { damage } = battle.score;
  const outcome = { star, percent, damage, hasRetreated, isUnfought: !battle.isFought };
  const { rewards = {}, reason = "pve.fightEnd", ext } = fight.onEnd?.(outcome) ?? {};
  const gains = Object.entries(rewards).filter(([, amount]) => amount > 0);
  if (gains.length) gain(player, reason, Object.fromEntries(gains));
  for (const { id, amount } of rewardsToArray(rewards))
    if (amount < 0) pay(player, { [id]: Math.min(-amount, player.items.get(id) ?? 0) });
  settle(player);
  player.send("rpc_client_sfight_fight_reward", rewardsToArray(rewards), 0);
  return { result, extJson: JSON.stringify({ totalDamage: damage, ...ext }) };
}
