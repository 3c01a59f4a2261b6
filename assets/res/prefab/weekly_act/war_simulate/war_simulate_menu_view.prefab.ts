/*
 * Passes WarSimulateMenuView to actMenu and exports the result directly.
 */
import { actMenu } from "@/activities/layouts/pages";
import { WarSimulateMenuView } from "@/activities/warSimulate/WarSimulateMenuView";

export default actMenu(WarSimulateMenuView, "war_simulate_menu_view", 2);
