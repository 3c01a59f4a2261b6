/*
 * Lays out a window showing one treasure after a change, with its item cell, star plate, name and
 * attribute lines stacked downwards from a point 70 below the top edge.
 */
import { node, prefab } from "@/engine/layout";
import { TreasureResultView } from "@/equipment/treasures/TreasureResultView";
import { text } from "@/foundation/kit/basics";
import { withEdges } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { windowView } from "@/foundation/kit/windows";
import { attrLines, stagePlate } from "./pieces";

/**
 * The attribute lines are anchored at their top, so more lines extend downwards from -212 and do
 * not climb over the name at -176.
 */
export default prefab(() =>
  windowView(
    TreasureResultView,
    "treasure_result_view",
    { height: 440 },
    withEdges(
      node(
        "treasure",
        {},
        itemCell("item", { y: -76, size: 136 }),
        stagePlate({ x: 124, y: -34 }),
        text("lblName", "", { y: -176, size: 32, serif: true, outline: 6 }),
        attrLines("ink", { y: -212, anchorY: 1 }),
      ),
      { top: 70 },
    ),
  ),
);
