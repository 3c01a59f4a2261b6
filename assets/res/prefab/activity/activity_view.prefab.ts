/*
 * Builds the shop's hub page and the cells its lists are filled with: doors, products and ad
 * gifts. Four lists lie between the title bar and the footer, three of them below the painted
 * head. They share that room instead of stacking, so ActivityView has to show the one that is
 * wanted. The row width and column gap of pageList decide how wide a cell may be.
 */
import type { ComponentClass } from "@/engine/Component";
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { pagePaper, pageView } from "@/foundation/kit/frames";
import { counter, rewardStrip } from "@/foundation/kit/items";
import { tabStrip } from "@/foundation/kit/lists";
import { badge, card, emptyState, stamp } from "@/foundation/kit/panels";
import { BUTTON_LETTERS } from "@/foundation/widget/buttonLook";
import { ActivityItem } from "@/shop/hub/ActivityItem";
import { ActivityView } from "@/shop/hub/ActivityView";
import { RechargeItem } from "@/shop/hub/RechargeItem";
import { RechargeVoucherItem } from "@/shop/hub/RechargeVoucherItem";
import { ShopAdItem } from "@/shop/hub/ShopAdItem";
import { PAGE_ROW, pageHead, pageList } from "./offerPage";
import { slogan } from "./offerPieces";

const door = prefab(() => {
  // Two doors and the column gap of 13 take 709 of the row's 710, so a wider door would no longer
  // fit twice.
  const size = { width: 348, height: 172 };
  return node(
    "activity_item",
    size,
    use(ActivityItem),
    image("imgDoor", "", size),
    redDot("red", { x: 160, y: 74 }),
  );
});

/**
 * One layout for two item classes: the component is the sole difference between the prefabs. Three
 * cells of 228 with two gaps of 13 fill the row's 710 exactly.
 */
const product = (type: ComponentClass<RechargeItem | RechargeVoucherItem>) =>
  prefab(() =>
    node(
      "recharge_item",
      { width: 228, height: 232 },
      use(type),
      card("card", { width: 228, height: 232 }),
      image("imgHoard", "", { y: 34, width: 212, height: 148 }),
      text("lblName", "", { y: -22, size: 25, bold: true, color: onInk.title, outline: 5, fit: 200 }),
      badge("bonus", "", { x: -114, y: 104 }),
      button("btnBuy", "", { y: -75, width: 184, height: 64, kind: "jade", label: "lblPrice" }),
    ),
  );

/**
 * Shared by btnGet and the stamp imgGot, so the stamp lands where the button was.
 */
const ACTION = { x: 236, y: -30 };

const adGift = prefab(() => {
  const size = { width: PAGE_ROW, height: 262 };
  // The button's own caption is left out because it holds two wordings. lblAd is moved right to
  // make room for the video icon, lblRec is centred; both borrow the gold button's letters.
  const letters = { size: 28, bold: true, ...BUTTON_LETTERS.gold };
  return node(
    "shop_ad_item",
    size,
    use(ShopAdItem),
    card("card", size),
    image("imgGift", "", { x: -228, width: 230, height: 238 }),
    text("lblName", "每日福利", { x: -94, y: 84, anchorX: 0, size: 32, serif: true, color: onPaper.title }),
    rewardStrip("listItem", { x: -96, y: -24, width: 224, size: 104, gap: 12 }),
    image(
      "bgLimit",
      "strip_ink",
      { x: ACTION.x, y: 84, width: 190, height: 40 },
      text("lblLimit", "", { size: 22 }),
    ),
    button(
      "btnGet",
      "",
      { ...ACTION, width: 184, height: 76, red: "red" },
      image("imgAd", "video", { x: -46 }),
      text("lblAd", "观看", { x: 22, ...letters }),
      text("lblRec", "直接领取", letters),
    ),
    stamp("imgGot", "taken", ACTION),
    text("lblTime", "明日再来", { x: ACTION.x, y: -92, color: onPaper.minor }),
  );
});

/**
 * adList passes hasHead: false and so begins 360 higher than the others, over the room of the
 * head.
 */
export default prefab(() =>
  pageView(
    ActivityView,
    "activity_view",
    "超值礼包",
    {
      header: [counter("resYuanbao", { x: -286, width: 160 }), counter("resVoucher", { x: 286, width: 160 })],
      footer: [tabStrip("tabs", { x: 54, width: 628, height: 88 })],
    },
    pagePaper(),
    pageHead(slogan("100点券可抵1元", "lblVoucherHint", 130)),
    emptyState("nodeEmpty", "暂未开放"),
    pageList("grid", door, { repeatEventSingle: true }),
    pageList("adList", adGift, { hasHead: false }),
    pageList("payList", product(RechargeItem)),
    pageList("voucherList", product(RechargeVoucherItem)),
  ),
);
