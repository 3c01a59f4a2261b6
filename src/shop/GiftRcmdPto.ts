import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls, type TimedOffer } from "./protocol";

/** Offers that the server makes for some hours, when the player lacks something. */
export class GiftRcmdPto {
  private static _offers: TimedOffer[] = [];

  /** Whether an offer stands. */
  static get isOpen(): boolean {
    return GiftRcmdPto.standing.length > 0;
  }

  /** Server time in seconds at which the first of them ends; 0 for none. */
  static get expireTime(): number {
    const ends = GiftRcmdPto.standing.map(({ expireTime }) => expireTime);
    return ends.length ? Math.min(...ends) : 0;
  }

  private static get standing() {
    const now = ServerTime.now();
    return GiftRcmdPto._offers.filter((offer) => offer.toBoughtList.length && offer.expireTime > now);
  }

  @s2c(calls) static rpc_client_gift_rcmd_info(offers: TimedOffer[]): void {
    GiftRcmdPto._offers = offers;
    EventManager.Instance.emit(EventConfig.GIFT_REC_UPDATE);
  }
}
