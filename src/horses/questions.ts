import { EventConfig } from "@/foundation/config/EventConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { askToPay } from "@/home/items/askToPay";
import { nextSlotPrice } from "./stable/bagRules";
import { HorseStablePto } from "./stable/HorseStablePto";

/**
 * Does something at once or, where there is a question, once the player has said yes to it. The question stays when the
 * action answers false: its request could not leave. Answers whether a question before this one has to stay, too.
 */
export function askFirst(question: string | false, action: () => unknown): boolean {
  const hasFailed = () => action() === false;
  if (!question) return hasFailed();
  SureTipView.openSureTip({ text: question, sureFun: hasFailed });
  return true;
}

/** Offers the next slot of the bag. */
export function offerBagSlot(): void {
  askToPay(
    () => ({ ...nextSlotPrice(), question: "是否花费%s永久解锁一个坐骑空位" }),
    HorseStablePto.rpc_server_horse_pack_size_upgrade,
    EventConfig.HORSE_PACK_SIZE_UPDATE,
  );
}
