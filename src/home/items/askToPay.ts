import { ViewConfig } from "@/foundation/config/ViewConfig";
import { priceQuestion } from "@/foundation/dialog/priceQuestion";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { Stage } from "@/foundation/unlock/Stage";
import { ItemPto } from "./ItemPto";

/** Asks before a price is paid, which stands at the question's "%s"; the dialog stays for a player who cannot pay. */
export function askToPay(question: string, { id, amount }: ItemAmount, buy: () => unknown): void {
  Stage.views.showView(ViewConfig.SURE_TIP, {
    ...priceQuestion(question, id, amount),
    sureFun() {
      const canPay = ItemPto.checkItemEnough(id, amount);
      if (canPay) buy();
      return !canPay;
    },
  });
}
