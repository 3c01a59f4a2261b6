/*
 * Drives the publisher's SDK on a fake WeChat host, whose `server` table holds the publisher's
 * answers by code and whose `heard` list collects the operations with their options. A test fills
 * the table, logs in through `logIn` and reads the outgoing records with `sent`, which empties the
 * list as it reads. `start` replaces `sdk` and `hostSettings`, so these variables have to be read
 * afresh after it. The callback, the list and the answers are cleared before each test, while the
 * SDK, the host's storage and the fake clock carry on from one test to the next.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { NeskWxImp } from "@/startup/sdk/publisher/NeskWxImp";
import { FakeWechat } from "./FakeWechat";

const KEY = "0".repeat(32);
const Session = { h: "u1", a: "孟起", b: "token", n: "open" };
const WELCOME = { result: { a: 0, b: "" }, userLoginResp: { a: "open" }, Session };

const host = new FakeWechat();
const callback = vi.fn();
let sdk: NeskWxImp;
let hostSettings: typeof import("@/startup/sdk/hostSettings").hostSettings;

/** The records that the client has sent to the publisher since the last look, by their codes. */
function sent(): Record<string, { [member: string]: unknown }> {
  // Toasts, dialogs and the like are dropped here. The filter makes an array of its own, so
  // emptying the host's list afterwards does not lose the requests.
  const requests = host.heard.filter(([operation]) => operation === "request");
  host.heard.length = 0;
  // The code is the `r` parameter of the address. When one code was sent twice since the last
  // look, the later record replaces the earlier one.
  return Object.fromEntries(
    requests.map(([, options]) => {
      const { url, data } = options as { url: string; data: string };
      return [new URL(url).searchParams.get("r"), JSON.parse(data)];
    }),
  );
}

/** Starts the game, anew if it runs: it knows nothing any more but what the device has kept. */
async function start() {
  // Must come before the imports below: they then evaluate their modules anew, while `host` lives
  // outside the modules and keeps its storage.
  vi.resetModules();
  // A timer left by the previous SDK would otherwise fire in the new run.
  vi.clearAllTimers();
  const current = await import("@/startup/hosts/current");
  current.runOn({ wx: host });
  (await import("@/foundation/service/DeviceStore")).DeviceStore.storage = current.host.storage;
  ({ hostSettings } = await import("@/startup/sdk/hostSettings"));
  Object.assign(hostSettings, { publisherDomain: "https://publisher", publisherAppId: "1234" });
  const { NeskWxImp } = await import("@/startup/sdk/publisher/NeskWxImp");
  sdk = new NeskWxImp();
}

beforeAll(async () => {
  vi.useFakeTimers();
  await start();
});

beforeEach(() => {
  callback.mockReset();
  // `host.failures` is not reset here, so a test that sets a failure has to delete it again.
  host.heard.length = 0;
  host.server = {};
});

const logIn = (key: string) => {
  hostSettings.publisherAppKey = key;
  sdk.init();
  sdk.login(false, callback);
};

test("the game is shared only where the host can do it", async () => {
  // Imported only now, so that it comes from the same set of modules as the `current` on which
  // `start` has called `runOn`.
  const { WxSdkImpl } = await import("@/startup/sdk/wechat/WxSdkImpl");
  expect([sdk, new WxSdkImpl()].map(({ canShare }) => canShare)).toEqual([false, true]);
});

test("logs in with a whole key alone", () => {
  // 31 characters instead of 32: the callback hears false, and no request goes out.
  logIn(KEY.slice(1));
  expect(host.heard).toEqual([]);
  host.server = { 3: { result: { a: 1, b: "账号被封" } } };
  logIn(KEY);
  expect(callback.mock.calls.map(([ok]) => ok)).toEqual([false, false]);
  expect(host.last("showToast")).toEqual({ title: "账号被封", icon: "error" });
  // The clearing before each test does not help in the middle of one, and the next expectation
  // counts the calls exactly.
  callback.mockReset();

  host.server = { 3: WELCOME };
  logIn(KEY);
  const login = { openId: "u1", accessToken: "token", name: "孟起", ext: { openId: "open" } };
  expect(callback.mock.calls).toEqual([[true, login]]);
  // Both the refused and the successful login went out under code 3; this is the later one.
  expect(sent()[3]).toMatchObject({ userLogin: { c: 13, d: "code" }, devBase: { a: "1234", h: "43001" } });
});

// Each row gives the order's answer, the host operation it leads to, and the `c`, `d` and `e` of
// the report under code 53. The answer's `b` chooses the way; undefined in the last place means
// that no report may be sent.
test.each([
  [
    "the host's payment",
    { a: "P1", b: "1", c: '{"buyQuantity":60}' },
    "requestMidasPayment",
    ["0", "success", ""],
  ],
  ["nothing more to do", { a: "P1", b: "2" }, undefined, ["0", "success", ""]],
  [
    "another mini game",
    { a: "P1", b: "3", c: '{"appId":"wx2","path":"/pay"}' },
    "navigateToMiniProgram",
    undefined,
  ],
  ["customer service", { a: "P1", b: "4", c: "{}" }, "openCustomerServiceConversation", undefined],
  ["a link", { a: "P1", b: "5", c: '{"payUrl":"https://pay"}' }, "setClipboardData", undefined],
  ["an unknown way", { a: "P1", b: "9" }, "showToast", undefined],
  ["no order", undefined, "showModal", undefined],
] as const)("pays by %s", (_, orderResp, operation, report) => {
  host.server = { 3: WELCOME, 52: { result: { a: 0, b: "" }, orderResp } };
  logIn(KEY);
  sdk.pay('{"orderId":"o1","amount":6}', "p1", "600元宝", 0, callback);
  if (operation) expect(host.operations).toContain(operation);
  // Read once and kept, since a second look would find the list empty.
  const records = sent();
  expect(records[52]).toMatchObject({ orderReq: { a: "p1", b: "600元宝", c: "o1", e: 6, h: 6 } });
  const [c, d, e] = report ?? [];
  if (report) expect(records[53]).toMatchObject({ orderResult: { b: "P1", c, d, e } });
  else expect(records).not.toHaveProperty("53");
});

/** Pays at the host, and comes back to a dead network. */
function payAndLoseNetwork() {
  const done = { result: { a: 0, b: "" } };
  host.server = { 3: WELCOME, 52: { ...done, orderResp: { a: "P1", b: "1" } }, 53: done };
  logIn(KEY);
  // The network dies only inside the payment, when the order under code 52 has already been
  // answered. The report of the payment is thus the first request to fail.
  const payment = vi.spyOn(host, "requestMidasPayment").mockImplementation(({ success }) => {
    host.failures.request = { errMsg: "request:fail" };
    success?.(undefined);
  });
  sdk.pay('{"orderId":"o1","amount":6}', "p1", "600元宝", 0, callback);
  payment.mockRestore();
}

test("whoever has paid and closes the game before the publisher has heard of it has paid for something, too", async () => {
  payAndLoseNetwork();
  delete host.failures.request;
  await start();
  logIn(KEY);
  // Throws away the login and all before it, so that the rounds below show only what the queue
  // sends.
  sent();
  const { firstRequests } = await import("@/startup/requestQueue");
  const { GlobalSchedule } = await import("@/foundation/service/GlobalSchedule");
  // The first round delivers the stored report and gets its answer; the second shows that it is
  // not sent again.
  const reports = [1, 2].map(() => {
    firstRequests.start();
    GlobalSchedule.Instance.update(0.1);
    return sent()[53];
  });
  expect(reports).toMatchObject([{ Session, orderResult: { b: "P1", c: "0", d: "success" } }, undefined]);
});

test("whoever has paid and comes back to a dead network has paid for something: the publisher is told until it hears", () => {
  payAndLoseNetwork();
  const heard = host.server[53];
  const renewed = { ...Session, b: "renewed" };
  const wait = () => {};
  const answerForServer = () => {
    delete host.failures.request;
    host.server[53] = "<html>502 Bad Gateway</html>";
  };
  const comeBack = () => {
    Object.assign(host.server, { 3: { ...WELCOME, Session: renewed }, 53: heard });
    logIn(KEY);
  };
  // Each look shows the report sent before its change takes effect. The first is the one that
  // failed right after the payment, the second failed during the first ten seconds, the third met
  // the HTML page, and the fourth went out after the new login and so carries the renewed session.
  const reports = [wait, answerForServer, comeBack, wait].map((change) => {
    change();
    // Counts the message in everything heard, which has to happen before `sent` empties the list.
    const complaints = JSON.stringify(host.heard).split("请求失败").length - 1;
    const report = sent()[53];
    vi.advanceTimersByTime(10_000);
    return { ...report, complaints };
  });
  const orderResult = { b: "P1", c: "0" };
  // He reads of it once, and not every ten seconds.
  expect(reports).toMatchObject([
    { orderResult, Session, complaints: 1 },
    { orderResult, Session, complaints: 0 },
    { orderResult, Session, complaints: 0 },
    { orderResult, Session: renewed, complaints: 0 },
  ]);
  // The fourth report was answered properly, so the last ten seconds bring no further request.
  expect(sent()).toEqual({});
});
