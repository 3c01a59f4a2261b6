import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { ItemPto } from "./ItemPto";

/** A question, with "%s" where its price stands. */
export type PriceOffer = ItemAmount & { question: string };

/**
 * Asks before a price is paid; the dialog stays for a player who cannot pay, and when `buy` answers false: its request could
 * not leave. `offer` says what holds now: a purchase that
 * was still on its way may have raised the price by the time the player agrees, who is then asked again.
 */
export function askToPay(offer: () => PriceOffer | undefined, buy: () => unknown): void {
  const asked = offer();
  if (!asked) return;
  const { question, id, amount } = asked;
  SureTipView.openSureTip({
    ...priceQuestion(question, id, amount),
    sureFun() {
      const now = offer();
      if (!now) return false;
      // Whoever agreed to more also agrees to less, as after midnight.
      if (now.amount > amount) {
        askToPay(offer, buy);
        return true;
      }
      return !ItemPto.checkItemEnough(now.id, now.amount) || buy() === false;
    },
  });
}
