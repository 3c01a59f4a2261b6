import { expect, test, vi } from "vitest";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TrialPto } from "./TrialPto";

test("a spent try is asked for in the second in which it comes back, and once", () => {
  const info = { curLevel: 3, nextLevel: 4, tryTimes: 4, recoverTime: 1800 };
  // Another server may leave the time in its record.
  const ask = vi
    .spyOn(TrialPto, "rpc_server_trial_info")
    .mockImplementation(() => TrialPto.rpc_client_trial_info(info));
  ServerTime.now = () => 0;
  TrialPto.rpc_client_trial_info(info);
  const asked = [1799, 1800, 1801].map((now) => {
    ServerTime.now = () => now;
    GlobalSchedule.Instance.update(1 / 60);
    return ask.mock.calls.length;
  });
  expect(asked).toEqual([0, 1, 1]);
});
