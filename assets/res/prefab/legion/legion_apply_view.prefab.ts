/*
 * Builds the popup that lists requests to join the legion, under a small camp scene with the
 * command tent. The list repeats one row template, which shows the applicant and the two answers,
 * and has a text for when there are none.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { LegionApplyItem } from "@/legion/join/LegionApplyItem";
import { LegionApplyView } from "@/legion/join/LegionApplyView";
import { cardRow, person, ROW, rows } from "./pieces";
import { campScene, headOf, landmark } from "./scenes";

/**
 * The buttons span 46 to 170 and 180 to 304, which leaves a gap of 10 between them.
 */
const applicationRow = cardRow(
  LegionApplyItem,
  "legion_apply_item",
  { width: ROW, height: 112 },
  person("person", { x: -305 }),
  button("btnRefuse", "拒绝", { x: 108, width: 124, height: 72, kind: "jade" }),
  button("btnAgree", "同意", { x: 242, width: 124, height: 72 }),
);

export default prefab(() =>
  popupView(
    LegionApplyView,
    "legion_apply_view",
    "入团申请",
    { height: 860 },
    headOf(campScene(230, landmark("command_tent", 0, 14, 0.72))),
    rows(applicationRow, "暂无入团申请", { top: 344 }),
  ),
);
