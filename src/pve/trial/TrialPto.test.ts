/*
 * Runs the scheduler second by second against a server that keeps answering with a recovery time
 * already past.
 */
import { expect, test, vi } from "vitest";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TrialPto } from "./TrialPto";

test("a spent try is asked for in the second in which it comes back, and ever more seldom after it", () => {
  const info = { curLevel: 3, nextLevel: 4, tryTimes: 4, recoverTime: 1800 };
  // A server may be late, or leave the time in its record for good.
  const ask = vi
    .spyOn(TrialPto, "rpc_server_trial_info")
    .mockImplementation(() => TrialPto.rpc_client_trial_info(info));
  ServerTime.now = () => 0;
  TrialPto.rpc_client_trial_info(info);
  const asked = Array.from({ length: 60 }, (_, i) => 1790 + i).filter((now) => {
    ServerTime.now = () => now;
    const before = ask.mock.calls.length;
    GlobalSchedule.Instance.update(1 / 60);
    return ask.mock.calls.length > before;
  });
  // After the request at 1800 the gaps double, 2, 4, 8 and 16 seconds; the next request would fall
  // at 1862, after the last second tried, 1849.
  expect(asked).toEqual([1800, 1802, 1806, 1814, 1830]);
});
