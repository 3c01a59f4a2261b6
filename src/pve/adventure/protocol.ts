/*
 * Declares the adventure's requests and answers with the order and type of their arguments, which
 * is the order in which the handlers of AdventurePto receive them. A call made with `once` names
 * the answer that belongs to it.
 */
import { ItemInfo } from "@/home/items/protocol";
import { int, list, named, once, procedures, repeatable, result } from "@/startup/rpc/vocabulary";

const stamina = named("stamina", int);
const isTenFold = named("isTenFold", int);

export const calls = procedures({
  rpc_server_adventure_info: repeatable(),
  rpc_client_adventure_info: [named("nextPointTime", int), stamina],
  rpc_server_adventure: once("rpc_client_adventure", isTenFold),
  rpc_client_adventure: [
    isTenFold,
    named("placeId", int),
    named("finds", list(ItemInfo)),
    result("游历失败", 1),
  ],
  rpc_server_adventure_add_energy: once("rpc_client_adventure_add_energy", named("pills", int)),
  /** Every result but 0 is a success. */
  rpc_client_adventure_add_energy: [stamina, named("result", int)],
});
