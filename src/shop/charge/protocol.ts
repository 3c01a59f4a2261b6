import { int, list, named, onceEach, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** An award for topping up. */
export const ChargeInfo = record("accumulated_charge_t", {
  /** Server times in seconds. */
  startTime: int,
  endTime: int,
  /** 1 for the edition of newcomers. */
  actType: int,
  /** Yuan, or days with a top-up. */
  cnt: int,
  /** Keys of the rows whose reward has been taken. */
  ids: list(int),
});
export type ChargeInfo = Value<typeof ChargeInfo>;

export const calls = procedures({
  rpc_server_accumulated_charge_amount_pick_reward: onceEach(
    "rpc_client_accumulated_charge_amount_info",
    named("key", int),
  ),
  rpc_server_accumulated_charge_days_pick_reward: onceEach(
    "rpc_client_accumulated_charge_days_info",
    named("key", int),
  ),

  rpc_client_accumulated_charge_amount_info: [ChargeInfo],
  rpc_client_accumulated_charge_days_info: [ChargeInfo],
});
