import { ChargeAmountPto } from "./ChargeAmountPto";
import { ChargeDaysPto } from "./ChargeDaysPto";
import { ChargeType } from "./ChargeType";

/** The award of this type. */
export const awardOf = (type: ChargeType) =>
  (type === ChargeType.add ? ChargeAmountPto : ChargeDaysPto).award;

/** Asks for the reward of an award's row. */
export function claimCharge(type: ChargeType, key: number): void {
  if (type === ChargeType.add) ChargeAmountPto.rpc_server_accumulated_charge_amount_pick_reward(key);
  else ChargeDaysPto.rpc_server_accumulated_charge_days_pick_reward(key);
}
