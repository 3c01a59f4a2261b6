/*
 * Logs players in, reports their role and runs purchases through the services object that `init`
 * fetches, so `init` has to come first. Without that object, login and the two receipt requests
 * answer their callback with an error, while role reports and consumption are dropped. Both
 * receipt requests go through one private method, which turns a promise of receipts into a single
 * callback.
 */
import type { CheckedReceipt, Receipt } from "@/startup/pay/protocol";
import { BaseSdk, type LoginCallback, type ReceiptCallback } from "@/startup/sdk/BaseSdk";
import { hostSettings } from "@/startup/sdk/hostSettings";
import { type GameRoleInfo, PayStatus, type UploadRoleType } from "@/startup/sdk/SDKConst";
import { type HuaweiServices, huaweiServices } from "./HuaweiServices";
import { log } from "./log";
import { buy, consume, ownedPurchases } from "./purchases";

/** The Huawei quick-game host. Its purchases are receipts: the game server credits them, then they are consumed here. */
export class HuaweiQuickImp extends BaseSdk {
  private services?: HuaweiServices;

  init(): void {
    log("call HuaweiQuickImp init");
    this.services = huaweiServices();
    log(`HuaweiQuickImp init ${this.services ? "success" : "fail"}`);
  }

  /**
   * `_reconnect` changes nothing here: an earlier login is reused in `SDK.login`, before this call
   * is reached.
   */
  login(_reconnect: boolean, callback: LoginCallback): void {
    log("call HuaweiQuickImp login");
    if (!this.services) {
      callback(false, undefined, new Error("SDK未初始化"));
      return;
    }
    this.services.gameLoginWithReal({
      forceLogin: 1,
      appid: hostSettings.huaweiAppId,
      // `ts` and `playerLevel` go into `ext` because `SdkLoginResult` has no fields for them.
      success({ playerId, gameAuthSign, displayName, hiResImageUri, ts, playerLevel }) {
        log("Game login success");
        callback(true, {
          openId: playerId,
          accessToken: gameAuthSign,
          name: displayName,
          avatar: hiResImageUri,
          ext: { ts, playerLevel },
        });
      },
      fail(code, message) {
        log(`Game login fail ${code}(${message})`);
        callback(false, undefined, new Error(`${code}(${message})`));
      },
    });
  }

  override uploadGameRoleInfo(_type: UploadRoleType, role: GameRoleInfo): void {
    log("call HuaweiQuickImp uploadGameRoleInfo");
    this.services?.savePlayerInfoWithReal({
      appid: hostSettings.huaweiAppId,
      rank: role.gameRoleLevel,
      role: role.gameRoleName,
      area: role.serverID,
      success: () => log("upload success"),
      fail: (code, message) => log(`upload fail ${code}(${message})`),
    });
  }

  override consumePay(
    order: string,
    productId: string,
    _productName: string,
    _ybCount: number,
    callback: ReceiptCallback,
  ): void {
    // Only the order and the product's id reach `buy`; the name and the currency held are not
    // needed.
    this.report(callback, (services) => buy(services, order, productId));
  }

  override checkPurchasesStatus(callback: ReceiptCallback): void {
    this.report(callback, ownedPurchases);
  }

  override consumeOwnedPurchase(receipts: CheckedReceipt[]): void {
    log(`consumeOwnedPurchase length: ${receipts.length}`);
    if (this.services) consume(this.services, receipts);
  }

  private report(callback: ReceiptCallback, trade: (services: HuaweiServices) => Promise<Receipt[]>): void {
    if (!this.services) {
      log("SDK 未初始化");
      callback(PayStatus.FAILED, [], new Error("SDK 未初始化"));
      return;
    }
    // Two receipts give PAID, an empty list NOTHING, a rejection FAILED with an empty list. Both
    // handlers sit in one `then`, so an error thrown by the callback on success does not call it
    // again with FAILED.
    trade(this.services).then(
      (receipts) => callback(receipts.length ? PayStatus.PAID : PayStatus.NOTHING, receipts),
      (error) => callback(PayStatus.FAILED, [], error),
    );
  }
}
