/*
 * Builds the result screen bound to TreasureRecruitResultView, with the same appraisal buttons as
 * the page that starts a draw.
 */
import { prefab } from "@/engine/layout";
import { TreasureRecruitResultView } from "@/equipment/appraisal/TreasureRecruitResultView";
import { resultView } from "@/equipment/draws/layouts";
import { appraisalButtons } from "./pieces";

export default prefab(() =>
  resultView(TreasureRecruitResultView, "treasure_recruit_result_view", appraisalButtons()),
);
