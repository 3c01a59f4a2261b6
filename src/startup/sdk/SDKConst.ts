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

/** The distribution channels that a build may name. */
export enum CHANNEL_LIST {
  INTERNAL = "internal",
  WECHAT = "wechat_1001",
  NESK_WECHAT = "nesk_10001",
  NESK_IOS = "nesk_20001",
  NESK_TAPTAP = "nesk_30001",
  NESK_ALIGAME = "nesk_30002",
  NESK_TIBAN = "nesk_30003",
  NESK_HUAWEI = "nesk_40001",
}

/** What the player shares the game for. */
export enum SharedType {
  InviteFriend = 1,
}

/** The moments at which a host hears of the player. */
export enum UploadRoleType {
  EnterServer = 1,
  CreateRole = 2,
  LevelUp = 3,
}

/** What a host hears of the player. */
export interface GameRoleInfo {
  serverID: string;
  serverName: string;
  gameRoleName: string;
  gameRoleId: string;
  gameRoleLevel: string;
  vipLevel: string;
  gameRolePower: number;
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

/** How a payment on the host ended. */
export enum PayStatus {
  FAILED = 0,
  PAID = 1,
  /** There is nothing to tell the server: the player pays elsewhere, or owns no unfinished purchase. */
  NOTHING = 2,
}

/** The bridge event with which the client calls the native shell. */
export const Game2NativeEvent = "game_ts_call";
/** The bridge event with which the native shell calls the client. */
export const Native2GameEvent = "native_call";

/** What the client asks of the native shell. */
export enum Game2NativeCallType {
  SdkInit = 1,
  Login = 2,
  Logout = 3,
  SwitchAccount = 4,
  CallPay = 5,
  UploadRoleInfo = 6,
  CustomEventReport = 7,
  Shared = 8,
  AdInit = 9,
  AdPlay = 10,
  OpenUserCenter = 11,
  UserRealName = 12,
  UserPrivate = 13,
  GetChannelInfo = 14,
  SdKExit = 15,
  ExtCall = 16,
}

/** What the native shell answers. */
export enum Native2GameCallType {
  SdkInitBack = 1,
  LoginBack = 2,
  LogoutBack = 3,
  SwitchBack = 4,
  PayBack = 5,
  SharedBack = 6,
  UserCenterBack = 7,
  UserRealNameBack = 8,
  UserPrivateBack = 9,
  ChannelInfoBack = 10,
  AdStatusBack = 11,
  AdPlayBack = 12,
  ExtBack = 13,
}
