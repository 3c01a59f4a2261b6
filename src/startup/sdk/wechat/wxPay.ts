/*
 * Reads the game server's order from its JSON text and starts the payment that a table holds for
 * the order's type. Only the host's own payment reports PAID or FAILED through the callback, and
 * it does so later, when the host answers. Customer service is answered at once.
 */
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView } from "@/foundation/view/habits";
import { ClientConfig } from "@/startup/config/ClientConfig";
import type { PayCallback } from "@/startup/sdk/BaseSdk";
import { hostSettings } from "@/startup/sdk/hostSettings";
import { PayStatus } from "@/startup/sdk/SDKConst";
import { type MidasPayment, wechatServices } from "./WechatServices";
import { WxPayType } from "./WxPayType";

/** The game server's order. */
interface WxOrder {
  orderId: string;
  type: WxPayType;
  payUrl: string;
  /** How much is to be bought. */
  amount: number;
}

type Payment = (order: WxOrder, productName: string, callback: PayCallback) => void;

/**
 * The Record type demands an entry for each WxPayType, so a new way of payment does not compile
 * until it has its function here.
 */
const PAYMENTS: Record<WxPayType, Payment> = {
  [WxPayType.NONE]() {},

  [WxPayType.NativePay]({ payUrl }) {
    console.log(`--- call nativePay ${payUrl} ---`);
    openView(ViewConfig.QRCODE_PAY_VIEW, payUrl);
  },

  [WxPayType.JsApiPay]({ orderId }, productName, callback) {
    console.log(`--- call iOSPay ${orderId} ---`);
    wechatServices().openCustomerServiceConversation({
      sessionFrom: orderId,
      showMessageCard: true,
      sendMessageTitle: productName,
      sendMessageImg: `${hostSettings.resourceDomain}/view_img/hitmywallet2.jpg`,
    });
    // An opened conversation tells nothing about money yet, so the caller hears neither PAID nor
    // FAILED.
    callback(PayStatus.NOTHING);
  },

  [WxPayType.MidasPay]({ orderId, amount }, _, callback) {
    const payment: MidasPayment = {
      currencyType: "CNY",
      mode: "game",
      offerId: hostSettings.wechatOfferId,
      buyQuantity: amount,
      env: ClientConfig.payEnv,
      platform: "android",
      zoneId: ClientConfig.payZone,
    };
    console.log("---- Midas Payment Option ----", payment);
    wechatServices().requestMidasPayment({
      ...payment,
      success() {
        console.log("---- pay with midas success ----");
        callback(PayStatus.PAID, orderId, JSON.stringify({ orderId, status: 1 }));
      },
      fail({ errMsg, errCode }) {
        const reason = `${errMsg}(${errCode})`;
        console.log(`---- pay with midas fail ${reason} ----`);
        // Has the shape of the confirmation on success, with status 0 instead of 1 and the host's
        // error added. An errMsg "busy" with errCode 5 makes the reason "busy(5)".
        const confirmation = JSON.stringify({ orderId, status: 0, errCode, errMsg });
        callback(PayStatus.FAILED, orderId, confirmation, new Error(reason));
      },
    });
  },
};

/** Lets the player pay an order of the game server on the WeChat host. */
export function wxPay(order: string, productName: string, callback: PayCallback): void {
  console.log(`---- pay with wx sdk type ${order} ----`);
  const parsed: WxOrder = JSON.parse(order);
  // The type is taken from the JSON unchecked; for a number without an entry, `?.` starts no
  // payment and the callback is not called.
  PAYMENTS[parsed.type]?.(parsed, productName, callback);
}
