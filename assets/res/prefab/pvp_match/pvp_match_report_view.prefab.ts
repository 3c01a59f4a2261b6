/*
 * Builds the arena's battle reports for PvpMatchReportView on the shared two-tab layout, with the
 * arena's picture as its scene and a record row that carries a rank change.
 */
import { prefab } from "@/engine/layout";
import { rankChange } from "@/pvp/cells/layouts";
import { PvpMatchReportItem } from "@/pvp/match/PvpMatchReportItem";
import { PvpMatchReportView } from "@/pvp/match/PvpMatchReportView";
import { recordRow, twoTabsView } from "@/pvp/recordLayouts";
import { arenaHead } from "./arenaHead";

export default prefab(() =>
  twoTabsView(PvpMatchReportView, "pvp_match_report_view", {
    caption: "战报",
    scene: arenaHead,
    row: recordRow(PvpMatchReportItem, [], rankChange("change", { x: -64, y: -2 })),
  }),
);
