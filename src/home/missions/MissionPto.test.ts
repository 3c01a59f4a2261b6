/*
 * Feeds MissionPto the messages a server would send and checks what follows: which claims go out,
 * which red dots light, which events and tips appear. Outgoing claims and tips both land in
 * `seen`, in the order they happen. MissionPto keeps its state in static fields, so missions,
 * scores and listeners outlive a test; the setup before each one empties only the main, daily and
 * weekly lists and the record. Real config tables are loaded first, because missions are stored
 * only if their id has a row.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { Mission_Type } from "./MissionConst";
import { MissionPto } from "./MissionPto";

const { MAIN_TASK, DAILY_TASK, WEEK_TASK, GUY_HUNT_TASK } = Mission_Type;

/** What the client asked for, and what the player was told. */
let seen: unknown[];

/**
 * State 2 is a mission still in progress and 4 one whose reward has been taken, as the
 * expectations below bear out.
 */
const mission = (id: string, progress = 0, state = 2) => ({ id, state, progress });
const emit: EventManager["emit"] = (event, ...params) => EventManager.Instance.emit(event, ...params);

beforeAll(async () => {
  await TableManager.Instance.init();
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void seen.push(text));
  // `push` returns the new length, so the comparison yields true for every call. Replacing the
  // static field is enough, since `sendMissionComplete` reads it anew each time.
  MissionPto.rpc_server_mission_complete = (ids) => seen.push(ids) > 0;
  PlayerProgress.worldDay = () => 9;
  PlayerProgress.grade = () => 100;
});

beforeEach(() => {
  // The list message replaces a whole kind and destroys the old missions, which also ends their
  // listening to game events. It sets the main line back to place 1 as well.
  for (const kind of [MAIN_TASK, DAILY_TASK, WEEK_TASK])
    MissionPto.rpc_client_mission_extern_list(kind, [], 1);
  // Comes last so that nothing caused by the resetting shows up in a test's record.
  seen = [];
});

test("the activity score lights its dot as long as a box can be taken", () => {
  const score = { type: DAILY_TASK, grade: 1, value: 75 };
  // With 75 points and only the box at 30 taken, the one at 70 is still ready; the second message
  // marks that one as taken too.
  MissionPto.rpc_client_mission_active_info([{ ...score, took: [30] }]);
  expect(isRedDot(RedDotConfig.TASK_DAILY_SCORE)).toBe(true);
  MissionPto.rpc_client_mission_active_info([{ ...score, took: [30, 70] }]);
  expect(isRedDot(RedDotConfig.TASK_DAILY_SCORE)).toBe(false);
});

test("one tap claims all missions of a kind, but of the main line only one", () => {
  MissionPto.rpc_client_mission_list([mission("xs1001", 1), mission("xs1002", 1)], 1);
  // Only the first two can be claimed: mx1003 has not reached its goal, and mx1004 has but is
  // already in state 4.
  MissionPto.rpc_client_mission_extern_list(
    GUY_HUNT_TASK,
    [mission("mx1001", 5), mission("mx1002", 500), mission("mx1003", 1), mission("mx1004", 500, 4)],
    1,
  );
  // The mission passed in, mx1003, is not claimable itself. For this kind only its type matters,
  // and the claim is gathered from the whole list.
  MissionPto.sendMissionComplete([MissionPto.getMissionList(GUY_HUNT_TASK)[2]]);
  MissionPto.sendMissionComplete([MissionPto.getMissionObj("xs1001")!]);
  // An empty list must return before the first mission's type is read, and so leaves no entry in
  // the record.
  MissionPto.sendMissionComplete([]);
  expect(seen).toEqual([["mx1001", "mx1002"], ["xs1001"]]);
});

test("what is being claimed is not claimed again with what has been done since", () => {
  const done = [mission("mx1001", 5), mission("mx1002", 500)];
  MissionPto.rpc_client_mission_extern_list(GUY_HUNT_TASK, done, 1);
  // One waiting call, whose first argument is a list of ids; hence three levels of arrays, which
  // `sendMissionComplete` flattens to ids.
  const waiting = vi.spyOn(PendingCall, "waitingArgs").mockReturnValue([[["mx1001"]]]);
  MissionPto.sendMissionComplete(MissionPto.getMissionList(GUY_HUNT_TASK));
  waiting.mockRestore();
  expect(seen).toEqual([["mx1002"]]);
});

test("once the main mission is claimed the day's missions are proposed, until the next one comes", () => {
  MissionPto.rpc_client_mission_list([mission("xs1001", 1), mission("dl1001", 1, 4), mission("dl1003")], 1);
  expect(MissionPto.getMainPanelTask()?.id).toBe("xs1001");
  // A claimed main mission is removed, not marked, so `getMainTask` finds nothing at place 1. Of
  // the daily ones dl1001 is completed, which leaves dl1003.
  MissionPto.rpc_client_mission_complete(["xs1001"], []);
  expect(MissionPto.getMainPanelTask()?.id).toBe("dl1003");
  // What can be claimed comes first.
  MissionPto.rpc_client_mission_list([mission("dl1012", 1)], 1);
  expect(MissionPto.getMainPanelTask()?.id).toBe("dl1012");
  MissionPto.rpc_client_mission_complete(["dl1012", "dl1003"], []);
  expect(MissionPto.getMainPanelTask()).toBeUndefined();
  // The main line moves on only when place 2 and the mission that the table names there have both
  // arrived.
  MissionPto.rpc_client_mission_extern_list(MAIN_TASK, [mission("xs1002")], 2);
  expect(MissionPto.getMainPanelTask()?.id).toBe("xs1002");
});

test("missions count what the player does; those that are gone light no dot any more", () => {
  const achieved: string[] = [];
  EventManager.Instance.on(EventConfig.MISSION_ACHIEVE, (id: string) => achieved.push(id), {});
  MissionPto.rpc_client_mission_list([], 1);
  MissionPto.rpc_client_mission_extern_list(DAILY_TASK, [mission("dl1002", 15), mission("dl1005", 1)], 1);
  emit(EventConfig.BATTLE_END_NORMAL_MISSION, 2);
  // Adds to the server's record: 15 and 3 make 18, still short of the goal, so nothing is
  // announced.
  emit(EventConfig.BOX_OPEN_MISSION, 3);
  expect({ achieved, progress: MissionPto.getMissionObj("dl1002")?.getShowProgress() }).toEqual({
    achieved: [],
    progress: 18,
  });
  // Takes dl1005 over its goal. The achievement is emitted only on that crossing, and MissionNews
  // answers it by setting the dot.
  emit(EventConfig.BATTLE_END_NORMAL_MISSION, 13);
  expect({ achieved, isRed: isRedDot(RedDotConfig.TASK_DAILY_MISSION) }).toEqual({
    achieved: ["dl1005"],
    isRed: true,
  });

  // Replacing the list destroys dl1002 and dl1005, so the boxes opened next no longer count for
  // them.
  MissionPto.rpc_client_mission_extern_list(DAILY_TASK, [mission("dl1003")], 1);
  expect(MissionPto.getMissionList(DAILY_TASK).map(({ id }) => id)).toEqual(["dl1003"]);
  emit(EventConfig.BOX_OPEN_MISSION, 3);
  expect({ achieved, isRed: isRedDot(RedDotConfig.TASK_DAILY_MISSION) }).toEqual({
    achieved: ["dl1005"],
    isRed: false,
  });
});

test("what a new login tells of again is not counted again", () => {
  emit(EventConfig.LOGIN_CONNECT_SUCCESS);
  MissionPto.rpc_client_mission_extern_list(DAILY_TASK, [mission("dl1002", 15)], 1);
  // Falls between connecting and the end of the login, when accumulating missions ignore events
  // because the server's 15 already includes them.
  emit(EventConfig.BOX_OPEN_MISSION, 3);
  emit(EventConfig.USER_LOGIN_FINISH);
  expect(MissionPto.getMissionObj("dl1002")?.getShowProgress()).toBe(15);
  emit(EventConfig.BOX_OPEN_MISSION, 3);
  expect(MissionPto.getMissionObj("dl1002")?.getShowProgress()).toBe(18);
});

test("features that the main line opens are announced in the table's order, each once", () => {
  const opened: string[] = [];
  EventManager.Instance.on(EventConfig.FUNC_OPEN, (id: string) => opened.push(id), {});
  MissionPto.mainId = 3;
  UnLockData.catchUp();
  MissionPto.rpc_client_mission_list([mission("xs1014")], 14);
  // Both messages announce unlocks at place 14; the second must add nothing to `opened`.
  MissionPto.rpc_client_mission_extern_list(MAIN_TASK, [mission("xs1014")], 14);
  expect(opened).toEqual(["DZT", "YTTX"]);
});

test("claimed and refused in one answer", () => {
  MissionPto.rpc_client_mission_list([mission("wk1001", 5), mission("wk1002", 200)], 1);
  expect(isRedDot(RedDotConfig.TASK_WEEK_MISSION)).toBe(true);
  MissionPto.rpc_client_mission_complete(["wk1001"], ["wk1002"]);
  // Marking a mission completed does not move it in the map, so the states come in the order of
  // arrival.
  expect(MissionPto.getMissionList(WEEK_TASK).map((one) => one.getState())).toEqual([4, 2]);
  expect(seen).toEqual(["wk1002 领取失败"]);
});
