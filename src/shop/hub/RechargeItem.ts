import { PayPto } from "@/startup/pay/PayPto";
import { productOf } from "@/startup/pay/product";
import { ProductItem } from "./ProductItem";

/** The card of a product that buys yuanbao. */
export class RechargeItem extends ProductItem {
  /** Shows a product with its price in the money of this sign. */
  updateData(productId: string, symbol: string) {
    this.show(productId, symbol, productOf(productId)?.firstPayDonateReward, PayPto.firstDonate);
  }
}
