/*
 * Builds the dialog that lists the odds of a weekly activity, one chance row per entry, under a
 * description. The description is fitted to the row's width, so it stays as wide as the list.
 */
import { actDialog, BELOW_HEAD, DIALOG_ROW, dialogList } from "@/activities/layouts/pages";
import { chanceRow } from "@/activities/layouts/rows";
import { WeeklyActRateView } from "@/activities/weekly/WeeklyActRateView";
import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";

export default prefab(() =>
  actDialog(
    WeeklyActRateView,
    "weekly_act_rate_view",
    "概率详情",
    {},
    text("lblDesc", "", { y: BELOW_HEAD - 44, size: 26, bold: true, color: onPaper.body, fit: DIALOG_ROW }),
    dialogList(chanceRow, 52),
  ),
);
