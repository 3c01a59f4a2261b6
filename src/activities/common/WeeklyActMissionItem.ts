/*
 * Translates a mission into what `ThresholdRow` draws: texts, rewards, progress against a goal,
 * and the actions for claiming and for going there. Both actions hold on to the mission given
 * last, so a reused row has to pass through `updateData` again.
 */
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { goToMission } from "@/home/missions/cells/goToMission";
import type { MissionObj } from "@/home/missions/MissionObj";
import { MissionPto } from "@/home/missions/MissionPto";
import { MissionUtils } from "@/home/missions/MissionUtils";

/** A mission of an activity; its button claims all of its kind that are done. */
export class WeeklyActMissionItem extends ThresholdRow {
  /** Shows a mission. */
  updateData(mission: MissionObj) {
    const { reward, jumpId } = mission.getConfig();
    this.show({
      title: MissionUtils.getMissionDesc(mission.id),
      rewards: reward,
      progress: mission.getShowProgress(),
      goal: mission.getShowValue(),
      isClaimed: mission.isCompleted,
      // Without a `jumpId` in its config a mission has nowhere to lead, and `go` stays undefined.
      claim: () => MissionPto.sendMissionComplete([mission]),
      go: jumpId ? () => goToMission(mission, ViewConfig.WEEKLY_ACT_MISSION) : undefined,
    });
  }
}
