/*
 * Builds the result screen bound to WarGetView by handing resultView the research buttons made for
 * "btnTick".
 */
import { prefab } from "@/engine/layout";
import { resultView } from "@/equipment/draws/layouts";
import { WarGetView } from "@/equipment/tactics/WarGetView";
import { researchButtons } from "./tacticPieces";

export default prefab(() => resultView(WarGetView, "war_get_view", researchButtons("btnTick")));
