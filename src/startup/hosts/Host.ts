import type { TextStorage } from "@/foundation/service/DeviceStore";
import type { NativeBridge } from "@/startup/sdk/native/NativeBridge";
import type { HuaweiHost } from "./huawei";
import type { NativeShell } from "./NativeShell";
import type { NativeApp } from "./native";
import { OS_ID, PLATFORM_ID, systemOf } from "./platforms";
import type { WechatHost } from "./wechat";

declare global {
  interface Window {
    /** Begins the game anew as soon as its server can be reached; until then the page says that it waits. */
    beginAnew(): void;
  }
}

/** What the hosts put into the global scope, and by which they are known. */
export interface HostGlobals {
  /** The WeChat mini-game host. */
  wx?: WechatHost;
  /** The Huawei quick-game host. */
  hbs?: HuaweiHost;
  /** The application around the Android and iOS builds, and its shell. */
  AppUtils?: NativeApp;
  nativeShell?: NativeShell;
  nativeBridge?: NativeBridge;
  navigator?: { userAgent?: string; onLine?: boolean };
  addEventListener?(event: "online" | "offline", listener: () => void): void;
}

/**
 * All that differs between the places where the game runs, apart from the services of `SDK`. The browser answers
 * everything; the record of another host names what is different there.
 */
export interface Host {
  /** The number by which the server knows the platform. */
  id: PLATFORM_ID;
  os: OS_ID;

  // ---- the start of the game ---------------------------------------------------------------------------------------

  /** The application that a store has installed; version and mode are then the application's, not the page's. */
  app?: NativeApp;
  /** Its files, which the game brings up to date itself. */
  shell?: NativeShell;
  /** Keeps the display from going dark while nobody touches it. */
  keepAwake(): void;
  /** Fetches the code of the game where the host keeps that apart from the launch screen. */
  fetchScripts?(): Promise<void>;
  /** Begins the game anew. */
  restart(): void;
  /** Whether a wrong key or swipe leaves the game, as it leaves a browser's page. */
  isEasilyLeft: boolean;
  /** Ends the game of a player who refuses the terms; without it nobody is asked. */
  onTermsRefused?(): void;

  // ---- device and network ------------------------------------------------------------------------------------------

  /** Where the device keeps texts between runs. */
  storage(): TextStorage;
  /** The keys of all that lies there; without it the login screen does not offer to empty it. */
  storedKeys?(): string[];
  /** Whether the device reports a network. */
  isOnline(): boolean;
  /** Tells from now on when the network comes or goes. */
  onNetworkChange(listener: (isOnline: boolean) => void): void;
  /** Whether a socket that fails also reports that it is closed. */
  closesFailedSockets: boolean;

  // ---- the player --------------------------------------------------------------------------------------------------

  /** Whether only a new start helps after the host has refused a login. */
  isRefusalFinal: boolean;
  /** Whether the host itself keeps forbidden words out of names. */
  checksNames: boolean;
  /** Shows values of the player to friends on the host, by their names. */
  tellFriends?(values: Record<string, string>): void;

  // ---- the store ---------------------------------------------------------------------------------------------------

  /** Whether a version under review has a channel of its own, with other products. */
  hasReviewChannel: boolean;
  /** Whether players can pay while a version is under review. */
  sellsInReview: boolean;
}

/** What holds wherever no host says otherwise. */
export function browserHost(globals: HostGlobals): Host {
  const { navigator } = globals;
  const os = systemOf(navigator?.userAgent);
  return {
    id: os === OS_ID.PC ? PLATFORM_ID.DESKTOP_BROSER : PLATFORM_ID.WEB_MOBILE,
    os,
    keepAwake() {},
    restart: () => window.beginAnew(),
    isEasilyLeft: true,
    storage: () => localStorage,
    isOnline: () => navigator?.onLine !== false,
    onNetworkChange(listener) {
      globals.addEventListener?.("online", () => listener(true));
      globals.addEventListener?.("offline", () => listener(false));
    },
    closesFailedSockets: true,
    isRefusalFinal: false,
    checksNames: false,
    hasReviewChannel: false,
    sellsInReview: true,
  };
}
