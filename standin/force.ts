import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { calls } from "@/generals/protocol";
import { gainsAt } from "./attributes";
import { attempt, features } from "./feature";
import { type Player, state } from "./Player";

/** Shield, sword, bow and fan: the four places of the team. */
export const FIGHT_TYPES = [1, 2, 3, 4];

/** The force of each place of the team: the sum of what all features add to it. */
export function slotForcesOf(player: Player): number[] {
  return FIGHT_TYPES.map((fightType) => {
    const shares = features.map((one) => attempt(one, "force", () => one.force?.(player, fightType)));
    return Math.round(shares.reduce<number>((sum, share = 0) => sum + share, 0));
  });
}

/** The player's total force. */
export function forceOf(player: Player): number {
  return slotForcesOf(player).reduce((sum, force) => sum + force);
}

/** What the team is worth: the client asks for attributes again whenever it is told a force. */
const worthOf = (player: Player) =>
  JSON.stringify([slotForcesOf(player), FIGHT_TYPES.map((fightType) => gainsAt(player, fightType))]);

/** What the client was told last. */
const told = state(() => ({ worth: "" }));

/** Tells the client its force. */
export function sendForce(player: Player<typeof calls>): void {
  player.get(told).worth = worthOf(player);
  player.send("rpc_client_game_force", int64ToNumArr(forceOf(player)), slotForcesOf(player));
}

/** Whether the force, or an attribute, is another one than when the client was told. */
export function hasForceChanged(player: Player): boolean {
  return player.get(told).worth !== worthOf(player);
}
