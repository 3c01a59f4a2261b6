import type { Host, HostGlobals } from "./Host";
import { OS_ID, PLATFORM_ID, systemOf } from "./platforms";

/** What the application around the Android and iOS builds tells of itself. */
export interface NativeApp {
  getVersionCode(): string;
  getVersionName(): string;
}

/** The native shell around the Android and iOS builds, when the client runs there. */
export function nativeHost({ AppUtils, nativeShell, navigator }: HostGlobals): Partial<Host> | undefined {
  const os = systemOf(navigator?.userAgent);
  if (!AppUtils || os === OS_ID.PC) return undefined;
  const isIos = os === OS_ID.IOS;
  return {
    id: isIos ? PLATFORM_ID.IOS : PLATFORM_ID.ANDROID,
    app: AppUtils,
    shell: nativeShell,
    // The page lies on the device.
    restart: () => location.reload(),
    isEasilyLeft: false,
    hasReviewChannel: isIos,
  };
}
