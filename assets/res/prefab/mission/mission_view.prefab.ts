/*
 * Lays out the mission window: a strip of tabs and, below it, the pages for main and daily tasks.
 * Both pages are whole prefabs of their own, whose roots are copied in under new names.
 */
import { type NodeSpec, type Prefab, prefab } from "@/engine/layout";
import { lockTab, tabStrip } from "@/foundation/kit/lists";
import { headedPopup } from "@/foundation/kit/stages";
import { MissionView } from "@/home/missions/MissionView";
import dailyTasks from "./mission_daily_task_panel.prefab";
import mainTasks from "./mission_main_task_panel.prefab";

/** A page's own layout, below the tabs. */
const page = (name: string, { root }: Prefab): NodeSpec => ({
  ...root,
  name,
  settings: { ...root.settings, y: -88, active: false },
});

/**
 * Both pages start inactive, so neither shows until it is switched on.
 */
export default prefab(() =>
  headedPopup(
    MissionView,
    "mission_view",
    "任务",
    { height: 1060, head: { picture: "res/ui/head/orders", height: 180 } },
    tabStrip("itemTap", { y: 384, width: 646, tab: lockTab, tabWidth: 159 }),
    page("mainPage", mainTasks),
    page("dailyPage", dailyTasks),
  ),
);
