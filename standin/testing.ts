import { seat } from "./battle/Room";
import { answers, features } from "./feature";
import { catchUpWithDay } from "./newDay";
import type { Peer } from "./Peer";
import { Player } from "./Player";

/** For tests: a player who has just come in, and the last of each call that his client was sent, by its name. */
export function enter(account = "tester", uid = 1) {
  const told = new Map<string, unknown[]>();
  const player = new Player(uid, account, 1);
  const send = (name: string, ...args: unknown[]) => told.set(name, args);
  player.peer = { player, send } as unknown as Peer;
  const ask = (name: string, ...args: unknown[]) => answers.get(name)?.(player.peer!, ...args);
  catchUpWithDay(player);
  for (const feature of features) feature.login?.(player);
  return { player, told, ask };
}

/** For tests: fights out the player's fight with everybody deployed; answers how it went, or nothing without a fight. */
export function fightOut(player: Player) {
  const { room } = player.get(seat);
  if (!room) return undefined;
  room.battle.deployAll();
  while (!room.battle.isOver) room.battle.tick();
  room.end();
  return room.battle.score;
}
