/*
 * Passes the game's calls for its platform on to the WeChat parts. One WxLogin keeps the state of
 * the login and one WxVideos that of the advertisements, while payment and launch parameters are
 * plain functions. Hiding or showing the login and a change of network only set flags on the
 * login, which then places the host's button again if there is one, so they may come before or
 * after the login itself.
 */
import {
  type AdCallback,
  BaseSdk,
  type LoginCallback,
  type LoginWait,
  type PayCallback,
} from "@/startup/sdk/BaseSdk";
import { hostSettings } from "@/startup/sdk/hostSettings";
import { SharedType } from "@/startup/sdk/SDKConst";
import { launchParams } from "./launchParams";
import { wechatServices } from "./WechatServices";
import { WxLogin } from "./WxLogin";
import { WxVideos } from "./WxVideos";
import { wxPay } from "./wxPay";

/** The WeChat mini-game host with the game's own login and payment there. */
export class WxSdkImpl extends BaseSdk {
  private readonly account = new WxLogin();
  private readonly videos = new WxVideos();

  init(): void {
    // The host's menu then shares the game as the host sees it.
    wechatServices().onShareAppMessage(() => ({}));
  }

  login(reconnect: boolean, callback: LoginCallback): void {
    this.account.login(reconnect, callback);
  }

  override get loginWait(): LoginWait {
    // Turns to "button" once the login has asked by the host's button or shown its failure dialog,
    // and back to "network" when the next login starts.
    return this.account.isAskingPlayer ? "button" : "network";
  }

  override clearLoginCache(): void {
    this.account.forget();
  }

  override getLaunchParams(): Record<string, string> {
    return launchParams();
  }

  override hideLogin(): void {
    this.account.hasRoom = false;
  }

  override showLogin(): void {
    this.account.hasRoom = true;
  }

  override networkStatusChange(online: boolean): void {
    this.account.isOnline = online;
  }

  override pay(
    order: string,
    _productId: string,
    productName: string,
    _ybCount: number,
    callback: PayCallback,
  ): void {
    wxPay(order, productName, callback);
  }

  override showAd(adId: number, callback: AdCallback): void {
    this.videos.show(adId, callback);
  }

  override share(type: SharedType, uid: number, params?: unknown): void {
    console.log(`---- share type:${type}, uid: ${uid}, params:${JSON.stringify(params)} ----`);
    const invitation = {
      query: `inviteFrom=${uid}`,
      imageUrl: hostSettings.wechatShareImage,
      imageUrlId: hostSettings.wechatShareImageId,
    };
    // Only an invitation names the inviter: uid 7 gives the query "inviteFrom=7", the key that
    // launchParams reads at the start of the game.
    wechatServices().shareAppMessage(type === SharedType.InviteFriend ? invitation : {});
  }
}
