/*
 * Feeds both top-up awards the messages a server would send and reads `chargeEnd` after each
 * change.
 */
import { expect, test } from "vitest";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { ChargeAmountPto } from "@/shop/charge/ChargeAmountPto";
import { ChargeDaysPto } from "@/shop/charge/ChargeDaysPto";
import { chargeEnd } from "./activityRows";

test("top-up counts down to the award that ends first", async () => {
  await TableManager.Instance.init();
  const now = ServerTime.now();
  ChargeAmountPto.rpc_client_accumulated_charge_amount_info({
    startTime: 1,
    endTime: now + 1000,
    actType: 1,
    cnt: 0,
    ids: [],
  });
  ChargeDaysPto.rpc_client_accumulated_charge_days_info({
    startTime: 1,
    endTime: now + 900,
    actType: 1,
    cnt: 0,
    ids: [],
  });
  expect(chargeEnd()).toBe(now + 900);
  // Only `startTime` differs from the message before: with 0 this award no longer counts as open,
  // so its earlier end drops out and now + 1000 is left.
  ChargeDaysPto.rpc_client_accumulated_charge_days_info({
    startTime: 0,
    endTime: now + 900,
    actType: 1,
    cnt: 0,
    ids: [],
  });
  expect(chargeEnd()).toBe(now + 1000);
});
