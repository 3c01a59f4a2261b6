/*
 * Builds the horse menu entirely from the shared menu layout.
 */
import { prefab } from "@/engine/layout";
import { menuView } from "@/foundation/kit/windows";
import { HorseMenuView } from "@/horses/pages/HorseMenuView";

export default prefab(() => menuView(HorseMenuView, "horse_menu_view"));
