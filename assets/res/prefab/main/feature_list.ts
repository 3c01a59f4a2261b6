/*
 * Builds a popup with a scrolling column of large entries, for a view class, a name and a caption
 * that the caller gives. featureList turns the wished number of entries into the height of list
 * and popup, and hands the list the row prefab to make its entries from. The number only sets the
 * visible room; it does not limit what the list holds.
 */
import type { ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, KIT, redDot, text, title } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { FeatureItem } from "@/home/main/FeatureItem";
import type { FeatureListView } from "@/home/main/FeatureListView";

const ROW = { width: 630, height: 156 };
const GAP = 10;

/** A menu of large entries, with room for so many of them. */
export function featureList(
  view: ComponentClass<FeatureListView>,
  name: string,
  caption: string,
  entries = 4,
): NodeSpec {
  // An entry takes its row and a gap, and 8 more go to topGap: 4 entries make 4 * 166 + 8 = 672,
  // in a popup of 806. As the list sits 48 below the middle, the added 134 splits into 115 above
  // it and 19 below.
  const height = entries * (ROW.height + GAP) + 8;
  return popupView(
    view,
    name,
    caption,
    { height: height + 134 },
    scrollList("list", {
      y: -48,
      width: ROW.width,
      height,
      lineGap: GAP,
      topGap: 8,
      fade: false,
      tmpPrefab: row,
    }),
  );
}

/**
 * The arrow and the padlock share one place at the right; the padlock starts hidden.
 */
const row = prefab(() =>
  node(
    "feature_item",
    ROW,
    use(FeatureItem),
    use(Sprite, { picture: `${KIT}/panel_message` }),
    use(Button),
    image("glow", "glow", { x: -230, width: 190, height: 190 }),
    image("icon", "", { x: -230, width: 96, height: 96 }),
    title("lblName", "", { x: -140, y: 24, anchorX: 0, size: 36 }),
    text("lblDesc", "", { x: -140, y: -28, anchorX: 0, fit: 340 }),
    image("lead", "next", { x: 260 }),
    image("lock", "cell_lock", { x: 260, width: 84, height: 84, active: false }),
    redDot("red", { x: 300, y: 64 }),
  ),
);
