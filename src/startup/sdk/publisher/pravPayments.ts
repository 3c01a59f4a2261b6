import { type MidasPayment, wechatServices } from "@/startup/sdk/wechat/WechatServices";
import type { PravApi, PravOrderAnswer } from "./PravApi";
import type { PravReports, PravResult } from "./PravReports";

/** What the kinds of payment need, each its own part. */
interface PayParams extends Pick<MidasPayment, "offerId" | "platform" | "buyQuantity" | "zoneId" | "env"> {
  appId: string;
  path: string;
  showModalContent?: string;
  sendMessageTitle?: string;
  sendMessagePath?: string;
  sendMessageImg?: string;
  payUrl: string;
  tipContent?: string;
}

interface Payment {
  order: PravOrderAnswer;
  params: PayParams;
  /** Tells the publisher how it ended. */
  report(code: PravResult["c"], outcome: unknown, detail: unknown): void;
  /** Tells the publisher that the player asks customer service. */
  announce(): void;
}

const LINK_HINT = "点击【确定】复制支付连接，把支付连接粘贴到【浏览器】里打开即可进行支付。";
const SERVICE_HINT = "即将跳转官方【客服会话】,回复消息给客服,即可获取充值链接";

/** The publisher's kinds of payment. */
const PAYMENTS: { [kind: string]: ((payment: Payment) => void) | undefined } = {
  /** In the host's own payment. */
  "1"({ order, params, report }) {
    const { offerId, platform, buyQuantity, zoneId, env } = params;
    wechatServices().requestMidasPayment({
      mode: "game",
      currencyType: "CNY",
      outTradeNo: order.a,
      offerId,
      platform,
      buyQuantity,
      zoneId,
      env,
      success() {
        console.log("[PravManager]支付成功");
        report("0", "success", "");
      },
      fail: ({ errCode, errMsg }) => report("-1", errCode, errMsg),
    });
  },

  /** Paid already. */
  "2"({ order, params, report }) {
    report("0", "success", order.c ? params : "");
  },

  /** In another mini game. */
  "3"({ params: { appId, path } }) {
    wechatServices().navigateToMiniProgram({
      appId,
      path,
      envVersion: "release",
      extraData: { time: 1000 },
      success: () => console.log("[PravManager]跳转成功"),
      fail: () => console.log("[PravManager]跳转失败"),
    });
  },

  /** Through customer service. */
  "4"({ params, announce }) {
    wechatServices().showModal({
      title: "充值教程",
      content: params.showModalContent || SERVICE_HINT,
      showCancel: false,
      success({ confirm }) {
        if (!confirm) return;
        announce();
        wechatServices().openCustomerServiceConversation({
          showMessageCard: true,
          sendMessageTitle: params.sendMessageTitle ?? "",
          sendMessagePath: params.sendMessagePath ?? "",
          sendMessageImg: params.sendMessageImg ?? "",
        });
      },
    });
  },

  /** By a link that the player opens in a browser. */
  "5"({ params: { payUrl, tipContent } }) {
    const services = wechatServices();
    services.showModal({
      title: "提示",
      content: tipContent || LINK_HINT,
      success({ confirm }) {
        const success = () => services.showToast({ title: "复制成功", icon: "success" });
        if (confirm) services.setClipboardData({ data: payUrl, success });
      },
    });
  },
};

/** Lets the player pay an order in the way that the publisher has chosen. */
export function payOrder(api: PravApi, reports: PravReports, order: PravOrderAnswer): void {
  const services = wechatServices();
  const pay = PAYMENTS[order.b];
  if (!pay) {
    services.showToast({ title: "请求订单异常", icon: "error" });
    return;
  }
  pay({
    order,
    params: order.c ? JSON.parse(order.c) : {},
    report: (code, outcome, detail) =>
      reports.send({ a: order.d, b: order.a, c: code, d: outcome, e: detail }),
    announce: () => api.send("55", { Session: api.userInfo, openServcieReq: { a: order.a } }),
  });
}
