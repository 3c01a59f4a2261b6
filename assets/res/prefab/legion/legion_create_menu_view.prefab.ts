/*
 * Binds the shared legion menu layout to the view for creating a legion.
 */
import { prefab } from "@/engine/layout";
import { LegionCreateMenuView } from "@/legion/join/LegionCreateMenuView";
import { legionMenu } from "./menus";

export default prefab(() => legionMenu(LegionCreateMenuView, "legion_create_menu_view"));
