import type { calls } from "@/home/items/protocol";
import type { Player } from "../../Player";
import { give } from "../home/items";

/** Gives what draws have brought and tells each one apart, also where two brought the same. */
export function gainEach(
  player: Player<typeof calls>,
  reason: string,
  items: { id: number; amount: number }[],
): void {
  for (const { id, amount } of items) give(player, id, amount);
  player.send("rpc_client_item_tips", reason, items, []);
}
