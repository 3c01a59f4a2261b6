import { type MidasPayment, wechatServices } from "@/startup/sdk/wechat/WechatServices";
import type { PravAnswer, PravApi, PravOrderAnswer } from "./PravApi";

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
  /** Tells the publisher how it ended: "0" paid, "-1" failed. */
  report(code: "0" | "-1", outcome: unknown, detail: unknown): void;
  /** Tells the publisher that the player asks customer service. */
  announce(): void;
}

/** Seconds until the publisher is told once more how a payment has ended, when the network was gone. */
const REPORT_PAUSE = 10;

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
export function payOrder(api: PravApi, order: PravOrderAnswer): void {
  const services = wechatServices();
  const pay = PAYMENTS[order.b];
  if (!pay) {
    services.showToast({ title: "请求订单异常", icon: "error" });
    return;
  }
  pay({
    order,
    params: order.c ? JSON.parse(order.c) : {},
    report(code, outcome, detail) {
      const orderResult = { a: order.d, b: order.a, c: code, d: outcome, e: detail };
      const onAnswer = ({ result }: PravAnswer) => {
        if (result?.a === 0) services.showToast({ title: result.b, icon: "none" });
      };
      // The way back may have brought a new session.
      const tell = (onLoss: () => void) =>
        api.send("53", { Session: api.userInfo, orderResult }, onAnswer, onLoss);
      const tellAgain = () => setTimeout(tell, REPORT_PAUSE * 1000, tellAgain);
      // Whoever comes back from a payment may find the network gone, and without this report he has paid for nothing.
      tell(() => {
        api.tellLoss();
        tellAgain();
      });
    },
    announce: () => api.send("55", { Session: api.userInfo, openServcieReq: { a: order.a } }),
  });
}
