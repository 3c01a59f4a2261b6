import type { SureTipParams } from "@/foundation/dialog/SureTipView";

export default {
  text: "是否花费<img src='item_101000'/><b>200</b>购买1个马厩栏位？<br/>今日剩余可购买<color=#90ff5f>3</color>次",
  imageAtlasStr: "common/atlas/item",
  showTickKey: "buy_stable",
} satisfies SureTipParams;
