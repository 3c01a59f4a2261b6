/*
 * Lays out the main task page: missionPage gets a meter whose picture and captions start empty.
 */
import { prefab } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { progressBar } from "@/foundation/kit/controls";
import { MissionMainTaskView } from "@/home/missions/MissionMainTaskView";
import { meter, missionPage } from "./missionPage";

/**
 * The bar and "lblBar" share x 58, so the words lie on the bar.
 */
const road = meter(
  "meter",
  "",
  "",
  progressBar("bar", { x: 58, width: 494 }),
  text("lblBar", "", { x: 58, size: 22, bold: true, outline: 5, fit: 470 }),
);

export default prefab(() => missionPage(MissionMainTaskView, "mission_main_task_panel", road));
