/*
 * Lays out the daily task page: a score track with its boxes goes into the shared meter, the meter
 * is tied to ScoreBar, and missionPage sets it above the list of missions.
 */
import { prefab } from "@/engine/layout";
import { driven } from "@/foundation/kit/basics";
import { scoreTrack } from "@/foundation/kit/rows";
import { scoreBoxItem } from "@/home/missions/cells/layouts";
import { MissionDailyTaskView } from "@/home/missions/MissionDailyTaskView";
import { ScoreBar } from "@/home/missions/ScoreBar";
import { meter, missionPage } from "./missionPage";

export default prefab(() => {
  const track = scoreTrack("track", { x: 48, width: 470, box: scoreBoxItem() });
  const scoreBar = meter("scoreBar", "common/atlas/icon/icon_fire", "活跃", track);
  return missionPage(MissionDailyTaskView, "mission_daily_task_panel", driven(scoreBar, ScoreBar));
});
