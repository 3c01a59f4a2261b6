/*
 * Puts a made-up global scope in place for each platform, lets `runOn` choose the host again, and
 * checks its id and what its `restart` does. The fakes only note their call in `done`, so no page
 * is really reloaded.
 */
import { afterEach, expect, test, vi } from "vitest";
import { host, runOn } from "./current";
import type { HostGlobals } from "./Host";
import { PLATFORM_ID } from "./platforms";
import type { WechatHost } from "./wechat";

const done: string[] = [];
/**
 * The cast holds because choosing the host calls only `getSystemInfoSync`, and `restart` only
 * `exitMiniProgram`; the other services sit in closures that are not run here.
 */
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

/** Every platform: what its host puts into the global scope, and how the game begins anew there. */
const platforms: Record<PLATFORM_ID, [globals: HostGlobals, way: string]> = {
  [PLATFORM_ID.DESKTOP_BROSER]: [{}, "reload when reachable"],
  [PLATFORM_ID.WEB_MOBILE]: [{ navigator: phone }, "reload when reachable"],
  [PLATFORM_ID.ANDROID]: [{ navigator: phone, AppUtils }, "reload"],
  [PLATFORM_ID.IOS]: [{ navigator: { userAgent: "iPhone" }, AppUtils }, "reload"],
  [PLATFORM_ID.HUAWEI_QUICK]: [{ navigator: phone, hbs: { exitApplication() {} } }, "reload"],
  [PLATFORM_ID.WECHAT_MINI_GAME]: [{ wx }, "exit"],
};

test.each(Object.entries(platforms))("knows platform %s, and the game can begin anew there", (id, place) => {
  const [globals, way] = place;
  vi.stubGlobal("location", { reload: () => done.push("reload") });
  vi.stubGlobal("window", { beginAnew: () => done.push("reload when reachable") });
  runOn(globals);
  host.restart();
  // `splice(0)` also empties the shared list for the next case. `Object.entries` turns the enum's
  // numbers into text, hence `Number(id)`.
  expect({ id: host.id, done: done.splice(0) }).toEqual({ id: Number(id), done: [way] });
});
