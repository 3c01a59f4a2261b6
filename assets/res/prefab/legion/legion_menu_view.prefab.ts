import { prefab } from "@/engine/layout";
import { LegionMenuView } from "@/legion/camp/LegionMenuView";
import { legionMenu } from "./pieces";

export default prefab(() => legionMenu(LegionMenuView, "legion_menu_view"));
