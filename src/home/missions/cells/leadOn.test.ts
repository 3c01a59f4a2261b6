/*
 * Plays a claim in the mission window and checks where its daily list comes to rest.
 */
import { expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { open, openEmptyScene, pass, unlockAll } from "@/foundation/view/testing";
import { List } from "@/foundation/widget/list/List";
import layout from "../../../../assets/res/prefab/mission/mission_view.prefab";
import { Mission_Type } from "../MissionConst";
import { MissionPto } from "../MissionPto";

/** Units from one mission to the next. */
const STEP = 174;
const ids = Array.from({ length: 12 }, (_, i) => `dl${1001 + i}`);

// With 8 claimed and the view at row 2, claimed rows are in sight and the list glides to 0. With 4
// claimed and the view at row 7, none is: the four rows above leave, and the same mission now
// stands at 7 - 4 = 3.
test.each([
  ["is led from what was claimed to what is still to be done", 8, 2, 0],
  ["stays with what he has scrolled on to", 4, 7, 3],
])("a player %s", async (_, claimed, before, after) => {
  await openEmptyScene({ [ViewConfig.MISSION_VIEW.path]: layout });
  unlockAll();
  const missions = ids.map((id, i) => ({ id, state: 2, progress: i < claimed ? 1e9 : 0 }));
  MissionPto.rpc_client_mission_extern_list(Mission_Type.DAILY_TASK, missions, 1);
  await open(ViewConfig.MISSION_VIEW);
  const { scrollView } = engine.scene.seek("dailyPage")!.seek("list")!.getComponent(List)!;
  scrollView.scrollTo(before * STEP);
  MissionPto.rpc_client_mission_complete(ids.slice(0, claimed), []);
  // Longer than the 0.3 seconds of the glide, so the list is at rest when it is measured.
  pass(0.5);
  expect(scrollView.offset / STEP).toBe(after);
});
