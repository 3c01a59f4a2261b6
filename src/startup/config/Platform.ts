/** The platforms that the client runs on, by the numbers that the server knows. */
export enum PLATFORM_ID {
  DESKTOP_BROSER = 1,
  ANDROID = 2,
  IOS = 3,
  WECHAT_MINI_GAME = 4,
  WEB_MOBILE = 5,
  HUAWEI_QUICK = 6,
}

/** The operating system below the platform. */
export enum OS_ID {
  PC = 1,
  ANDROID = 2,
  IOS = 3,
}

/** What the hosts put into the global scope and by which they are known. */
interface Hosts {
  /** The WeChat mini-game host. */
  wx?: { getSystemInfoSync(): { platform: string } };
  /** The Huawei quick-game host. */
  hbs?: object;
  /** The native shell around the Android and iOS builds. */
  AppUtils?: { getVersionCode(): string; getVersionName(): string };
  navigator?: { userAgent?: string };
}

/** Where the client runs. */
export class Platform {
  /** The host's global scope; tests put their own here. */
  static hosts: Hosts = globalThis as Hosts;

  /** The running platform. */
  static get id(): PLATFORM_ID {
    const { hosts, os } = Platform;
    if (hosts.wx) return PLATFORM_ID.WECHAT_MINI_GAME;
    if (hosts.hbs) return PLATFORM_ID.HUAWEI_QUICK;
    if (os === OS_ID.PC) return PLATFORM_ID.DESKTOP_BROSER;
    if (!hosts.AppUtils) return PLATFORM_ID.WEB_MOBILE;
    return os === OS_ID.IOS ? PLATFORM_ID.IOS : PLATFORM_ID.ANDROID;
  }

  /** The operating system of the device. */
  static get os(): OS_ID {
    const { wx, navigator } = Platform.hosts;
    const system = wx ? wx.getSystemInfoSync().platform : (navigator?.userAgent ?? "");
    if (/android/i.test(system)) return OS_ID.ANDROID;
    return /ios|iphone|ipad/i.test(system) ? OS_ID.IOS : OS_ID.PC;
  }

  /** Whether the native shell for Android or iOS runs the client. */
  static get isNative(): boolean {
    return Platform.id === PLATFORM_ID.ANDROID || Platform.id === PLATFORM_ID.IOS;
  }
}
