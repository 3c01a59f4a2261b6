import { prefab } from "@/engine/layout";
import { LegionCreateMenuView } from "@/legion/join/LegionCreateMenuView";
import { legionMenu } from "./pieces";

export default prefab(() => legionMenu(LegionCreateMenuView, "legion_create_menu_view"));
