import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import type { RechargeType } from "./payKinds";

/** Row of `info_ios_iap`: something that money buys. */
export interface ProductRow {
  /** Price in yuan. */
  CNY: number;
  /** Kind of offer. */
  productType: number;
  product_name: string;
  /** What the host's store charges for it. */
  real_pay_product_id: string;
  /** Item id → amount. */
  reward: Record<string, number>;
  /** Left out where the player may choose. */
  permit_pay_method?: RechargeType;
  /** Picture and place of a top-up. */
  icon?: string;
  level?: number;
  /** What the first purchase brings besides: item id → amount. */
  firstPayDonateReward?: Record<string, number>;
}

/** Row of `info_rechange_voucher`: a product that buys vouchers. */
export interface VoucherPackRow {
  desc: string;
  product_id: string;
  /** What the first purchase brings besides: item id → amount. */
  first_pay_extra_reward?: Record<string, number>;
}

/** The product of this key, or nothing. */
export function productOf(key: string): ProductRow | undefined {
  return tableRow<ProductRow>(TableConfig.INFO_IOS_IAP, key);
}
