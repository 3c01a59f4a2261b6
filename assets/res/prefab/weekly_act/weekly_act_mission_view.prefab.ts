/*
 * Builds the mission dialog of a weekly activity: a threshold row carrying the item component
 * becomes the list's template, and `ofMissions` wraps that list before the dialog takes it.
 */
import { WeeklyActMissionItem } from "@/activities/common/WeeklyActMissionItem";
import { actDialog, dialogList, ofMissions } from "@/activities/layouts/pages";
import { WeeklyActMissionView } from "@/activities/weekly/WeeklyActMissionView";
import { prefab } from "@/engine/layout";
import { thresholdRow } from "@/foundation/kit/rows";

export default prefab(() =>
  actDialog(
    WeeklyActMissionView,
    "weekly_act_mission_view",
    "活动任务",
    {},
    ofMissions(dialogList(thresholdRow(WeeklyActMissionItem))),
  ),
);
