/*
 * Checks login, payment, advertisements and storage of the WeChat SDK on a fake host. Each test
 * gets a new host and a new SDK, and `hear` collects in `heard` what the callbacks are told. The
 * game server's part of the login is played by a mock that answers at once, so most results can be
 * read right after the call; only the advertisements need waiting. The host's answers are changed
 * through its fields, and its `operations` show what it was asked.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Node } from "@/engine/Node";
import { eventually } from "@/engine/testing";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { host as running, runOn } from "@/startup/hosts/current";
import { LoginPto } from "@/startup/login/LoginPto";
import { PayStatus } from "@/startup/sdk/SDKConst";
import { WxPayType } from "@/startup/sdk/wechat/WxPayType";
import { WxSdkImpl } from "@/startup/sdk/wechat/WxSdkImpl";
import { FakeWechat } from "./FakeWechat";

const SESSION = "wx_session_id";
const REFUSED = "登录失败,请稍后重试";
const player = { openId: "", accessToken: "session", name: "子龙", avatar: "https://heads/1" };
const stranger = { ...player, name: "", avatar: "" };

let host: FakeWechat;
let sdk: WxSdkImpl;
/** What callbacks were told, errors as their messages. */
let heard: unknown[][];
/**
 * Turns errors into their messages, so that the results can be compared with plain strings.
 */
const hear = (...result: unknown[]) => {
  heard.push(result.map((one) => (one instanceof Error ? one.message : one)));
};

beforeEach(() => {
  host = new FakeWechat();
  runOn({ wx: host });
  heard = [];
  // The mocks silence the console, but are also read: the login test searches the log, and the
  // advertisement test waits for a line in it.
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  // Answers within the call itself: 1 for the code "code", and 0, a refusal, for another such as
  // "old".
  vi.spyOn(LoginPto, "rpc_server_wechat_mini_game_login").mockImplementation((code) =>
    LoginPto.rpc_client_wechat_mini_game_login_response(code === "code" ? 1 : 0, "session"),
  );
  // The payment test finds `payEnv` and `payZone` again as `env` and `zoneId`. The single
  // advertisement unit is what makes the number 2 fail below.
  ClientConfig.initWithRemote('{"adUnit":["unit"],"payEnv":0,"payZone":"2"}');
  sdk = new WxSdkImpl();
  sdk.init();
});
afterEach(() => {
  // `EventManager` outlives the SDK of this test; a listener left on it would hear the next test's
  // login as well.
  EventManager.Instance.off("rpc_client_wechat_mini_game_login_response");
  DeviceStore.remove(SESSION);
  runOn({});
  vi.restoreAllMocks();
});

const askHost = "login getSetting getUserInfo";
const askPlayer = "login getSetting createUserInfoButton";

// Each row gives changes to the host, a stored session, whether it is a reconnection, what the
// callback hears, and the host's operations in order. A stored session saves the `login`
// operation, and a reconnection asks the host nothing, which is why name and avatar stay empty
// there.
test.each<[string, Partial<FakeWechat>, session: string, reconnect: boolean, unknown[], operations: string]>([
  ["by the host's code", {}, "", false, [true, player], askHost],
  ["by the host's button", { isKnown: false }, "", false, [true, player], askPlayer],
  ["with the stored session", {}, "session", false, [true, player], "getSetting getUserInfo"],
  ["again after a reconnection", {}, "session", true, [true, stranger], ""],
  ["in vain without a code", { code: undefined }, "", false, [false, undefined, "login:ok"], "login"],
  ["in vain with an old code", { code: "old" }, "", false, [false, undefined, REFUSED], "login"],
])("logs in %s", (_, answers, session, reconnect, result, operations) => {
  Object.assign(host, answers);
  if (session) DeviceStore.set(SESSION, session);
  sdk.login(reconnect, hear);
  // Presses the host's button where there is one; in the rows without it nothing happens.
  host.tap?.();
  expect(heard).toEqual([result]);
  expect(host.operations.join(" ")).toBe(operations);
  const logged = JSON.stringify(vi.mocked(console.log).mock.calls);
  // Neither the login code nor the session may appear in the log. The quotes keep longer words
  // that merely contain "code" from matching.
  expect(logged).not.toMatch(/"code"|session/);
});

test("places the host's button where the login screen has room for it", () => {
  host.isKnown = false;
  sdk.login(false, hear);
  expect(host.last("createUserInfoButton")).toMatchObject({
    style: { left: 133.25, top: 398.9, width: 108.5, height: 38.5 },
  });
});

test("shows the host's button only where it covers nothing, also when it comes later", () => {
  host.isKnown = false;
  sdk.hideLogin();
  sdk.login(false, hear);
  // The button needs both a login screen that is shown and a network status of true. It stays
  // hidden after the login and after the status turns true, appears with `showLogin`, and goes
  // when the status turns false.
  const shown = [host.isButtonShown];
  for (const change of [
    () => sdk.networkStatusChange(true),
    () => sdk.showLogin(),
    () => sdk.networkStatusChange(false),
  ]) {
    change();
    shown.push(host.isButtonShown);
  }
  expect(shown).toEqual([false, false, true, false]);
});

const order = (type: WxPayType) =>
  JSON.stringify({ orderId: "o1", type, payUrl: "weixin://pay", amount: 60 });

test("pays with the host's own payment", () => {
  sdk.pay(order(WxPayType.MidasPay), "p", "600元宝", 0, hear);
  expect(host.last("requestMidasPayment")).toMatchObject({ buyQuantity: 60, env: 0, zoneId: "2" });
  // Set after the first payment, so that only the second fails. Its code and message end up joined
  // as "cancel(1)".
  host.failures.requestMidasPayment = { errMsg: "cancel", errCode: 1 };
  sdk.pay(order(WxPayType.MidasPay), "p", "600元宝", 0, hear);
  expect(heard).toEqual([
    [PayStatus.PAID, "o1", '{"orderId":"o1","status":1}'],
    [PayStatus.FAILED, "o1", '{"orderId":"o1","status":0,"errCode":1,"errMsg":"cancel"}', "cancel(1)"],
  ]);
});

test("sends the player elsewhere to pay", () => {
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(new Node());
  sdk.pay(order(WxPayType.NativePay), "p", "600元宝", 0, hear);
  expect(show.mock.lastCall?.[1]).toBe("weixin://pay");
  sdk.pay(order(WxPayType.JsApiPay), "p", "600元宝", 0, hear);
  expect(host.last("openCustomerServiceConversation")).toMatchObject({ sessionFrom: "o1" });
  // Two payments were begun, but only one of these ways calls back at once, and it does so without
  // claiming success or failure.
  expect(heard).toEqual([[PayStatus.NOTHING]]);
});

// The unit numbers count from 1: with one unit configured, 2 is refused at once. The third call
// comes while the first advertisement is still loading and is refused, too, so both refusals are
// heard before the first call's success.
test("answers each advertisement once", async () => {
  sdk.showAd(2, hear);
  sdk.showAd(1, hear);
  sdk.showAd(1, hear);
  const [video] = host.videos;
  // The advertisement loads and shows asynchronously; it can be closed only after that.
  await eventually(() => expect(console.log).toHaveBeenCalledWith("---- on ad show ----"));
  video.close({ isEnded: true });
  // The fault and the `break` below both tell of the same failure, and the callback may hear of it
  // only once.
  video.fault = new Error("no video");
  sdk.showAd(1, hear);
  video.break({ errMsg: "no video", errCode: 1004 });
  // Lets pending promise handlers run, so that a second answer would be in the list before it is
  // compared.
  await Promise.resolve();
  expect(host.videos).toHaveLength(1);
  expect(heard).toEqual([
    [false, false, "获取广告位ID失败"],
    [false, false, "广告加载中，请稍后重试"],
    [true, true],
    [false, false, "广告播放失败，no video(1004), 请稍后再试"],
  ]);
});

test("what the game keeps lies in the host's storage, which knows its keys", () => {
  // `running` follows the host that `runOn` has set, so this sends `DeviceStore` to the fake
  // host's storage. `restoreAllMocks` takes it back after the test.
  vi.spyOn(DeviceStore, "storage").mockImplementation(running.storage);
  DeviceStore.set("music", "off");
  expect({ music: host.getStorageSync("music"), keys: running.storedKeys?.() }).toEqual({
    music: "off",
    keys: ["music"],
  });
  DeviceStore.remove("music");
  expect(running.storage().getItem("music")).toBeNull();
});
