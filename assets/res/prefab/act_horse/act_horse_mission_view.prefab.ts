/*
 * Mission page of the horse activity, built by the shared missionPage.
 */
import { ActHorseMissionView } from "@/activities/horse/ActHorseMissionView";
import { missionPage } from "@/activities/layouts/pages";

export default missionPage(ActHorseMissionView, "act_horse_mission_view");
