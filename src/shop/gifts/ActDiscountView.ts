/*
 * Feeds the state of `XsGiftPto` to the shared pack popup, with its draw call passed as `take`,
 * and names the event that changes it.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { type PackOffer, PackOfferView } from "./PackOfferView";
import { XsGiftPto } from "./XsGiftPto";

/** The discount for new players. */
export class ActDiscountView extends PackOfferView {
  protected readonly events = [EventConfig.DISCOUNT_MAIN_UPDATE];

  protected get offer(): PackOffer {
    const { isOpen, endTime, packs, rpc_server_discount_draw: take } = XsGiftPto;
    return { isOpen, endTime, packs, take };
  }
}
