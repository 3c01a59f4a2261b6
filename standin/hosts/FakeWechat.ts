import type { Failure, UserInfo, WechatServices } from "@/startup/sdk/wechat/WechatServices";
import { FakeVideo } from "./FakeVideo";

/** The options of a call, as far as the host answers it. */
interface Call<T> {
  success?(result: T): void;
  fail?(failure: Failure): void;
}

/** A WeChat host whose player, answers and failures are the test's. It answers at once. */
export class FakeWechat implements WechatServices {
  /** What the client has asked for: the operation and its options. */
  readonly heard: [operation: string, options?: unknown][] = [];
  /** Operations that fail. */
  readonly failures: Partial<Record<keyof WechatServices, Failure>> = {};
  code: string | undefined = "code";
  userInfo: UserInfo = { nickName: "子龙", avatarUrl: "https://heads/1" };
  /** Whether the player lets the game know him without being asked. */
  isKnown = true;
  /** Whether the player confirms the host's dialogs. */
  confirms = true;
  query: Record<string, string> | undefined = { inviteFrom: "7" };
  /** Answers of the publisher's server, by the code of the request. */
  server: Record<string, unknown> = {};
  /** Touches the host's button, once it is there. */
  tap?: () => void;
  /** Whether that button lies over the game now. */
  isButtonShown = false;
  readonly videos: FakeVideo[] = [];
  readonly storage = new Map<string, string>();

  /** The operations that were asked for, in order. */
  get operations(): string[] {
    return this.heard.map(([operation]) => operation);
  }

  /** The options of the last call of an operation. */
  last(operation: keyof WechatServices): unknown {
    return this.heard.findLast(([name]) => name === operation)?.[1];
  }

  private answer<T>(operation: keyof WechatServices, options: Call<T>, result: T): void {
    this.heard.push([operation, options]);
    const failure = this.failures[operation];
    if (failure) options.fail?.(failure);
    else options.success?.(result);
  }

  private note(operation: keyof WechatServices, options?: unknown): void {
    this.heard.push([operation, options]);
  }

  login: WechatServices["login"] = (call) =>
    this.answer("login", call, { code: this.code, errMsg: "login:ok" });
  getSetting: WechatServices["getSetting"] = (call) =>
    this.answer("getSetting", call, { authSetting: { "scope.userInfo": this.isKnown } });
  getUserInfo: WechatServices["getUserInfo"] = (call) =>
    this.answer("getUserInfo", call, { userInfo: this.userInfo });
  getNetworkType: WechatServices["getNetworkType"] = (call) =>
    this.answer("getNetworkType", call, { networkType: "wifi" });
  setClipboardData: WechatServices["setClipboardData"] = (call) =>
    this.answer("setClipboardData", call, undefined);
  requestMidasPayment: WechatServices["requestMidasPayment"] = (call) =>
    this.answer("requestMidasPayment", call, undefined);
  navigateToMiniProgram: WechatServices["navigateToMiniProgram"] = (call) =>
    this.answer("navigateToMiniProgram", call, undefined);
  showModal: WechatServices["showModal"] = (call) =>
    this.answer("showModal", call, { confirm: this.confirms });
  request: WechatServices["request"] = (call) => {
    const code = new URL(call.url, "https://publisher").searchParams.get("r") ?? "";
    this.answer("request", call, { data: this.server[code] });
  };

  createUserInfoButton: WechatServices["createUserInfoButton"] = (options) => {
    this.note("createUserInfoButton", options);
    this.isButtonShown = true;
    return {
      onTap: (listener) => {
        this.tap = () => listener({ userInfo: this.userInfo });
      },
      show: () => {
        this.isButtonShown = true;
      },
      hide: () => {
        this.isButtonShown = false;
      },
      destroy: () => {
        this.tap = undefined;
        this.isButtonShown = false;
      },
    };
  };
  createRewardedVideoAd: WechatServices["createRewardedVideoAd"] = () => {
    const video = new FakeVideo();
    this.videos.push(video);
    return video;
  };

  setKeepScreenOn = () => {};
  loadSubpackage: NonNullable<WechatServices["loadSubpackage"]> = (call) =>
    this.answer("loadSubpackage", call, undefined);
  onNetworkStatusChange = () => {};
  setUserCloudStorage: WechatServices["setUserCloudStorage"] = (options) =>
    this.note("setUserCloudStorage", options);
  exitMiniProgram = () => this.note("exitMiniProgram");
  showToast: WechatServices["showToast"] = (options) => this.note("showToast", options);
  showLoading: WechatServices["showLoading"] = () => this.note("showLoading");
  hideLoading = () => this.note("hideLoading");
  onShareAppMessage: WechatServices["onShareAppMessage"] = () => {};
  shareAppMessage: WechatServices["shareAppMessage"] = (options) => this.note("shareAppMessage", options);
  openCustomerServiceConversation: WechatServices["openCustomerServiceConversation"] = (options) =>
    this.note("openCustomerServiceConversation", options);

  getSystemInfoSync = () => ({
    screenWidth: 375,
    screenHeight: 670,
    safeArea: { top: 20 },
    model: "phone",
    system: "Android 14",
    platform: "android",
    version: "8.0",
  });
  getLaunchOptionsSync = () => ({ query: this.query });
  getAccountInfoSync = () => ({ miniProgram: { appId: "wx1", version: "1.0.3" } });
  getStorageInfoSync = () => ({ keys: [...this.storage.keys()] });
  getStorageSync = (key: string) => this.storage.get(key);
  removeStorageSync = (key: string) => this.storage.delete(key);
  setStorageSync = (key: string, value: string) => this.storage.set(key, value);
}
