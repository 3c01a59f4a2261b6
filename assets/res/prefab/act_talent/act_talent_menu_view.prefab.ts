/*
 * Menu of the prayer activity, built by the shared actMenu.
 */
import { actMenu } from "@/activities/layouts/pages";
import { ActTalentMenuView } from "@/activities/prayer/ActTalentMenuView";

export default actMenu(ActTalentMenuView, "act_talent_menu_view", 1);
