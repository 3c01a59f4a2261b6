/*
 * Lays out the small tip about one item: a panel with the item's cell, name and held amount at the
 * top, its description in the middle and two buttons at the bottom. The parts are tied to the
 * panel's edges and not to its middle.
 */
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { ItemCommonTips } from "@/foundation/dialog/ItemCommonTips";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { everywhere, WHOLE, withEdges } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";

const WIDTH = 460;
/**
 * Leaves 32 free on each side; the two buttons and their gap, 180 + 20 + 180 = 380, still fit into
 * these 396.
 */
const INSIDE = WIDTH - 64;

/**
 * The head ends at 12 + 128 = 140 from the top, and the description starts at 156. The buttons
 * take the lowest 28 + 72 = 100, so a panel of 340 leaves 84 for the description, and a longer one
 * needs a higher panel.
 */
export default prefab(() =>
  node(
    "item_common_tips",
    WHOLE,
    use(ItemCommonTips),
    everywhere(),
    node(
      "panel",
      { width: WIDTH, height: 340 },
      use(InputBlocker),
      withEdges(image("ground", "popup_small", { width: WIDTH, height: 340 }), { top: 0, bottom: 0 }),
      withEdges(
        image(
          "head",
          "panel_message",
          { width: WIDTH - 24, height: 128 },
          itemCell("item", { size: 96, x: -152 }),
          text("lblName", "", { x: -88, y: 22, anchorX: 0, size: 28, bold: true, outline: 5, fit: 280 }),
          text("lblHeld", "", { x: -88, y: -22, anchorX: 0, size: 24, outline: 4 }),
        ),
        { top: 12 },
      ),
      withEdges(
        text("lblDesc", "", {
          width: INSIDE,
          anchorY: 1,
          size: 24,
          wrap: INSIDE,
          align: "left",
          color: onPaper.body,
        }),
        { top: 156 },
      ),
      withEdges(
        node(
          "buttons",
          { width: INSIDE, height: 72 },
          use(Row, { gap: 20 }),
          button("btnGain", "获取途径", { width: 180, height: 72, kind: "jade" }),
          button("btnUse", "使用", { width: 180, height: 72 }),
        ),
        { bottom: 28 },
      ),
    ),
  ),
);
