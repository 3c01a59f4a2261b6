/** The `productType` of what offers and activities sell. */
export enum ProductKind {
  MONTH_CARD = 2,
  LIFETIME_CARD = 3,
  NEWBIE_GIFT = 4,
  VALUE_GIFT = 5,
  GROWTH_GIFT = 6,
  PUSHED_GIFT = 7,
  STARTUP_GIFT = 8,
  FEEDBACK_FUND = 9,
  DAILY_GIFT = 10,
  WEEKLY_GIFT = 11,
  TOKEN_PASS = 12,
  TOKEN_GIFT = 13,
  HORSE_GIFT = 14,
  PRAYER_GIFT = 15,
  DISCOUNT_GIFT = 16,
  TARGET_GIFT = 17,
}
