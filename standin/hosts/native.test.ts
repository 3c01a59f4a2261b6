/*
 * Drives the SDK through a native shell played by the test: calls of the client are read from the
 * bridge, and answers are sent back through it. The SDK is set up once for all tests, so its login
 * state lives on from one to the next, while the heard calls and the callback are cleared before
 * each. Hosts and configuration have to be in place before the SDK starts.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { eventually } from "@/engine/testing";
import { GameConst } from "@/startup/config/GameConst";
import { runOn } from "@/startup/hosts/current";
import { SDK } from "@/startup/sdk/SDK";
import { AUTH_TYPE, Game2NativeCallType, Native2GameCallType, UploadRoleType } from "@/startup/sdk/SDKConst";
import { FakeBridge } from "./FakeBridge";

const { Login, CallPay, UploadRoleInfo, UserRealName, UserPrivate } = Game2NativeCallType;
const { LoginBack, LogoutBack, AdPlayBack } = Native2GameCallType;

const bridge = new FakeBridge();
const reload = vi.fn();
const callback = vi.fn();
/**
 * Reading also empties the list, so a second reading shows only what has come since.
 */
const calls = () => bridge.heard.splice(0).map(({ callType }) => callType);

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  vi.stubGlobal("location", { reload });
  const AppUtils = { getVersionCode: () => "7", getVersionName: () => "2.0" };
  runOn({ navigator: { userAgent: "Android" }, AppUtils, nativeBridge: bridge });
  GameConst.setUpAppConfig({ authType: AUTH_TYPE.NESK_ANDROID, channel: "nesk_30001" });
  SDK.init();
  // Starting sends one message of its own. Waiting for it keeps it from turning up among the calls
  // of the first test.
  await eventually(() => expect(bridge.heard).toHaveLength(1));
});
beforeEach(() => {
  // The bridge's list is readonly as a property, so it is emptied in place and not replaced.
  bridge.heard.length = 0;
  callback.mockReset();
});

test("logs in through the shell once, and again after a logout", () => {
  SDK.login(false, false, callback);
  bridge.answer(LoginBack, 0, {}, "refused");
  expect(callback).toHaveBeenLastCalledWith(false, undefined, new Error("refused"));
  bridge.answer(LoginBack, 1, { userId: "u1", token: "secret", userName: "翼德" });
  const login = { openId: "u1", accessToken: "secret", name: "翼德" };
  expect(callback).toHaveBeenLastCalledWith(true, login);
  // The login is remembered: the callback is answered a third time, after the refusal and the
  // success, and the shell still has heard one Login.
  SDK.login(true, false, callback);
  expect(callback).toHaveBeenCalledTimes(3);
  expect(calls()).toEqual([Login]);

  bridge.answer(LogoutBack, 0);
  expect(reload).not.toHaveBeenCalled();
  bridge.answer(LogoutBack, 1);
  expect(reload).toHaveBeenCalledTimes(1);
  // The logout has made the SDK forget the login, so the shell is asked again.
  SDK.login(true, true, callback);
  expect(calls()).toEqual([Login]);
  expect(JSON.stringify(vi.mocked(console.log).mock.calls)).not.toContain("secret");
});

test("sends arguments as a text of their own", () => {
  const role = {
    serverID: "3",
    serverName: "3",
    gameRoleName: "翼德",
    gameRoleId: "7",
    gameRoleLevel: "12",
    vipLevel: "0",
    gameRolePower: 500,
  };
  SDK.uploadGameRoleInfo(UploadRoleType.LevelUp, role);
  SDK.pay('{"orderId":"o1"}', "p1", "600元宝", 60, callback);
  const [report, payment] = bridge.heard;
  expect({ report: report.callType, payment: payment.callType }).toEqual({
    report: UploadRoleInfo,
    payment: CallPay,
  });
  // The bridge has parsed the message, but `data` is a JSON text within it and needs a second
  // parsing.
  expect(JSON.parse(report.data ?? "")).toEqual({ type: 3, roleInfo: role });
  expect(JSON.parse(payment.data ?? "")).toEqual({
    tradeInfo: { orderId: "o1" },
    productId: "p1",
    productName: "600元宝",
    ybCount: 60,
  });
  // Drops the two messages checked above, so that the next reading holds only the calls that
  // follow.
  calls();
  SDK.userRealName();
  SDK.userAgreePrivate();
  expect(calls()).toEqual([UserRealName, UserPrivate]);
});

test("answers an advertisement once, and passes over what is no answer", () => {
  SDK.showAd(1, callback);
  // Neither a text that is no JSON nor an unknown call type may use up the waiting callback; the
  // first real answer does, and the second finds none.
  bridge.say("<html>");
  bridge.say('{"callType":99}');
  bridge.answer(AdPlayBack, 1);
  bridge.answer(AdPlayBack, 1);
  expect(callback.mock.calls).toEqual([[true, true, undefined]]);
});

test("fails where the shell has no such service, unless every host is asked", () => {
  expect(() => SDK.checkPurchasesStatus(callback)).toThrow("Method not implemented.");
  // These two do nothing here, without an error or a message to the shell, unlike the purchase
  // check, which throws.
  SDK.hideLogin();
  SDK.networkStatusChange(false);
  expect(calls()).toEqual([]);
});

test("a login whose data is no JSON is dropped and logged", () => {
  const logged = vi.spyOn(console, "error").mockReturnValue();
  // The message itself is readable and only its inner `data` is not, so the fault comes up after
  // the call type is known.
  bridge.say(JSON.stringify({ callType: LoginBack, code: 1, data: "<html>" }));
  expect({ errors: logged.mock.calls.length, answers: callback.mock.calls.length }).toEqual({
    errors: 1,
    answers: 0,
  });
});
