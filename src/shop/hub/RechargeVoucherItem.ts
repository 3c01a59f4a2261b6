import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { PayPto } from "@/startup/pay/PayPto";
import type { VoucherPackRow } from "@/startup/pay/product";
import { ProductItem } from "./ProductItem";

/** The card of a pack of vouchers. */
export class RechargeVoucherItem extends ProductItem {
  /** Shows the pack of this key with its price in the money of this sign. */
  updateData(key: string, symbol: string) {
    const pack = tableRow<VoucherPackRow>(TableConfig.INFO_RECHANGE_VOUCHER, key);
    if (pack) this.show(pack.product_id, symbol, pack.first_pay_extra_reward, PayPto.firstRecharge);
  }
}
