import { EventConfig } from "@/foundation/config/EventConfig";
import { type SureTipParams, SureTipView } from "@/foundation/dialog/SureTipView";
import { KeptReports } from "@/startup/KeptReports";

/** Seconds after which nobody is told any more that his goods are on their way: they may have come while he was not there. */
const TERM = 3600;

/**
 * What the player has paid, as the host says, and has yet to get: the server may need a minute, or pass over what it is told.
 * Whoever sees nothing of his goods, even after a new start, would pay for them again.
 */
export class PaidProducts {
  private readonly kept = new KeptReports("paid_products");
  /** What the host was asked to sell and has not come: the server may hear of a payment before the host tells of it here. */
  private readonly ordered = new Set<string>();

  /** The host is asked to sell it. */
  order(key: string): void {
    this.ordered.add(key);
  }

  /** It is paid. */
  add(key: string): void {
    if (!this.ordered.has(key)) return;
    this.remove(key);
    this.kept.reports = [...this.kept.reports, [key]];
  }

  /** It has come. */
  remove(key: string): void {
    this.ordered.delete(key);
    this.kept.reports = this.kept.reports.filter(([one]) => one !== key);
  }

  /** The server knows of all payments. */
  clear(): void {
    this.kept.reports = [];
  }

  /** Buys a product at once, or if the player still wants it when he knows that one is on its way. */
  beforeBuying(key: string, buy: () => void): void {
    const ask = (): SureTipParams | undefined => {
      if (this.kept.age(key) > TERM) return undefined;
      const text = "此商品已付款，正在到账。<br/>确定要再买一份吗？";
      return { text, sureFun: buy, renewal: { after: EventConfig.PAY_SUCCESS, ask } };
    };
    const question = ask();
    if (question) SureTipView.openSureTip(question);
    else buy();
  }
}
