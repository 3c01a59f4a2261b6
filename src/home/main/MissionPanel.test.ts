/*
 * Drives the home screen's mission strip through the calls that MissionPto takes from the server,
 * and checks what the strip then shows, claims and plays. Each test starts from an empty scene
 * with a main view of its own, built before the first mission arrives. MissionPto is not built
 * anew here, so the tests that send daily missions end by sending an empty daily list.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { EffectBase } from "@/foundation/picture/EffectBase";
import { EffectManager } from "@/foundation/picture/EffectManager";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Mission_Type } from "@/home/missions/MissionConst";
import layout from "../../../assets/res/prefab/main/main_view.prefab";
import { MissionPto } from "../missions/MissionPto";

let strip: Node;

beforeEach(async () => {
  await openEmptyScene();
  // The strip of the test before goes with the next step.
  pass(0.1);
  const home = layout.create();
  // Has to stand before the view enters the scene, so that a box asked for while it loads is
  // already an empty node.
  vi.spyOn(ViewManager.Instance, "createBoxVs").mockResolvedValue(new Node());
  engine.scene.addChild(home);
  strip = home.seek("missionPanel")!;
});

/**
 * Each id gets state 2 and progress 1. The list is of main missions only, so an empty one leaves
 * the daily missions as they are.
 */
const send = (ids: string[], mainId: number) =>
  MissionPto.rpc_client_mission_extern_list(
    Mission_Type.MAIN_TASK,
    ids.map((id) => ({ id, state: 2, progress: 1 })),
    mainId,
  );

test("hides when everything is done, and is back with the next main mission", () => {
  send(["xs1004"], 4);
  expect(strip.active).toBe(true);
  MissionPto.rpc_client_mission_complete(["xs1004"], []);
  expect(strip.active).toBe(false);
  // The strip is inactive at this point and can only come back because its onDisable keeps the
  // listeners.
  send(["xs1005"], 5);
  expect(strip.active).toBe(true);
});

test("a new day begins the day's missions anew", () => {
  // No main mission is left, so the daily one is what the strip shows.
  send([], 1);
  const sendDaily = (progress: number) =>
    MissionPto.rpc_client_mission_extern_list(
      Mission_Type.DAILY_TASK,
      [{ id: "dl1002", state: 2, progress }],
      1,
    );
  const words = () => strip.seek("lblProgress")?.getComponent(RichText)?.text;
  sendDaily(15);
  expect(words()).toContain("(15/20)");
  // The id stays dl1002 while the progress falls from 15 to 0. A strip that went by the id alone
  // could keep the old mission object and its old words.
  sendDaily(0);
  expect(words()).toContain("(0/20)");
  MissionPto.rpc_client_mission_extern_list(Mission_Type.DAILY_TASK, [], 1);
});

test("whoever still touches the claimed mission does not claim those of the day", () => {
  // The stub answers true and sends nothing, so xs1004 stays on the strip until the test itself
  // reports it complete.
  const claim = vi.spyOn(MissionPto, "rpc_server_mission_complete").mockReturnValue(true);
  send(["xs1001"], 1);
  send(["xs1004"], 4);
  MissionPto.rpc_client_mission_extern_list(
    Mission_Type.DAILY_TASK,
    [{ id: "dl1002", state: 2, progress: 20 }],
    4,
  );
  const point = strip.toWorld();
  // Returns the claims made so far, not those of this touch: the same number twice means that the
  // second touch claimed nothing.
  const touch = () => {
    engine.touches.begin(1, point);
    engine.touches.end(1, point);
    return claim.mock.calls.length;
  };
  // A change of mission renews the touch ground under the strip, and a touch counts only after a
  // short wait. The counts run 1, still 1 right after dl1002 has moved up, then 2 after another
  // 0.3 seconds.
  pass(0.3);
  expect(touch()).toBe(1);
  MissionPto.rpc_client_mission_complete(["xs1004"], []);
  expect(touch()).toBe(1);
  pass(0.3);
  expect(touch()).toBe(2);
  MissionPto.rpc_client_mission_extern_list(Mission_Type.DAILY_TASK, [], 4);
});

test("a rare reward glows on while the next one is as rare", () => {
  const show = vi.spyOn(EffectManager.Instance, "showEft");
  const end = vi.spyOn(EffectBase.prototype, "destroy");
  // Their rewards are of the qualities 5, 5 and 3.
  send(["xs1010"], 10);
  send(["xs1020"], 20);
  // From quality 5 to 5 showReward returns early, so the first effect is neither ended nor begun
  // again. Quality 3 then ends it, and being below RARE it begins none.
  expect({ begun: show.mock.calls.length, ended: end.mock.calls.length }).toEqual({ begun: 1, ended: 0 });
  send(["xs1021"], 21);
  expect({ begun: show.mock.calls.length, ended: end.mock.calls.length }).toEqual({ begun: 1, ended: 1 });
});
