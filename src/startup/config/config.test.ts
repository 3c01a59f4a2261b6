/*
 * Checks how build settings, the packaged application configuration, the remote configuration and
 * the current host together decide versions, addresses, server lists, advertisements and payment.
 * Tests choose a host with `runOn`, feed in settings or a remote configuration, then read the
 * static members of `GameConst` and `ClientConfig`. That state is shared by the whole module, so a
 * hook puts it back after each test.
 */
import { afterEach, expect, it, vi } from "vitest";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { runOn } from "@/startup/hosts/current";
import type { WechatHost } from "@/startup/hosts/wechat";
import { AppUtils } from "./AppUtils";
import { readBuildSettings } from "./buildSettings";
import { ClientConfig } from "./ClientConfig";
import { CLIENT_VERSION_KEY, GameConst } from "./GameConst";

const desktop = { navigator: { userAgent: "Mozilla/5.0 (X11; Linux x86_64)" } };
const phone = { navigator: { userAgent: "Mozilla/5.0 (Linux; Android 14) Mobile" } };
const shell = (version: string) => ({
  ...phone,
  AppUtils: { getVersionCode: () => "7", getVersionName: () => version },
});
/**
 * The cast hides that only `getSystemInfoSync` exists here; code that calls another `wx` method
 * fails when it runs, not when it compiles.
 */
const wechat = (platform: string) => ({
  wx: { getSystemInfoSync: () => ({ platform }) } as Partial<WechatHost> as WechatHost,
});

// Without this a shell host, a stored version or a mocked getter would leak into the next test. An
// empty object is enough for the settings, because `setUpAppConfig` spreads it over the build's
// values and not over the previous ones.
afterEach(() => {
  runOn(desktop);
  GameConst.setUpAppConfig({});
  ClientConfig.initWithRemote("{}");
  DeviceStore.remove(CLIENT_VERSION_KEY);
  vi.restoreAllMocks();
});

/** The version of this build. */
const own = GameConst.CLIENT_VERSION;
const remote = (config: object) => ClientConfig.initWithRemote(JSON.stringify(config));

// Holds only while the test environment sets none of the matching `VITE_` variables, since
// `GameConst` reads them on import.
it("is an internal build unless something says otherwise", () => {
  const { DEBUG, INTERNAL_DEBUG, EXPERIENCE, SERVER_TYPE, AUTH_TYPE, CHANNEL, SUB_CHANNEL, LANGUAGE } =
    GameConst;
  expect({
    DEBUG,
    INTERNAL_DEBUG,
    EXPERIENCE,
    SERVER_TYPE,
    AUTH_TYPE,
    CHANNEL,
    SUB_CHANNEL,
    LANGUAGE,
  }).toEqual({
    DEBUG: true,
    INTERNAL_DEBUG: true,
    EXPERIENCE: false,
    SERVER_TYPE: "dev",
    AUTH_TYPE: 0,
    CHANNEL: "internal",
    SUB_CHANNEL: "1",
    LANGUAGE: "zh-CN",
  });
});

it("takes settings from the build, and from the page's address only in development", () => {
  // Query values are text: "false" becomes false, and "11" becomes the number 11.
  const address = "?internalDebug=false&experience=true&authType=11";
  const settings = { internalDebug: false, experience: true, authType: 11, channel: "wechat_1001" };
  expect(readBuildSettings({ VITE_CHANNEL: "wechat_1001" }, address)).toMatchObject(settings);
  // The trailing slash is cut, so that a path such as `/clientinfo` adds the only one.
  expect(readBuildSettings({ VITE_API_DOMAIN: "https://api/" }, "").apiDomain).toBe("https://api");
  // With "release" as server type the query is dropped whole, so `experience` falls back to its
  // default.
  const release = { VITE_SERVER_TYPE: "release", VITE_INTERNAL_DEBUG: "false" };
  expect(readBuildSettings(release, "?internalDebug=true&experience=true")).toMatchObject({
    internalDebug: false,
    experience: false,
    authType: 0,
  });
});

it.each([
  ["a page", phone, "/configs/internal/"],
  ["an application", shell("1.0"), "/configs/native/dev/internal/"],
])("knows where the configuration of %s lies", (_, globals, folder) => {
  runOn(globals);
  expect(GameConst.CLIENT_CONFIG_URL).toMatch(new RegExp(`^${folder}config\\.json\\?v=\\d+$`));
});

it("reads its version from the device on a native shell only", () => {
  DeviceStore.set(CLIENT_VERSION_KEY, "1.0.9");
  expect(GameConst.CLIENT_VERSION).toBe(own);
  runOn(shell("1.0"));
  expect(GameConst.CLIENT_VERSION).toBe("1.0.9");
  // On the shell too, an absent key falls back to the version of the build.
  DeviceStore.remove(CLIENT_VERSION_KEY);
  expect(GameConst.CLIENT_VERSION).toBe(own);
});

it("follows the servers of its mode", () => {
  const lists = {
    gServerList: [{ url: "g" }],
    verifyServerList: [{ url: "v" }],
    testServerList: [{ url: "t" }],
  };
  const modes = () => ({
    url: ClientConfig.getLoginUrl(),
    isRelease: ClientConfig.isRelease,
    isMaintenance: ClientConfig.isMaintenance,
  });
  remote({ ...lists, isMaintenance: true });
  expect(modes()).toEqual({ url: "g", isRelease: true, isMaintenance: true });
  remote({ ...lists, isMaintenance: true, testVersion: own });
  expect(modes()).toEqual({ url: "t", isRelease: false, isMaintenance: true });
  // When both versions match, `verifyVersion` wins over `testVersion`, and maintenance is no
  // longer reported.
  remote({ ...lists, isMaintenance: true, testVersion: own, verifyVersion: own });
  expect(modes()).toEqual({ url: "v", isRelease: false, isMaintenance: false });

  runOn(shell("2.1"));
  GameConst.setUpAppConfig({ serverType: "test" });
  remote({ ...lists, verifyVersion: "2.1.0" });
  expect(modes()).toEqual({ url: "g", isRelease: false, isMaintenance: false });
  // No new remote configuration is loaded here, so the changed result shows that the mode follows
  // the current settings. "2.1" also counts as equal to "2.1.0".
  GameConst.setUpAppConfig({ serverType: "release" });
  expect(modes()).toEqual({ url: "v", isRelease: false, isMaintenance: false });
  remote({ gServerList: [] });
  expect(modes()).toEqual({ url: undefined, isRelease: true, isMaintenance: false });
});

it("switches advertisements and payment by host, version and review", () => {
  remote({ surportAds: true, surportPay: true, adUnit: ["a", "b"], payEnv: "x", verifyVersion: own });
  // Units count from 1, and a number past the list gives an empty text. The method is passed
  // unbound, so it must not rely on `this`.
  expect([1, 2, 3].map(ClientConfig.getAdUnitId)).toEqual(["a", "b", ""]);
  expect({
    payEnv: ClientConfig.payEnv,
    payZone: ClientConfig.payZone,
    isSupportAds: ClientConfig.isSupportAds,
  }).toEqual({ payEnv: 1, payZone: "1", isSupportAds: true });
  runOn(wechat("android"));
  expect(ClientConfig.isSupportPayment).toBe(true);
  runOn(wechat("ios"));
  expect(ClientConfig.isSupportPayment).toBe(false);
  // Host and remote configuration stay the same, so the version alone turns payment on.
  vi.spyOn(GameConst, "CLIENT_VERSION", "get").mockReturnValue("1.0.2");
  expect({
    isSupportAds: ClientConfig.isSupportAds,
    isSupportPayment: ClientConfig.isSupportPayment,
  }).toEqual({ isSupportAds: false, isSupportPayment: true });
});

it("refuses a page that is no configuration and keeps what it had", () => {
  vi.spyOn(console, "error").mockReturnValue();
  remote({ surportPay: true });
  // "null" and the quoted word are valid JSON, so parsing without an error is not enough to be
  // accepted.
  for (const text of ["<!doctype html>", "null", '"maintenance"', ""])
    expect(ClientConfig.initWithRemote(text)).toBe(false);
  expect(ClientConfig.isSupportPayment).toBe(true);
});

// Parts compare as numbers, so 10 beats 9 where text order would say otherwise; a missing part
// counts as 0.
it.each([
  ["1.10", "1.9", 1],
  ["1.0", "1.0.0", 0],
  ["1.0.3", "1.1", -1],
])("compares version %s with %s", (a, b, result) => {
  expect(AppUtils.versionCompare(a, b)).toBe(result);
});
