import { Platform } from "@/startup/config/Platform";

/** What the start of the game asks of the WeChat mini-game host. */
export interface WechatHost {
  getSystemInfoSync(): { platform: string };
  exitMiniProgram(): void;
  setKeepScreenOn(options: { keepScreenOn: boolean }): void;
  /** Absent in old versions of the host. */
  loadSubpackage?(options: { name: string; success(): void; fail(): void }): void;
  onNetworkStatusChange(listener: (status: { isConnected: boolean }) => void): void;
  clearStorage(options: { complete(): void }): void;
}

/** The WeChat host, when the client runs there. */
export function wechat(): WechatHost | undefined {
  return Platform.hosts.wx as WechatHost | undefined;
}
