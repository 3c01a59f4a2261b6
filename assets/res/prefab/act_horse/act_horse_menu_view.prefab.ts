/*
 * Menu of the horse activity, built by the shared actMenu.
 */
import { ActHorseMenuView } from "@/activities/horse/ActHorseMenuView";
import { actMenu } from "@/activities/layouts/pages";

export default actMenu(ActHorseMenuView, "act_horse_menu_view", 1);
