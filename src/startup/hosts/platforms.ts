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

/** The operating system that a host or browser names in its description of itself. */
export function systemOf(description = ""): OS_ID {
  if (/android/i.test(description)) return OS_ID.ANDROID;
  return /ios|iphone|ipad/i.test(description) ? OS_ID.IOS : OS_ID.PC;
}
