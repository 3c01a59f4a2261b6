import { ChargeAmountPto } from "./ChargeAmountPto";
import { ChargeDaysPto } from "./ChargeDaysPto";
import { ChargeType } from "./ChargeType";

/** The award of this type. */
export const awardOf = (type: ChargeType) =>
  (type === ChargeType.add ? ChargeAmountPto : ChargeDaysPto).award;
