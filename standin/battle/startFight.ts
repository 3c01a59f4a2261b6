import type { calls } from "@/battle/protocol";
import { isSkippedWin } from "@/battle/wins";
import { anyBelow } from "../chance";
import { countDeed } from "../deeds";
import type { Player } from "../Player";
import { armyOf } from "./armies";
import { conclude, resultOf } from "./conclude";
import type { Army, Fight } from "./Fight";
import { kindOf } from "./kinds";
import { Room, seat } from "./Room";
import { Battle } from "./sim/Battle";

/** Whether the player is in a fight: no other starts until it has ended, so ask before taking its price. */
export function isFighting(player: Player): boolean {
  return player.get(seat).room?.isAttended ?? false;
}

/** Lets the player fight, with the own army unless another is lent; `onEnd` hears how it went. */
export function startFight(player: Player, fight: Fight, own: Army = armyOf(player)): void {
  if (isFighting(player)) return;
  player.get(seat).room?.end();
  const { type, opponent, skip } = fight;
  const seed = anyBelow(player, 2 ** 30);
  const newBattle = () => new Battle(type, own, opponent, seed);
  if (skip) {
    const battle = newBattle();
    battle.deployAll();
    while (!battle.isOver) battle.tick();
    const isWon = isSkippedWin(resultOf(type, battle));
    if (isWon) countDeed(player, "FightCountsTemplate", 1, type);
    if (isWon || !kindOf(type).skipFailEnterFight) {
      const client: Player<typeof calls> = player;
      const { result, extJson } = conclude(client, fight, battle, false);
      client.send("rpc_client_sfight_user_skip_fight_result", result, extJson);
      return;
    }
  }
  new Room(player, fight, newBattle());
}
