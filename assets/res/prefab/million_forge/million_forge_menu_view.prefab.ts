/*
 * Makes the million_forge_menu_view page from the shared actMenu layout, bound to
 * MillionForgeMenuView.
 */
import { actMenu } from "@/activities/layouts/pages";
import { MillionForgeMenuView } from "@/activities/millionForge/MillionForgeMenuView";

export default actMenu(MillionForgeMenuView, "million_forge_menu_view", 2);
