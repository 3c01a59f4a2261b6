import type { CheckedReceipt, Receipt } from "@/startup/pay/protocol";
import type { GameRoleInfo, PayStatus, SdkLoginResult, SharedType, UploadRoleType } from "./SDKConst";

/** Hears how a login on the host ended. */
export type LoginCallback = (ok: boolean, result?: SdkLoginResult, error?: Error) => void;

/** Hears how a payment ended; the server takes `confirmation` as it is. */
export type PayCallback = (status: PayStatus, orderId?: string, confirmation?: string, error?: Error) => void;

/** Hears of purchases that the server has yet to check. */
export type ReceiptCallback = (status: PayStatus, receipts?: Receipt[], error?: Error) => void;

/** Hears how an advertisement ended: whether it played, and whether to its end. */
export type AdCallback = (ok: boolean, ended: boolean, error?: Error) => void;

/**
 * What a login under way waits for: the network alone; the player, on a page of the host's own, which may go without a
 * word; or the player's touch on the host's button in sight.
 */
export type LoginWait = "network" | "page" | "button";

const missing = () => new Error("Method not implemented.");

/**
 * The services of one host: the operations of `SDK`, which forwards to them. What a host lacks fails, except where every
 * host is asked.
 */
export abstract class BaseSdk {
  abstract init(): void;
  abstract login(reconnect: boolean, callback: LoginCallback): void;

  get loginWait(): LoginWait {
    return "page";
  }

  logout(): void {
    throw missing();
  }

  clearLoginCache(): void {
    throw missing();
  }

  // ---- asked of every host -----------------------------------------------------------------------------------------

  getLaunchParams(): Record<string, string> {
    return {};
  }

  hideLogin(): void {}

  showLogin(): void {}

  networkStatusChange(_online: boolean): void {}

  uploadGameRoleInfo(_type: UploadRoleType, _role: GameRoleInfo): void {}

  initAd(): void {}

  /** Whoever asks for an advertisement waits for the answer. */
  showAd(_adId: number, callback: AdCallback): void {
    callback(false, false, new Error("广告组件创建失败，请稍后重试"));
  }

  // ---- payment -----------------------------------------------------------------------------------------------------

  pay(
    _order: string,
    _productId: string,
    _productName: string,
    _ybCount: number,
    _callback: PayCallback,
  ): void {
    throw missing();
  }

  consumePay(
    _order: string,
    _productId: string,
    _productName: string,
    _ybCount: number,
    _callback: ReceiptCallback,
  ): void {
    throw missing();
  }

  checkPurchasesStatus(_callback: ReceiptCallback): void {
    throw missing();
  }

  consumeOwnedPurchase(_receipts: CheckedReceipt[]): void {
    throw missing();
  }

  // ---- the host's own screens and reports --------------------------------------------------------------------------

  /** Whether the host lets players share the game. */
  get canShare(): boolean {
    return this.share !== BaseSdk.prototype.share;
  }

  share(_type: SharedType, _uid: number, _params?: unknown): void {
    throw missing();
  }

  postCustomEvent(_code: string, _params?: unknown): void {
    throw missing();
  }

  openUserCenter(): void {
    throw missing();
  }

  userRealName(): void {
    throw missing();
  }

  userAgreePrivate(): void {
    throw missing();
  }

  getChannelInfo(): void {
    throw missing();
  }

  exitSdk(): void {
    throw missing();
  }
}
