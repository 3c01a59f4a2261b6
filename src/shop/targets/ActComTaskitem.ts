/*
 * Shows one compliance goal as a threshold row, with the wording and rewards from its table row
 * and the progress from the state shared in `ActivityTargetPto`.
 */
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { ActivityTargetPto } from "./ActivityTargetPto";
import type { Target } from "./protocol";

/** The row of a goal of the compliance activity. */
export class ActComTaskitem extends ThresholdRow {
  /** Shows a goal. */
  updateData({ rewardId, drawed }: Target) {
    const { desc = "", cond = 0, reward = {} } = ActivityTargetPto.getTaskTabel(rewardId) ?? {};
    // Progress is capped at the goal, so 120 reached of 100 shows as 100. A goal without a table
    // row shows an empty title, no rewards and a goal of 0.
    this.show({
      title: desc,
      rewards: sortByQuality(reward),
      progress: Math.min(ActivityTargetPto.curVal, cond),
      goal: cond,
      isClaimed: drawed === 1,
      claim: () => ActivityTargetPto.rpc_server_activity_target_draw(rewardId),
      go: () => JumpViewUtils.gotoView(ActivityTargetPto.theme?.jumpId ?? 0),
    });
  }
}
