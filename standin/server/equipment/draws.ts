import type { calls } from "@/home/items/protocol";
import type { Player } from "../../Player";
import { give } from "../items";

/** A quality by the weights of all. */
export function weighted(player: Player, weights: [weight: number, quality: number][]): number {
  let left = player.random() * weights.reduce((sum, [weight]) => sum + weight, 0);
  for (const [weight, quality] of weights) {
    left -= weight;
    if (left < 0) return quality;
  }
  return weights[0][1];
}

/** Gives what draws have brought and tells each one apart, also where two brought the same. */
export function gainEach(
  player: Player<typeof calls>,
  reason: string,
  items: { id: number; amount: number }[],
): void {
  for (const { id, amount } of items) give(player, id, amount);
  player.send("rpc_client_item_tips", reason, items, []);
}
