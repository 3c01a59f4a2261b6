import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import type { EventName } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { ItemPto } from "./ItemPto";

/** A question, with "%s" where its price stands. */
export type PriceOffer = ItemAmount & { question: string };

/**
 * Asks before a price is paid; the dialog stays for a player who cannot pay, and when `buy` answers false: its request could
 * not leave. `offer` says what holds now, and the open question follows it after each `change`. While the order is on its way
 * nothing is asked, and who presses on is told to wait; it is `buy` itself unless that does more than send it.
 */
export function askToPay(
  offer: () => PriceOffer | undefined,
  buy: () => unknown,
  change: EventName,
  order: unknown = buy,
): void {
  const ask = (): SureTipParams | undefined => {
    const asked = offer();
    if (!asked) return undefined;
    const sureFun = () => {
      const now = offer();
      return now !== undefined && (!ItemPto.checkItemEnough(now.id, now.amount) || buy() === false);
    };
    return {
      ...priceQuestion(asked.question, asked.id, asked.amount),
      sureFun,
      renewal: { after: change, ask },
    };
  };
  const question = !PendingCall.holdsUp(order) && ask();
  if (question) SureTipView.openSureTip(question);
}
