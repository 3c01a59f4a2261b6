/*
 * Builds a legion menu whose viewNode holds the shared tab frame.
 */
import { prefab } from "@/engine/layout";
import { LegionMenuView } from "@/legion/camp/LegionMenuView";
import { legionMenu } from "./menus";

export default prefab(() => legionMenu(LegionMenuView, "legion_menu_view"));
