import type { Host, HostGlobals } from "./Host";
import { OS_ID, PLATFORM_ID, systemOf } from "./platforms";

/** What the game asks of the WeChat mini-game host, apart from its services. */
export interface WechatHost {
  getSystemInfoSync(): { platform: string };
  exitMiniProgram(): void;
  setKeepScreenOn(options: { keepScreenOn: boolean }): void;
  /** Absent in old versions of the host, which bring everything at once. */
  loadSubpackage?(options: { name: string; success(): void; fail(): void }): void;
  onNetworkStatusChange(listener: (status: { isConnected: boolean }) => void): void;
  /** The empty text for a key that it does not know. */
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, value: string): void;
  removeStorageSync(key: string): void;
  getStorageInfoSync(): { keys: string[] };
  /** Writes what the player's friends on WeChat see. */
  setUserCloudStorage(options: {
    KVDataList: { key: string; value: string }[];
    success(): void;
    fail(error: { errMsg: string }): void;
  }): void;
}

/** The WeChat mini game, when the client runs there. */
export function wechatHost({ wx }: HostGlobals): Partial<Host> | undefined {
  if (!wx) return undefined;
  const os = systemOf(wx.getSystemInfoSync().platform);
  return {
    id: PLATFORM_ID.WECHAT_MINI_GAME,
    os,
    keepAwake: () => wx.setKeepScreenOn({ keepScreenOn: true }),
    fetchScripts: () =>
      new Promise((success, fail) => {
        if (wx.loadSubpackage) wx.loadSubpackage({ name: "scripts", success, fail });
        else success();
      }),
    // A mini game can only be left.
    restart: () => wx.exitMiniProgram(),
    isEasilyLeft: false,
    storage: () => ({
      getItem: (key) => String(wx.getStorageSync(key) ?? "") || null,
      setItem: (key, text) => wx.setStorageSync(key, text),
      removeItem: (key) => wx.removeStorageSync(key),
    }),
    storedKeys: () => wx.getStorageInfoSync().keys,
    onNetworkChange: (listener) => wx.onNetworkStatusChange(({ isConnected }) => listener(isConnected)),
    closesFailedSockets: false,
    isRefusalFinal: true,
    checksNames: true,
    tellFriends(values) {
      console.log("---- write user info to wx ----");
      wx.setUserCloudStorage({
        KVDataList: Object.entries(values).map(([key, value]) => ({ key, value })),
        success: () => console.log("---- write success ----"),
        fail: ({ errMsg }) => console.warn(`---- write fail: ${errMsg} ----`),
      });
    },
    sellsInReview: os !== OS_ID.IOS,
  };
}
