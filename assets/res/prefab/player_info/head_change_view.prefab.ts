/*
 * Lays out the popup for changing the avatar: the chosen figure stands on a terrace above, and a
 * grid of heads to choose from fills the lower part.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { CELL } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { HeadChangeItem } from "@/home/player/views/HeadChangeItem";
import { HeadChangeView } from "@/home/player/views/HeadChangeView";
import { portrait } from "./portrait";

/**
 * Frame and ring both take this size, so the ring fits round the whole cell.
 */
const cell = { width: CELL, height: CELL };

/**
 * Lock, tick and ring start inactive, and the ring comes last to lie over the rest.
 */
const avatar = prefab(() =>
  node(
    "head_change_item",
    cell,
    use(HeadChangeItem),
    image("frame", "cell_5", cell),
    image("head", "", { width: 80, height: 80 }),
    image("lock", "cell_lock", { x: 34, y: -32, scale: 0.55, active: false }),
    image("tick", "tick", { x: 38, y: -38, width: 40, height: 40, active: false }),
    image("ring", "cell_ring", { ...cell, active: false }),
  ),
);

/**
 * At scale 0.84 the figure is about 403 × 370. "getLa" and "btnSure" lie almost on the same spot.
 */
export default prefab(() =>
  popupView(
    HeadChangeView,
    "head_change_view",
    "更换形象",
    { height: 1100 },
    image("stage", "res/ui/scene/terrace", { y: 176 }),
    portrait("portrait", { y: 62, scale: 0.84 }),
    text("getLa", "", { y: -44, size: 28, bold: true, outline: 5, color: onInk.title, fit: 600 }),
    button("btnSure", "更 换", { y: -40, height: 72 }),
    scrollList("headList", {
      y: -316,
      width: 640,
      height: 406,
      columnGap: 14,
      lineGap: 14,
      leftGap: 2,
      topGap: 8,
      tmpPrefab: avatar,
    }),
  ),
);
