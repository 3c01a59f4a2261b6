/*
 * Passes TreaHuntMenuView to actMenu and exports the result directly.
 */
import { actMenu } from "@/activities/layouts/pages";
import { TreaHuntMenuView } from "@/activities/treaHunt/TreaHuntMenuView";

export default actMenu(TreaHuntMenuView, "trea_hunt_menu_view", 2);
