/** What a product is, as far as the payment cares; the other kinds belong to the features that sell them. */
export enum Product_Type {
  YUANBAO = 1,
}

/** With what a product may be bought, where it is not free to choose. */
export enum RechargeType {
  MONEY = 1,
  VOUCHER = 2,
}

/** The items that stand for money: the premium currency, and vouchers, of which 100 pay 1 yuan. */
export enum Money {
  YUANBAO = 101000,
  VOUCHER = 101003,
}

/** Vouchers that pay 1 yuan. */
export const VOUCHERS_PER_YUAN = 100;
