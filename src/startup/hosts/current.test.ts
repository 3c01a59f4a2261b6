import { afterEach, expect, test, vi } from "vitest";
import { host, runOn } from "./current";
import { PLATFORM_ID } from "./platforms";
import type { WechatHost } from "./wechat";

const done: string[] = [];
const wx = {
  getSystemInfoSync: () => ({ platform: "ios" }),
  exitMiniProgram: () => done.push("exit"),
} as Partial<WechatHost> as WechatHost;
const AppUtils = { getVersionCode: () => "7", getVersionName: () => "2.0" };
const phone = { userAgent: "Mozilla/5.0 (Linux; Android 14) Mobile" };

afterEach(() => {
  runOn({});
  vi.unstubAllGlobals();
});

test.each([
  [PLATFORM_ID.DESKTOP_BROSER, {}, "reload"],
  [PLATFORM_ID.WEB_MOBILE, { navigator: phone }, "reload"],
  [PLATFORM_ID.ANDROID, { navigator: phone, AppUtils }, "reload"],
  [PLATFORM_ID.IOS, { navigator: { userAgent: "iPhone" }, AppUtils }, "reload"],
  [PLATFORM_ID.HUAWEI_QUICK, { navigator: phone, hbs: { exitApplication() {} } }, "reload"],
  [PLATFORM_ID.WECHAT_MINI_GAME, { wx }, "exit"],
])("knows platform %i, and the game can begin anew there", (id, globals, way) => {
  vi.stubGlobal("location", { reload: () => done.push("reload") });
  runOn(globals);
  host.restart();
  expect({ id: host.id, done: done.splice(0) }).toEqual({ id, done: [way] });
});
