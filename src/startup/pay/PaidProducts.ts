import { EventConfig } from "@/foundation/config/EventConfig";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import { KeptReports } from "@/startup/KeptReports";

/**
 * What the player has paid, as the host says, and has yet to get: the server may need a minute, or pass over what it is told.
 * Whoever sees nothing of his goods, even after a new start, would pay for them again.
 */
export class PaidProducts {
  private readonly kept = new KeptReports("paid_products");

  add(key: string): void {
    this.kept.reports = [...this.kept.reports, [key]];
  }

  /** It has come. */
  remove(key: string): void {
    this.kept.reports = this.kept.reports.filter(([one]) => one !== key);
  }

  /** The server knows of all payments. */
  clear(): void {
    this.kept.reports = [];
  }

  /** Buys a product at once, or if the player still wants it when he knows that one is on its way. */
  beforeBuying(key: string, buy: () => void): void {
    const ask = (): SureTipParams | undefined => {
      if (!this.kept.reports.some(([one]) => one === key)) return undefined;
      const text = "此商品已付款，正在到账。<br/>确定要再买一份吗？";
      return { text, sureFun: buy, renewal: { after: EventConfig.PAY_SUCCESS, ask } };
    };
    const question = ask();
    if (question) SureTipView.openSureTip(question);
    else buy();
  }
}
