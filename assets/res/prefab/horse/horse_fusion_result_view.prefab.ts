/*
 * Lays out the window shown after a fusion, comparing the horse before and after. Stars are
 * compared from left to right, attributes in a rack of growth rows, and passive skills from the
 * upper rack to the lower one.
 */
import { Column } from "@/engine/components/Column";
import { node, prefab, use } from "@/engine/layout";
import { driven, image } from "@/foundation/kit/basics";
import { growth, starRow } from "@/foundation/kit/marks";
import { entering, glide } from "@/foundation/kit/motion";
import { cellRack } from "@/foundation/kit/rows";
import { windowView } from "@/foundation/kit/windows";
import { HorseFusionResultItem } from "@/horses/fusion/HorseFusionResultItem";
import { HorseFusionResultView } from "@/horses/fusion/HorseFusionResultView";
import { horseCell, nameLabel, skillRack } from "./cells";

/**
 * One attribute's change, as a row of "listAttr".
 */
const change = prefab(() =>
  driven(growth("horse_fusion_result_item", "", { width: 540, ground: "ink" }), HorseFusionResultItem),
);

/**
 * The two star rows stand 112 to either side of the arrow at x 66. The new stars shrink from 1.6
 * to 1, and "backOut" takes them slightly past 1 before they settle. The second arrow, turned a
 * quarter, lies midway between the skill racks.
 */
export default prefab(() =>
  windowView(
    HorseFusionResultView,
    "horse_fusion_result_view",
    { height: 660, crest: "levelUp", title: "融合成功" },
    node(
      "nodeContent",
      { y: -36 },
      horseCell("horseItem", { x: -220, y: 196 }),
      nameLabel({ x: 66, y: 226 }),
      starRow("starsBefore", { x: -46, y: 172 }),
      image("arrow", "arrow_gain", { x: 66, y: 172, scale: 0.75 }),
      entering(starRow("starsAfter", { x: 178, y: 172 }), { scale: glide(0.3, 0.7, 1.6, 1, "backOut") }),
      cellRack("listAttr", { y: 76, cell: change }, use(Column, { gap: 6 })),
      skillRack("listSkill1", 88, { y: -30 }),
      image("imgArrow", "arrow_gain", { y: -104, angle: -90 }),
      skillRack("listSkill2", 88, { y: -178 }),
    ),
  ),
);
