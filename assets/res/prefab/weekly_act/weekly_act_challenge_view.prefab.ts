/*
 * Passes WeeklyActChallengeView to missionPage and exports the result directly.
 */
import { missionPage } from "@/activities/layouts/pages";
import { WeeklyActChallengeView } from "@/activities/weekly/WeeklyActChallengeView";

export default missionPage(WeeklyActChallengeView, "weekly_act_challenge_view");
