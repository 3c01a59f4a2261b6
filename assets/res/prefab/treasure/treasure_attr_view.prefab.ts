/*
 * Lays out a popup with a painted head that shows a total, and below it a scrolling list of
 * attribute groups. The list stamps out the row template, whose rack in turn stamps out the
 * attribute cell. An empty-state note lies over the same area as the list, so TreasureAttrView has
 * to decide which of them is seen.
 */
import { node, prefab, use } from "@/engine/layout";
import { ART } from "@/equipment/draws/layouts";
import { TreasureAttrItem } from "@/equipment/treasures/TreasureAttrItem";
import { TreasureAttrView } from "@/equipment/treasures/TreasureAttrView";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupView, withEdges } from "@/foundation/kit/frames";
import { attribute } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState, inkPanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { paintedHead } from "@/foundation/kit/stages";

const ROW = { width: 642, height: 130 };
const cell = prefab(() => attribute("attr", { width: 296 }));

/**
 * The ground is tied to both the top and bottom edges, while the heading and rack are tied to the
 * top alone. If a row is made taller than 130, the ground stretches with it and the heading stays
 * in place, with the rack 88 below the top edge. Two cells of 296 take 592 of the 642 width, which
 * leaves 50 for gaps and margins.
 */
const row = prefab(() =>
  node(
    "treasure_attr_item",
    ROW,
    use(TreasureAttrItem),
    withEdges(inkPanel("ground", ROW), { top: 0, bottom: 0 }),
    withEdges(
      node(
        "top",
        {},
        image("imgType", "", { x: -280, y: -38, width: 40, height: 40 }),
        text("lblType", "", { x: -250, y: -38, anchorX: 0, size: 30, serif: true, color: onInk.title }),
        cellRack("attrs", { y: -88, cell }),
      ),
      { top: 0 },
    ),
  ),
);

export default prefab(() =>
  popupView(
    TreasureAttrView,
    "treasure_attr_view",
    "属性总览",
    { height: 1060 },
    paintedHead(
      { picture: `${ART}/treasury`, height: 230 },
      image(
        "plate",
        "wooden_sign",
        { y: 40, width: 380, height: 60 },
        text("label", "宝物总战力", { x: -86, size: 28, color: onInk.body }),
        title("lblForce", "", { x: 86, size: 36, fit: 170 }),
      ),
    ),
    scrollList("list", { y: -160, width: ROW.width, height: 676, lineGap: 10, tmpPrefab: row }),
    emptyState("nodeEmpty", "还没有宝物，去鉴宝看看吧", { y: -150 }),
  ),
);
