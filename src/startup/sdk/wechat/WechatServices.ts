import { LastingError } from "@/engine/persist";
import { globals } from "@/startup/hosts/current";
import type { WechatHost } from "@/startup/hosts/wechat";

/** Why the host has not done what it was asked for. */
export interface Failure {
  errMsg: string;
  errCode?: number;
}

/** How the host answers. */
interface Answer<T = unknown> {
  success?(result: T): void;
  fail?(failure: Failure): void;
}

/** What the host tells of the player. */
export interface UserInfo {
  nickName: string;
  /** Address of the player's picture. */
  avatarUrl: string;
}

/** A button of the host's own that lies over the game: touching it lets the game know the player. */
export interface UserInfoButton {
  onTap(listener: (result: { userInfo?: UserInfo }) => void): void;
  show(): void;
  hide(): void;
  destroy(): void;
}

/** A video that the host can show again and again. */
export interface RewardedVideoAd {
  load(): Promise<unknown>;
  show(): Promise<unknown>;
  onError(listener: (failure: Failure) => void): void;
  /** `isEnded`: the player has seen all of it. */
  onClose(listener: (result: { isEnded: boolean }) => void): void;
}

/** What an order asks of the host's payment. */
export interface MidasPayment {
  mode: "game";
  currencyType: "CNY";
  offerId: string;
  buyQuantity: number;
  env: number;
  platform: string;
  zoneId: string;
  outTradeNo?: string;
}

/** What login, payment, advertisements and sharing ask of the WeChat mini-game host. */
export interface WechatServices extends WechatHost {
  login(answer: Answer<{ code?: string; errMsg: string }>): void;
  getSetting(answer: Answer<{ authSetting: Record<string, boolean> }>): void;
  getUserInfo(answer: Answer<{ userInfo: UserInfo }>): void;
  /** Places count in screen pixels from the upper left corner. */
  createUserInfoButton(options: {
    type: "image";
    lang: string;
    withCredentials: boolean;
    image: string;
    style: Record<string, string | number>;
  }): UserInfoButton;

  getSystemInfoSync(): {
    screenWidth: number;
    screenHeight: number;
    safeArea?: { top: number };
    model: string;
    system: string;
    platform: string;
    version: string;
  };
  getLaunchOptionsSync(): { query?: Record<string, string> } | undefined;
  getAccountInfoSync(): { miniProgram: { appId: string; version: string } };
  getNetworkType(answer: Answer<{ networkType: string }>): void;
  getStorageSync(key: string): unknown;
  setStorageSync(key: string, value: string): void;
  request(
    options: {
      url: string;
      method: "POST";
      header: Record<string, string>;
      data: string;
    } & Answer<{ data: unknown }>,
  ): void;

  showModal(options: {
    title: string;
    content: string;
    confirmText?: string;
    showCancel?: boolean;
    success?(answer: { confirm: boolean }): void;
  }): void;
  showToast(options: { title: string; icon: "none" | "success" | "error" }): void;
  showLoading(options: { title: string }): void;
  hideLoading(): void;
  setClipboardData(options: { data: string } & Answer): void;

  /** The handler answers what the host's own menu shares. */
  onShareAppMessage(handler: () => object): void;
  shareAppMessage(options: { query?: string; imageUrl?: string; imageUrlId?: string }): void;

  requestMidasPayment(options: MidasPayment & Answer): void;
  openCustomerServiceConversation(options: {
    sessionFrom?: string;
    showMessageCard: boolean;
    sendMessageTitle: string;
    sendMessagePath?: string;
    sendMessageImg: string;
  }): void;
  navigateToMiniProgram(
    options: { appId: string; path: string; envVersion: "release"; extraData: object } & Answer,
  ): void;
  createRewardedVideoAd(options: { adUnitId: string; multiton: boolean }): RewardedVideoAd;
}

/** The host; only what runs there asks for it. */
export function wechatServices(): WechatServices {
  if (!globals.wx) throw new LastingError("this build logs in by WeChat, and plays only there");
  return globals.wx as WechatServices;
}
