/** The two awards for topping up: by the amount, and by the days. */
export enum ChargeType {
  add = 1,
  day = 2,
}
