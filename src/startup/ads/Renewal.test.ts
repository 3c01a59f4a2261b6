/*
 * Walks one Renewal through the orders in which a report, the counters and the new record can
 * reach it, and reads isUnderWay after each step. The tests share that instance and find it
 * through RewardAdPto, so none may leave a report open for the next.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { hearTips, loseConnection } from "@/foundation/view/testing";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import { Renewal } from "./Renewal";
import { RewardAdHandler } from "./RewardAdHandler";
import { RewardAdPto } from "./RewardAdPto";

const AD = 8;
let asked: number;
const horses = new Renewal(
  AD,
  () => [],
  () => asked++,
);
/**
 * Counts of 0 exceed nothing stored, so these settle the report as the answer to its call, not as
 * a higher count.
 */
const counters = () => RewardAdPto.rpc_client_ads_info([{ id: AD, cnt: 0, ts: 0 }]);
const record = () => horses.end();
/** The game is entered anew, and the server hears the report after all. */
const again = () => {
  RewardAdPto.rpc_server_ads_finish(AD, "one");
  counters();
};

beforeEach(() => {
  asked = 0;
  hearTips();
  hearRequests();
  horses.end();
  // Vitest runs a returned function after the test. Settling the report there clears isReported;
  // otherwise end() above would leave isOutdated true.
  return again;
});

test.each<[string, (() => void)[], { waits: boolean[]; asked: number }]>([
  ["after its counters", [counters, record], { waits: [true, false], asked: 1 }],
  // It may have left before the bonus, and another one come only when asked for.
  ["before them", [record, counters, record], { waits: [true, true, false], asked: 1 }],
  ["never, as the server has passed it over", [passOverRequests], { waits: [true], asked: 1 }],
  ["after an outage", [loseConnection, again, record], { waits: [true, true, false], asked: 1 }],
])("what an advertisement replaces is in doubt until it has come: %s", (_, steps, outcome) => {
  RewardAdPto.rpcServerAdsFinish(AD, "one");
  const waits = steps.map((happen) => {
    happen();
    return horses.isUnderWay;
  });
  expect({ waits, asked }).toEqual(outcome);
});

test("while the video plays only what would replace the same has to wait", () => {
  vi.spyOn(RewardAdHandler, "isPlaying").mockImplementation((id) => id === AD);
  expect({ order: horses.isUnderWay, refresh: horses.holdsUp() }).toEqual({ order: false, refresh: true });
});
