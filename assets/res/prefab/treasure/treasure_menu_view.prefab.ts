/*
 * Builds the menu frame bound to TreasureMenuView, adding no content of its own.
 */
import { prefab } from "@/engine/layout";
import { TreasureMenuView } from "@/equipment/treasures/TreasureMenuView";
import { menuView } from "@/foundation/kit/windows";

export default prefab(() => menuView(TreasureMenuView, "treasure_menu_view"));
