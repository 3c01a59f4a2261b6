/*
 * Mission page of the prayer activity, built by the shared missionPage.
 */
import { missionPage } from "@/activities/layouts/pages";
import { ActTalentMissionView } from "@/activities/prayer/ActTalentMissionView";

export default missionPage(ActTalentMissionView, "act_talent_mission_view");
