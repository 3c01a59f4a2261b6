import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { ItemComposeView } from "@/home/items/ItemComposeView";
import { itemHead } from "./itemHead";

export default prefab(() =>
  popupView(
    ItemComposeView,
    "item_compose_view",
    "道具合成",
    { width: 640, height: 450 },
    itemHead("head", { y: 34 }),
    button("btnSure", "合 成", { y: -136 }),
  ),
);
