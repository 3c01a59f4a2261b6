/*
 * Lays out the dialog for spending items to speed up: the item, the time left, a picker and the
 * button.
 */
import { prefab } from "@/engine/layout";
import { BoxTimeUseView } from "@/forge/drum/BoxTimeUseView";
import { button } from "@/foundation/kit/basics";
import { amountPicker } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { growth } from "@/foundation/kit/marks";
import { itemStage } from "@/foundation/kit/stages";

/**
 * `itemStage` is used directly here, without the `ItemHead` that `itemHead` would add.
 */
export default prefab(() =>
  popupView(
    BoxTimeUseView,
    "box_time_use_view",
    "加速",
    { width: 640, height: 680 },
    itemStage(640),
    growth("timeLeft", "剩余时间", { y: 4, width: 570 }),
    amountPicker("picker", { y: -112 }),
    button("btnUse", "使用", { y: -252 }),
  ),
);
