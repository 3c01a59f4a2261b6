/** How players prove who they are, which also decides the host's services that a build uses. */
export enum AUTH_TYPE {
  INTERNAL = 0,
  WX = 11,
  NESK_ANDROID = 12,
  NESK_WECHAT = 13,
  NESK_IOS = 14,
  HUAWEI_QUICK = 15,
  NESK_ANDROID_TIBAN = 16,
}

/** What a host's login tells of the player. */
export interface SdkLoginResult {
  /** The account on the platform. */
  openId: string;
  /** What the game server checks. */
  accessToken: string;
  name?: string;
  /** Address of the player's picture. */
  avatar?: string;
  ext?: Record<string, unknown>;
}
