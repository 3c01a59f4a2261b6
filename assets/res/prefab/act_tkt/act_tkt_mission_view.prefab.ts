/*
 * Mission page of the token activity: one scrolling list of mission rows, wrapped by ofMissions.
 */
import { DIALOG_ROW, ofMissions } from "@/activities/layouts/pages";
import { ActTktMissionItem } from "@/activities/token/ActTktMissionItem";
import { ActTktMissionView } from "@/activities/token/ActTktMissionView";
import { node, prefab, use } from "@/engine/layout";
import { scrollList } from "@/foundation/kit/lists";
import { missionItem } from "@/home/missions/cells/layouts";

/**
 * Shared by page and list, so the list fills the page exactly; change it here and both follow.
 */
const size = { width: DIALOG_ROW, height: 700 };

export default prefab(() =>
  node(
    "act_tkt_mission_view",
    size,
    use(ActTktMissionView),
    ofMissions(scrollList("list", { ...size, lineGap: 10, tmpPrefab: missionItem(ActTktMissionItem) })),
  ),
);
