import type { calls } from "@/battle/protocol";
import type { Player } from "../Player";
import { gain } from "../server/items";
import { armyOf } from "./armies";
import type { Fight } from "./Fight";

/** Whether the player is in a fight: no other starts until it has ended, so ask before taking its price. */
export function isFighting(_player: Player): boolean {
  return false;
}

/** Lets the player fight; `onEnd` hears how it went. */
export function startFight(player: Player, { type, opponent, onEnd }: Fight): void {
  const client: Player<typeof calls> = player;
  const { force } = armyOf(player);
  const star = force >= opponent.force ? 3 : 0;
  const outcome = {
    star,
    percent: star ? 100 : 20,
    damage: 10 * force,
    hasRetreated: false,
    isUnfought: false,
  };
  const { rewards = {}, reason = "pve.fightEnd" } = onEnd?.(outcome) ?? {};
  gain(player, reason, rewards);
  const items = Object.entries(rewards).map(([id, amount]) => ({ id: Number(id), amount }));
  client.send("rpc_client_sfight_fight_reward", items, 0);
  const starInfoList = [0, 0, 0].fill(Math.sign(star));
  const result = { battleType: type, percent: outcome.percent, star, starInfoList };
  client.send("rpc_client_sfight_user_skip_fight_result", result, "");
}
