/*
 * Lays out the popup for collecting the taxes gathered over time: the cart on its highway in the
 * head, then a bar for the time, the rate, the goods and the button to take them.
 */
import { prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { itemRack } from "@/foundation/kit/items";
import { inkPanel } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { PassOnhookView } from "@/pve/road/PassOnhookView";
import { landHead, road, taxCart } from "./pieces";

/**
 * The rack and "lblEmpty" lie in one panel of fixed height, so the popup need not change its size
 * between goods and none.
 */
export default prefab(() =>
  fittedPopup(
    PassOnhookView,
    "pass_onhook_view",
    "征收赋税",
    {
      head: {
        ...landHead(330, taxCart({ y: 26, scale: 1.15 })),
        inside: [image("highway", road("highway"), { y: -155 })],
      },
    },
    progressBar("barTime", { width: 600 }),
    text("lblRate", "", { color: onPaper.body, fit: 620 }),
    inkPanel(
      "gathered",
      { width: 620, height: 160 },
      itemRack("rewards", { size: 116 }),
      text("lblEmpty", "赋税正在路上，稍后再来看看", { size: 26, color: onInk.minor }),
    ),
    button("btnGet", "领取", { width: 300, red: "getRed" }),
  ),
);
