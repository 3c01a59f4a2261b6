/*
 * Steps a faked server clock through five logins and checks which running notices reach `tipsGG`
 * at each of them.
 */
import { expect, test } from "vitest";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { GonggaoPto } from "./GonggaoPto";

test("a running notice runs once, however many logins tell of it, and again when it is given another start", () => {
  const siege = { uid: 1, content: "siege", startTime: 100, endTime: 0 };
  const market = { uid: 2, content: "market", startTime: 0, endTime: 0 };
  const seen: string[][] = [];
  for (const [now, notices] of [
    [50, [siege, market]],
    [60, [siege, market]],
    [100, [siege]],
    [110, [siege, market]],
    [200, [{ ...siege, startTime: 200 }]],
  ] as const) {
    ServerTime.now = () => now;
    // Each call gets fresh copies, so a repeat is known by its JSON text and not by object
    // identity.
    GonggaoPto.rpc_client_gonggao_scroll(notices.map((one) => ({ ...one })));
    GlobalSchedule.Instance.update(1);
    // `splice(0)` empties the list as it reads it, so each step shows only what that step added.
    seen.push(GonggaoPto.tipsGG.splice(0).map(({ content }) => content));
  }
  expect(seen).toEqual([["market"], [], ["siege"], [], ["siege"]]);
});
