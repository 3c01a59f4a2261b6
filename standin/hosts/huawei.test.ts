/*
 * Drives the Huawei SDK through purchases, the search for owned ones, consumption and login, with
 * a fake host that records each operation. Every test gets a new host and a new SDK, initialised
 * only after the host is in place. A test sets what the host refuses or owns, then compares the
 * callback's arguments and the host's records.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { eventually } from "@/engine/testing";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { runOn } from "@/startup/hosts/current";
import { HuaweiQuickImp } from "@/startup/sdk/huawei/HuaweiQuickImp";
import { PayStatus } from "@/startup/sdk/SDKConst";
import { FakeHuawei } from "./FakeHuawei";

let host: FakeHuawei;
let sdk: HuaweiQuickImp;

beforeEach(() => {
  vi.spyOn(console, "log").mockReturnValue();
  host = new FakeHuawei();
  runOn({ hbs: host });
  sdk = new HuaweiQuickImp();
  sdk.init();
  // The returned function runs after each test. Without it the `payEnv` of one purchase would
  // still hold in the next test.
  return () => {
    runOn({});
    ClientConfig.initWithRemote("{}");
    vi.restoreAllMocks();
  };
});

/** What a purchase, or the search for owned ones, is answered. */
const buy = () =>
  new Promise<unknown[]>((done) => sdk.consumePay("order", "p1", "600元宝", 0, (...result) => done(result)));
const findOwned = () =>
  new Promise<unknown[]>((done) => sdk.checkPurchasesStatus((...result) => done(result)));

// Environment 1 asks about the sandbox before it buys, environment 0 goes straight on. A refusal
// ends the steps there, and its text names the failing check only when that came before the
// purchase itself.
test.each([
  [1, undefined, "isEnvReady isSandboxActivated createPurchaseIntent", PayStatus.PAID, undefined],
  [0, undefined, "isEnvReady createPurchaseIntent", PayStatus.PAID, undefined],
  [
    1,
    "isSandboxActivated",
    "isEnvReady isSandboxActivated",
    PayStatus.FAILED,
    "check isSandboxActivated fail 907(refused)",
  ],
  [0, "createPurchaseIntent", "isEnvReady createPurchaseIntent", PayStatus.FAILED, "907(refused)"],
] as const)("buys in environment %i, refused at %s", async (payEnv, refused, steps, status, reason) => {
  ClientConfig.initWithRemote(JSON.stringify({ payEnv }));
  host.refused = refused;
  const [result, receipts, error] = await buy();
  expect({ steps: host.operations.join(" "), result }).toEqual({ steps, result: status });
  // The host's price of 600.4 arrives as 600, and its country as the currency.
  if (reason) expect(error).toEqual(new Error(reason));
  else
    expect(receipts).toMatchObject([
      { productId: "p1", developerPayload: "order", price: 600, currency: "CN", sandbox: 0 },
    ]);
  // The fake host signs with the word "signature", so finding it here would mean that a signature
  // was logged.
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain("signature");
});

test("finds what was paid and not consumed", async () => {
  expect(await findOwned()).toEqual([PayStatus.NOTHING, []]);
  // A `purchaseType` of 0 marks a sandbox purchase and gives `sandbox` 1; the purchases above have
  // no such field and give 0.
  host.owned = ['{"orderId":"o1","purchaseType":0,"price":6}'];
  expect(await findOwned()).toMatchObject([PayStatus.PAID, [{ orderId: "o1", sandbox: 1 }]]);
  // No whole number would keep all of them from the server.
  host.owned = ['{"orderId":"gift"}'];
  expect(await findOwned()).toMatchObject([PayStatus.PAID, [{ orderId: "gift", price: 0 }]]);
});

test("consumes what the server has credited", async () => {
  host.owned = ["a", "b", "c"].map((purchaseToken) => JSON.stringify({ purchaseToken }));
  sdk.checkPurchasesStatus((_, receipts = []) => {
    // Only receipts with status 1 are consumed: the middle one, "b", gets 0 and stays owned.
    sdk.consumeOwnedPurchase(receipts.map((receipt, i) => ({ ...receipt, status: i === 1 ? 0 : 1 })));
  });
  await eventually(() => expect(host.consumed).toEqual(["a", "c"]));
});

test("logs in, and does nothing where there is no host", async () => {
  const callback = vi.fn();
  sdk.login(false, callback);
  expect(callback.mock.lastCall).toMatchObject([
    true,
    { openId: "p1", accessToken: "sign", ext: { playerLevel: 3 } },
  ]);
  runOn({});
  sdk.init();
  sdk.login(false, callback);
  // The two messages differ by a space, and the comparison is exact. A failed login brings no
  // data, a failed purchase an empty list.
  expect(callback.mock.lastCall).toEqual([false, undefined, new Error("SDK未初始化")]);
  expect(await buy()).toEqual([PayStatus.FAILED, [], new Error("SDK 未初始化")]);
});
