import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls } from "./protocol";

/** The gifts that a new player may buy, one after the other. */
export class GiftNewbiePto {
  /** Gifts not yet bought, the next one first. */
  static unboughtList: number[] = [];

  /** Whether nothing is left to buy. */
  static get isBuyNewGift(): boolean {
    return GiftNewbiePto.unboughtList.length === 0;
  }

  @s2c(calls) static rpc_client_gift_newbie_info(unbought: number[]): void {
    GiftNewbiePto.unboughtList = unbought.toSorted((a, b) => a - b);
    EventManager.Instance.emit(EventConfig.NEW_PEOPLE_GIFT);
  }
}
