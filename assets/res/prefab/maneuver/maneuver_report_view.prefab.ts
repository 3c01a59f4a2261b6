/*
 * Lays out the popup of past duels: the shared painted head, a scrolling list of reports, and a
 * notice for when there are none.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { paperPrice } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { ManeuverReportItem } from "@/pve/maneuver/ManeuverReportItem";
import { ManeuverReportView } from "@/pve/maneuver/ManeuverReportView";
import { duelHead, ROW_WIDTH, rival } from "./pieces";

const ROW = { width: ROW_WIDTH, height: 150 };

/**
 * imgResult fills the whole row as its ground and has no picture yet, so it comes first, behind
 * the rest. Score texts shrink to 110 and so end at -201, before the head that starts at -190.
 * lblTime lines up with the name at -190 + 110 = -80.
 */
const report = prefab(() =>
  node(
    "maneuver_report_item",
    ROW,
    use(ManeuverReportItem),
    image("imgResult", "", ROW),
    text("lblResult", "", { x: -256, y: 16, size: 36, serif: true }),
    text("lblScore", "", { x: -256, y: -28, size: 22, fit: 110 }),
    ...rival(-190),
    text("lblTime", "", { x: -80, y: -38, anchorX: 0, size: 22, color: onPaper.minor }),
    paperPrice("cost", { x: 232, y: 42 }),
    button("btnRevenge", "复仇", { x: 228, y: -20, width: 144, height: 72, kind: "red" }),
  ),
);

/**
 * The list's upper edge is at -142 + 348 = 206, the same as in the popup for choosing an opponent.
 */
export default prefab(() =>
  popupView(
    ManeuverReportView,
    "maneuver_report_view",
    "演武战报",
    { height: 1040 },
    duelHead(),
    scrollList("list", { y: -142, width: ROW_WIDTH, height: 696, lineGap: 10, tmpPrefab: report }),
    emptyState("empty", "还没有人前来切磋", { y: -120 }),
  ),
);
