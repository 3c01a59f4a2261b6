import { pass } from "@/foundation/view/testing";
import { ItemPto } from "./ItemPto";

/** For tests: the player holds these items, by their ids, and no others. */
export function holdOnly(items: Record<number, number>): void {
  ItemPto.rpc_client_item_list(Object.entries(items).map(([id, amount]) => ({ id: Number(id), amount })));
}

/** For tests: the player holds so many of an item, and everybody has heard of it. */
export function hold(id: number, amount: number): void {
  ItemPto.rpc_client_item_update([{ id, amount }]);
  // The change is announced a little later.
  pass(0.2);
}
