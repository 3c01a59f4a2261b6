import { persist } from "@/engine/persist";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { giveUp } from "@/startup/launch/giveUp";
import type { CheckedReceipt } from "@/startup/pay/protocol";
import type { AdCallback, BaseSdk, LoginCallback, LoginWait, PayCallback, ReceiptCallback } from "./BaseSdk";
import { NativeAnswers } from "./native/NativeAnswers";
import { AUTH_TYPE, CHANNEL_LIST, type GameRoleInfo, type SharedType, type UploadRoleType } from "./SDKConst";

const native = async () => new (await import("./native/NativeSdkImp")).NativeSdkImp();

/** The services that belong to a way of login; they are loaded only where they are used. */
const SERVICES: { [authType: number]: (() => Promise<BaseSdk>) | undefined } = {
  [AUTH_TYPE.WX]: async () => new (await import("./wechat/WxSdkImpl")).WxSdkImpl(),
  [AUTH_TYPE.NESK_ANDROID]: native,
  [AUTH_TYPE.NESK_WECHAT]: async () => new (await import("./publisher/NeskWxImp")).NeskWxImp(),
  [AUTH_TYPE.NESK_IOS]: native,
  [AUTH_TYPE.HUAWEI_QUICK]: async () => new (await import("./huawei/HuaweiQuickImp")).HuaweiQuickImp(),
  [AUTH_TYPE.NESK_ANDROID_TIBAN]: native,
} satisfies Record<Exclude<AUTH_TYPE, AUTH_TYPE.INTERNAL>, () => Promise<BaseSdk>>;

/** The services of the host that the client runs on. Internal builds have none: every call does nothing. */
export class SDK {
  /** Who plays, as the host was last told. */
  static role?: GameRoleInfo;

  private static services?: BaseSdk;
  private static coming?: Promise<BaseSdk>;
  private static readonly native = new NativeAnswers();

  /** Gets the host's services ready, once the remote configuration is there. */
  static init(): void {
    const { AUTH_TYPE: authType, CHANNEL } = GameConst;
    // Purchases go by the channel, the host's services by the login: a build with one alone could sell nothing.
    if ((CHANNEL === CHANNEL_LIST.NESK_HUAWEI) !== (authType === AUTH_TYPE.HUAWEI_QUICK))
      console.error(`channel ${CHANNEL} does not belong to login ${authType}`);
    SDK.native.listen();
    const load = SERVICES[authType];
    if (!load) {
      console.log("内服测试");
      return;
    }
    SDK.coming = persist(load).then((services) => {
      services.init();
      SDK.services = services;
      return services;
    });
    SDK.coming.catch(giveUp);
  }

  // ---- account -----------------------------------------------------------------------------------------------------

  /** Logs in on the host. With `reconnect` or `reuse` the last login counts, where the host has kept it. */
  static login(reconnect: boolean, reuse: boolean, callback: LoginCallback): void {
    const { loginResult } = SDK.native;
    console.log(`sdk login reConnect:${reconnect}, cached:${loginResult !== undefined}`);
    if ((reconnect || reuse) && loginResult) {
      callback(true, loginResult);
      return;
    }
    SDK.native.loginCallback = callback;
    SDK.use((services) => {
      // While the host's services were on their way, the connection may have been lost and the login begun anew.
      if (SDK.native.loginCallback === callback) services.login(reconnect, callback);
    });
  }

  /** What the login under way waits for. */
  static get loginWait(): LoginWait {
    return SDK.services?.loginWait ?? "page";
  }

  /** Logs out on the host. */
  static logout(): void {
    SDK.use((services) => services.logout());
  }

  /** Forgets the last login, so that the next one asks the host again. */
  static clearLoginCache(): void {
    SDK.native.loginResult = undefined;
    SDK.use((services) => services.clearLoginCache());
  }

  /** What the host was given when it started the game. */
  static getLaunchParams(): Record<string, string> {
    return SDK.services?.getLaunchParams() ?? {};
  }

  /** Shows the host's own login control again. */
  static showLogin(): void {
    SDK.use((services) => services.showLogin());
  }

  /** Hides the host's own login control. */
  static hideLogin(): void {
    SDK.use((services) => services.hideLogin());
  }

  /** Tells the host's login control that the network came or went. */
  static networkStatusChange(online: boolean): void {
    SDK.use((services) => services.networkStatusChange(online));
  }

  /** Tells the host who plays, and at which moment. */
  static uploadGameRoleInfo(type: UploadRoleType, role: GameRoleInfo): void {
    SDK.role = role;
    SDK.use((services) => services.uploadGameRoleInfo(type, role));
  }

  // ---- payment -----------------------------------------------------------------------------------------------------

  /** Lets the player pay the server's order; `ybCount` is the premium currency that the player holds. */
  static pay(
    order: string,
    productId: string,
    productName: string,
    ybCount: number,
    callback: PayCallback,
  ): void {
    SDK.use((services) => services.pay(order, productId, productName, ybCount, callback));
  }

  /** Pays at a host that gives a receipt, which the server checks. */
  static consumePay(
    order: string,
    productId: string,
    productName: string,
    ybCount: number,
    callback: ReceiptCallback,
  ): void {
    SDK.use((services) => services.consumePay(order, productId, productName, ybCount, callback));
  }

  /** Finds purchases that were paid and never credited. */
  static checkPurchasesStatus(callback: ReceiptCallback): void {
    SDK.use((services) => services.checkPurchasesStatus(callback));
  }

  /** Closes purchases that the server has credited, so that they can be made again. */
  static consumeOwnedPurchase(receipts: CheckedReceipt[]): void {
    SDK.use((services) => services.consumeOwnedPurchase(receipts));
  }

  // ---- advertisements ----------------------------------------------------------------------------------------------

  /** Gets the host's advertisements ready. */
  static initAd(): void {
    SDK.use((services) => services.initAd());
  }

  /** Shows the video of this advertisement. */
  static showAd(adId: number, callback: AdCallback): void {
    SDK.native.adCallback = callback;
    SDK.use((services) => services.showAd(adId, callback));
  }

  // ---- the host's own screens and reports --------------------------------------------------------------------------

  /** Whether the game can be shared here. */
  static get canShare(): boolean {
    return SDK.services?.canShare ?? false;
  }

  /** Shares the game; an invited friend's login names the player. */
  static share(type: SharedType, uid: number, params?: unknown): void {
    SDK.use((services) => services.share(type, uid, params));
  }

  /** Reports an event of the game's own. */
  static postCustomEvent(code: string, params?: unknown): void {
    SDK.use((services) => services.postCustomEvent(code, params));
  }

  /** Opens the host's page of the player's account. */
  static openUserCenter(): void {
    SDK.use((services) => services.openUserCenter());
  }

  /** Lets the player prove his real name. */
  static userRealName(): void {
    SDK.use((services) => services.userRealName());
  }

  /** Shows what the host asks the player to agree to. */
  static userAgreePrivate(): void {
    SDK.use((services) => services.userAgreePrivate());
  }

  /** Asks through which store the game came. */
  static getChannelInfo(): void {
    SDK.use((services) => services.getChannelInfo());
  }

  /** Asks the player whether to leave the game. */
  static exitSdk(): void {
    SDK.use((services) => services.exitSdk());
  }

  /** Begins the game anew. */
  static reloadGame(): void {
    host.restart();
  }

  private static use(operation: (services: BaseSdk) => void): void {
    if (SDK.services) operation(SDK.services);
    else SDK.coming?.then(operation);
  }
}
