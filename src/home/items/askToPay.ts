import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import type { EventName } from "@/foundation/service/EventManager";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { ItemPto } from "./ItemPto";

/** A question, with "%s" where its price stands. */
export type PriceOffer = ItemAmount & { question: string };

/**
 * Asks before a price is paid; the dialog stays for a player who cannot pay, and when `buy` answers false: its request could
 * not leave. `offer` says what holds now, and the open question follows it after each `change`: a purchase that was still on
 * its way may have raised the price.
 */
export function askToPay(offer: () => PriceOffer | undefined, buy: () => unknown, change: EventName): void {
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
  const question = ask();
  if (question) SureTipView.openSureTip(question);
}
