import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { calls } from "@/generals/protocol";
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

/** The forces that the player's client knows. */
const told = state(() => ({ forces: "" }));

/** Tells the client its force. */
export function sendForce(player: Player<typeof calls>): void {
  const forces = slotForcesOf(player);
  player.get(told).forces = forces.join();
  player.send("rpc_client_game_force", int64ToNumArr(forceOf(player)), forces);
}

/** Whether the force is another one than the client was told. */
export function hasForceChanged(player: Player): boolean {
  return player.get(told).forces !== slotForcesOf(player).join();
}
