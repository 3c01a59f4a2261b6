import { prefab } from "@/engine/layout";
import { WarSkillView } from "@/equipment/tactics/WarSkillView";
import { popupView } from "@/foundation/kit/frames";
import { ladder } from "./tacticPieces";

export default prefab(() => popupView(WarSkillView, "war_skill_view", "", { height: 960 }, ladder(-40, 810)));
