/*
 * Checks that the end of the top-up entry is the earlier of two awards' ends.
 */
import { expect, test } from "vitest";
import { ServerTime } from "@/foundation/service/ServerTime";
import { ChargeAmountPto } from "@/shop/ChargeAmountPto";
import { ChargeDaysPto } from "@/shop/ChargeDaysPto";
import { chargeEnd } from "./activityRows";

test("top-up counts down to the award that ends first", () => {
  const now = ServerTime.now();
  ChargeAmountPto.rpc_client_accumulated_charge_amount_info(1, now + 1000);
  ChargeDaysPto.rpc_client_accumulated_charge_days_info(1, now + 900);
  expect(chargeEnd()).toBe(now + 900);
  // The 0 in place of 1 takes this award out, though its end is unchanged, so the result moves
  // from now + 900 to now + 1000.
  ChargeDaysPto.rpc_client_accumulated_charge_days_info(0, now + 900);
  expect(chargeEnd()).toBe(now + 1000);
});
