/*
 * Passes GuyHuntMenuView to actMenu and exports the result directly.
 */
import { GuyHuntMenuView } from "@/activities/guyHunt/GuyHuntMenuView";
import { actMenu } from "@/activities/layouts/pages";

export default actMenu(GuyHuntMenuView, "guy_hunt_menu_view", 2);
