// What the layouts of treasures share.

import { Column } from "@/engine/components/Column";
import { type NodeSettings, prefab, use } from "@/engine/layout";
import { AppraisalButtons } from "@/equipment/appraisal/AppraisalButtons";
import { TreasureInfoSpAttr } from "@/equipment/treasures/TreasureInfoSpAttr";
import { driven, image, text } from "@/foundation/kit/basics";
import { drawButtons } from "@/foundation/kit/draws";
import { growth } from "@/foundation/kit/marks";
import { cellRack } from "@/foundation/kit/rows";

/** "stagePlate", with a treasure's stars as "lblStage". */
export const stagePlate = (place: NodeSettings) =>
  image(
    "stagePlate",
    "name_plate",
    { width: 92, height: 42, ...place },
    text("lblStage", "", { bold: true, color: "#FFF3D2" }),
  );

const attrLine = (ground: "paper" | "ink") =>
  driven(growth("line", "", { width: 580, ground }), TreasureInfoSpAttr);

/** "spList": a treasure's special attributes, one below the other. */
export const attrLines = (ground: "paper" | "ink", place: NodeSettings = {}) =>
  cellRack(
    "spList",
    { width: 580, cell: prefab(() => attrLine(ground)), ...place },
    use(Column, { gap: 8, hug: true }),
  );

/** The buttons of an appraisal: bind "buttons" as `AppraisalButtons`. */
export const appraisalButtons = () =>
  driven(drawButtons("buttons", ["鉴定1次", "鉴定5次"]), AppraisalButtons);
