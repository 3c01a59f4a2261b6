/*
 * Lays out the horse bag: a painted head with a count, and a grid of slots below it. Each slot
 * holds both its vacant look and its horse look, and HorseBagItem sits on the slot that contains
 * them.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { starRow } from "@/foundation/kit/marks";
import { badge, emptyState } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { HORSE_ART } from "@/horses/cells/HorseFigure";
import { HorseBagItem } from "@/horses/stable/HorseBagItem";
import { HorseBagView } from "@/horses/stable/HorseBagView";
import { caption, nameLabel, vacancy } from "./cells";

/**
 * Four slots and three gaps fill the list exactly: 4 * 150 + 3 * 14 = 642. A wider slot would no
 * longer fit four in a line.
 */
const SIZE = { width: 150, height: 228 };

/**
 * The vacant parts come first, so "horseItem" is drawn over them when both are active.
 */
const slot = prefab(() =>
  node(
    "horse_bag_item",
    SIZE,
    use(HorseBagItem),
    ...vacancy({ width: 140, height: 216 }),
    node(
      "horseItem",
      {},
      image("imgQuality", "", { width: 124, height: 200, scale: 1.1 }),
      image("iconHorse", "", { y: 22, width: 80, height: 80, scale: 1.22 }),
      image("board", "wooden_sign", { y: -66, width: 146, height: 84 }),
      text("lblLv", "", { x: 58, y: -8, anchorX: 1, size: 24, bold: true, outline: 5 }),
      nameLabel({ y: -48, scale: 0.78 }, 168),
      starRow("starNode", { y: -82, size: 22 }),
      badge("imgTag", "上阵", { x: -72, y: 90, kind: "jade" }),
    ),
  ),
);

/**
 * Three lines of slots need 14 + 3 * 228 + 2 * 10 = 718 of the 742.
 */
export default prefab(() =>
  popupView(
    HorseBagView,
    "horse_bag_view",
    "坐 骑",
    { height: 1080 },
    paintedHead(
      { picture: `${HORSE_ART}/stable`, height: 190 },
      caption("lblCount", "", { y: 32, width: 220 }),
    ),
    scrollList("list", {
      y: -138,
      width: 642,
      height: 742,
      columnGap: 14,
      lineGap: 10,
      topGap: 14,
      tmpPrefab: slot,
    }),
    emptyState("nodeEmpty", "暂无坐骑", { y: -130 }),
  ),
);
