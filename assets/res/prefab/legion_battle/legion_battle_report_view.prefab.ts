/*
 * Builds the battle report popup as a layout tree. Report rows fill a list between the tabs under
 * a painted head and the turn buttons at the foot. The row template is handed to `rows`, and
 * `LegionBattleReportView` is bound to the popup.
 */
import { type NodeSettings, node, prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { letteredTab, tabStrip } from "@/foundation/kit/lists";
import { HEAD_TABS, paintedHead, tabsBelow } from "@/foundation/kit/stages";
import { LegionBattleReportItem } from "@/legion/battle/dialogs/LegionBattleReportItem";
import { LegionBattleReportView } from "@/legion/battle/dialogs/LegionBattleReportView";
import { cardRow, person, ROW, rows } from "../legion/pieces";
import { FIELD_HEAD, turnButtons } from "./contest";

/**
 * The three x values put the shields 44 apart around the centre. `style` is spread after `x`, so
 * an `x` in it would stack them in one place.
 */
const shields = (name: string, style: NodeSettings) =>
  node(name, { y: 50 }, ...[-44, 0, 44].map((x) => image("shield", "class_1", { x, ...style })));

/**
 * Sockets and shields come from the same helper, so each shield falls exactly on its half-faded
 * socket. Keep sockets first, so that they stay underneath.
 */
const reportRow = cardRow(
  LegionBattleReportItem,
  "legion_battle_report_item",
  { width: ROW, height: 168 },
  image("imgAttacker", "", { x: -263, y: 50, width: 52, height: 52 }),
  image("imgDefender", "", { x: 276, y: 50, width: 52, height: 52 }),
  shields("sockets", { opacity: 50 }),
  shields("shields", {}),
  text("lblTime", "", { x: 160, y: 50, size: 22, color: onPaper.minor }),
  person("attacker", { x: -305, y: -24, width: 280 }),
  image("arrow", "arrow", { y: -24 }),
  person("defender", { x: 32, y: -24, width: 280 }),
);

export default prefab(() =>
  popupView(
    LegionBattleReportView,
    "legion_battle_report_view",
    "竞赛战报",
    { height: 1160 },
    paintedHead(FIELD_HEAD),
    tabsBelow(FIELD_HEAD.height, tabStrip("tabs", { width: 488, tab: letteredTab, tabWidth: 240 })),
    rows(reportRow, "暂无战报", { top: 282 + HEAD_TABS, bottom: 116 }),
    turnButtons("turns", { y: -510 }),
  ),
);
