/*
 * Lays out a popup bound to WarSkillView, with the shared camp head above a ladder and an empty
 * title.
 */
import { prefab } from "@/engine/layout";
import { WarSkillView } from "@/equipment/tactics/WarSkillView";
import { headedPopup } from "@/foundation/kit/stages";
import { CAMP_HEAD, ladder } from "./tacticPieces";

export default prefab(() =>
  headedPopup(WarSkillView, "war_skill_view", "", { height: 960, head: CAMP_HEAD }, ladder(-40, 810)),
);
