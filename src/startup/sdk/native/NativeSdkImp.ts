/*
 * Turns what the game asks of the publisher into messages for the native shell. Each method goes
 * through `send`, which logs the call and dispatches its type with any arguments; nothing is kept
 * between calls, and no method waits for a result or calls the callback it is given. How a login,
 * a logout or an advertisement ended comes back as a separate message, which `NativeAnswers` sorts
 * by call type.
 */
import { type AdCallback, BaseSdk, type LoginCallback, type PayCallback } from "@/startup/sdk/BaseSdk";
import {
  Game2NativeCallType as Call,
  Game2NativeEvent,
  type GameRoleInfo,
  type SharedType,
  type UploadRoleType,
} from "@/startup/sdk/SDKConst";
import { nativeBridge } from "./NativeBridge";

/**
 * The publisher's services in the native shell around the Android and iOS builds. Each operation is one message; the
 * answers arrive at `SDK`, and the game server announces purchases.
 */
export class NativeSdkImp extends BaseSdk {
  init(): void {
    send(Call.SdkInit, "init");
  }

  login(_reconnect: boolean, _callback: LoginCallback): void {
    send(Call.Login, "login");
  }

  override logout(): void {
    send(Call.Logout, "logout");
  }

  override uploadGameRoleInfo(type: UploadRoleType, roleInfo: GameRoleInfo): void {
    send(Call.UploadRoleInfo, `uploadGameRoleInfo ${type}`, { type, roleInfo });
  }

  override pay(
    order: string,
    productId: string,
    productName: string,
    ybCount: number,
    _callback: PayCallback,
  ): void {
    // Parsed so that the order travels as an object within the arguments; one that is no JSON
    // throws here, before anything is logged or sent.
    const tradeInfo: unknown = JSON.parse(order);
    const log = `pay ${order}, ${productId}, ${productName}`;
    send(Call.CallPay, log, { tradeInfo, productId, productName, ybCount });
  }

  override initAd(): void {
    send(Call.AdInit, "initAd");
  }

  override showAd(placeId: number, _callback: AdCallback): void {
    send(Call.AdPlay, `showAd ${placeId}`, { placeId });
  }

  override share(type: SharedType, uid: number, params?: unknown): void {
    send(Call.Shared, `share ${type}, ${JSON.stringify(params)}`, { type, uid, params });
  }

  override postCustomEvent(code: string, params?: unknown): void {
    send(Call.CustomEventReport, `postCustomEvent ${code}, ${JSON.stringify(params)}`, { code, params });
  }

  override openUserCenter(): void {
    send(Call.OpenUserCenter, "openUserCenter");
  }

  override userRealName(): void {
    send(Call.UserRealName, "userRealName");
  }

  override userAgreePrivate(): void {
    send(Call.UserPrivate, "userAgreePrivate");
  }

  override getChannelInfo(): void {
    send(Call.GetChannelInfo, "getChannelInfo");
  }

  override exitSdk(): void {
    send(Call.SdKExit, "exitSdk");
  }
}

/** The arguments travel as a JSON text within the message's own. */
function send(callType: Call, log: string, args?: object): void {
  console.log(`[nesk] call sdk ${log}`);
  // Without a bridge the call ends with its log line. Arguments are encoded twice: `showAd(7)`
  // makes `data` the text `{"placeId":7}`, which needs a second parse. Without arguments, `data`
  // is missing from the message.
  nativeBridge()?.dispatchEvent(
    Game2NativeEvent,
    JSON.stringify({ callType, data: args && JSON.stringify(args) }),
  );
}
