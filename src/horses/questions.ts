/*
 * Builds the purchase question for one more bag slot; the price comes from a callback, and the
 * unlock request is passed along uncalled.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { askToPay } from "@/home/items/askToPay";
import { nextSlotPrice } from "./stable/bagRules";
import { HorseStablePto } from "./stable/HorseStablePto";

/** Offers the next slot of the bag. */
export function offerBagSlot(): void {
  askToPay(
    () => ({ ...nextSlotPrice(), question: "是否花费%s永久解锁一个坐骑空位" }),
    HorseStablePto.rpc_server_horse_pack_size_upgrade,
    EventConfig.HORSE_PACK_SIZE_UPDATE,
  );
}
