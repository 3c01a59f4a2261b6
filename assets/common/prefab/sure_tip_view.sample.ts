import type { SureTipParams } from "@/foundation/dialog/SureTipView";

export default {
  text: "是否花费<img src='item_101000'/><b>200</b>购买1个马厩栏位？<br/>今日剩余可购买<color=#90ff5f>3</color>次",
  imageAtlasStr: "common/atlas/item",
  showTickKey: "buy_stable",
} satisfies SureTipParams;

/** Above everything else there is no veil but the dialog's own. */
export const others = {
  SURE_TIP_NET_CLOSE: {
    title: "服务器连接失败",
    text: "请检查网络后重试，如长时间无法连接，联系客服处理(-99)",
    btnCount: 1,
    hideCloseBtn: true,
    showMask: true,
  } satisfies SureTipParams,
};
