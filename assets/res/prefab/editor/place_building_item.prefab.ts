/*
 * Lays out one grid cell of the building editor, 148 by 190, and puts `PlaceBuilidingItem` on its
 * root. Pictures and labels start without content, and the selection mark starts hidden, so the
 * cell shows little until they are filled.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { card } from "@/foundation/kit/panels";
import { militaryPicture } from "@/military/cells/layouts";
import { PlaceBuilidingItem } from "@/military/editor/PlaceBuilidingItem";

/**
 * Shared by the root and the card, so both keep one outline; `imgSelect` is 14 larger each way and
 * shows 7 past every edge.
 */
const size = { width: 148, height: 190 };

export default prefab(() =>
  node(
    "place_building_item",
    size,
    use(PlaceBuilidingItem),
    image("imgSelect", "res/ui/military/chosen", { width: 162, height: 204, active: false }),
    card("card", size),
    image("imgQuality", "", { y: 31, width: 132, height: 112 }),
    militaryPicture("picture", { y: 28, scale: 0.57 }),
    image("imgName", "", { y: -45, width: 132, height: 34 }),
    text("lblLv", "", { x: 60, y: -10, anchorX: 1, size: 22, bold: true, outline: 5 }),
    text("lblCounts", "", { y: -74, size: 22, color: onPaper.body, fit: 136 }),
  ),
);
