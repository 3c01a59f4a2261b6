import { expect, test, vi } from "vitest";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TrialPto } from "./TrialPto";

test("a spent try is asked for in the second in which it comes back", () => {
  const ask = vi.spyOn(TrialPto, "rpc_server_trial_info").mockReturnValue();
  TrialPto.rpc_client_trial_info({ curLevel: 3, nextLevel: 4, tryTimes: 4, recoverTime: 1800 });
  const asked = [1799, 1800, 1801].map((now) => {
    ServerTime.now = () => now;
    GlobalSchedule.Instance.update(1 / 60);
    return ask.mock.calls.length;
  });
  expect(asked).toEqual([0, 1, 1]);
});
