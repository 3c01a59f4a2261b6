/*
 * Lays out the popup for a gift code: a hint, a box to type in and the button to redeem.
 */
import { prefab } from "@/engine/layout";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { editBox } from "@/foundation/kit/controls";
import { headedPopup } from "@/foundation/kit/stages";
import { GiftExchangeView } from "@/home/player/views/GiftExchangeView";

/**
 * The box is given a limit of 32; a longer kind of code would need that raised first.
 */
export default prefab(() =>
  headedPopup(
    GiftExchangeView,
    "gift_exchange_view",
    "礼包码",
    { width: 640, height: 440, head: { picture: "res/ui/head/feast", height: 170 } },
    text("lblHint", "输入礼包码，领取专属好礼", { y: 82, size: 26, color: onPaper.body }),
    editBox("edCode", "请输入礼包码", { y: 10, width: 500, limit: 32 }),
    button("btnSure", "兑 换", { y: -120 }),
  ),
);
