/*
 * Drives the mission list through its page and `MissionPto` together: ten missions go in first,
 * then news of one arrives while the list is scrolled.
 */
import { expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { open, openEmptyScene, pass } from "@/foundation/view/testing";
import { List } from "@/foundation/widget/list/List";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionPto } from "@/home/missions/MissionPto";
import layout from "../../../assets/res/prefab/act_tkt/act_tkt_mission_view.prefab";

test("an activity's missions stay where the player reads, whatever news there is", async () => {
  await openEmptyScene({ [ViewConfig.ACT_TKT_MISSION.path]: layout });
  const missions = Array.from({ length: 10 }, (_, i) => ({ id: `sgl${1001 + i}`, state: 2, progress: 0 }));
  // Handed over before the page opens, so that its list has rows to scroll through.
  MissionPto.rpc_client_mission_extern_list(Mission_Type.ACT_TKT_TASK, missions, 1);
  await open(ViewConfig.ACT_TKT_MISSION);
  const { scrollView } = engine.scene.seek("list")!.getComponent(List)!;
  scrollView.scrollTo(400);
  // The spread keeps the id and the state, so the news differs from the first mission, `sgl1001`,
  // in its progress alone.
  MissionPto.rpc_client_mission_list([{ ...missions[0], progress: 1e9 }], 1);
  pass(0.1);
  expect(scrollView.offset).toBe(400);
});
