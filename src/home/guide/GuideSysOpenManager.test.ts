/*
 * Checks how `GuideSysOpenManager` begins, saves, links and breaks off the chains that introduce
 * features. The tests drive it through events and the show queue and read two records: `sent`, the
 * progress reported to the server, and the calls of the mocked `startSysOpenGuide`, which are the
 * chains begun. As that mock runs no steps, the tests play the guide themselves: they emit
 * finished steps and, where it matters, raise and lower `GameConst.IS_SYS_GUIDING`. Time is moved
 * on with `pass`, in seconds.
 */
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { Tools } from "@/foundation/text/Tools";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { playAs } from "@/home/player/testing";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { GuideManager } from "./GuideManager";
import { GuidePto } from "./GuidePto";
import { GuideSysOpenManager } from "./GuideSysOpenManager";
import "./register";

const { GUIDE_SYS_OPEN_FINISH, GUIDE_SYS_OPEN_STEP_FINISH, GUIDE_SYS_CHECK_STEP } = EventConfig;
const emit: EventManager["emit"] = (event, ...params) => EventManager.Instance.emit(event, ...params);

/** Steps that the server was told of. */
let sent: string[];
let start: MockInstance<typeof GuideManager.ins.startSysOpenGuide>;
/** The chains and steps of the guides that have started. */
const started = () => start.mock.calls.map(([steps]) => steps.map((one) => `${one.sysGuide}_${one.sysStep}`));

// The manager and the saved progress outlive a test, so the progress is emptied here. `init` comes
// last because it may start a chain at once, which has to meet the emptied progress and the spy.
beforeEach(async () => {
  await openEmptyScene();
  sent = [];
  GuidePto.rpc_client_guide_finish_list([]);
  GuidePto.rpc_server_guide_finish = (guide, step) => sent.push(`${guide}_${step}`);
  start = vi.spyOn(GuideManager.ins, "startSysOpenGuide").mockReturnValue();
  PlayerProgress.grade = () => 1;
  PlayerProgress.mainMission = () => 1;
  GuideSysOpenManager.ins.init();
});

test("progress is kept and never falls back; after the last step the next chain begins", () => {
  // Step 4 is short of the chain's last step, 5, so it is saved and nothing follows. The step 3
  // after it is not above the saved 4, and `save` returns before it tells the server.
  emit(GUIDE_SYS_OPEN_FINISH, 1, 4);
  emit(GUIDE_SYS_OPEN_STEP_FINISH, 1, 3);
  pass(0.1);
  expect({ sent, started: started() }).toEqual({ sent: ["1_4"], started: [] });
  emit(GUIDE_SYS_OPEN_FINISH, 1, 5);
  // The next chain comes by a timer of 0.05 seconds, so nothing has begun within the same call;
  // 0.1 seconds are enough.
  expect(started()).toEqual([]);
  pass(0.1);
  // Without the step that leads back there after a login.
  expect({ sent, started: started() }).toEqual({
    sent: ["1_4", "1_5"],
    started: [["2_1", "2_3", "2_4", "2_5"]],
  });
});

test("what opens during a chain waits for its end, for that of the chain which follows, and for home", () => {
  const views = ViewManager.Instance;
  const show = vi.spyOn(views, "showView").mockResolvedValue(engine.scene);
  const jump = vi.spyOn(JumpViewUtils, "gotoView").mockReturnValue(true);
  const isHomeBare = vi.spyOn(views, "checkViewIsTop").mockReturnValue(true);
  // `isBusy` reads this flag, so a mocked chain counts as running only if the mock raises it. The
  // test lowers it by hand to end a chain.
  start.mockImplementation(() => Object.assign(GameConst, { IS_SYS_GUIDING: true }));
  const come = () => ({
    jumps: jump.mock.calls.length,
    views: show.mock.calls.length,
    chains: start.mock.calls.length,
  });
  // Lets just 0.02 seconds pass. The two calls between the chains add up to 0.04, less than the
  // pause of 0.05, so `isLinking` still holds back what they open.
  const open = (id: string) => {
    FuncOpenManager.ins.onFuncOpenHandler(id);
    pass(0.02);
  };
  open("DZT");
  open("XRLB");
  emit(GUIDE_SYS_OPEN_FINISH, 6, 2);
  GameConst.IS_SYS_GUIDING = false;
  // Between the two chains.
  open("QXZB");
  open("WT");
  pass(5);
  expect(come()).toEqual({ jumps: 0, views: 0, chains: 2 });
  isHomeBare.mockReturnValue(false);
  GameConst.IS_SYS_GUIDING = false;
  pass(5);
  expect(come()).toEqual({ jumps: 0, views: 0, chains: 2 });
  isHomeBare.mockReturnValue(true);
  pass(5);
  // A view and chain 8 have come, but the jump has not: the chain has raised the flag again, and
  // the jump needs it lowered.
  expect(come()).toEqual({ jumps: 0, views: 1, chains: 3 });
  expect(started().at(-1)?.[0]).toBe("8_1");
  GameConst.IS_SYS_GUIDING = false;
  pass(5);
  expect(come()).toEqual({ jumps: 1, views: 1, chains: 3 });
});

test("an introduction that has just begun gives way to a fight that was on its way, and begins anew at home", () => {
  vi.spyOn(ViewManager.Instance, "checkViewIsTop").mockReturnValue(true);
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(false);
  start.mockImplementation(() => Object.assign(GameConst, { IS_SYS_GUIDING: true }));
  const cancel = { guide: () => Object.assign(GameConst, { IS_SYS_GUIDING: false }) };
  EventManager.Instance.on(EventConfig.GUIDE_CANCEL, cancel.guide, cancel);
  // The event finds the chain running. If no step of it is saved, `onFight` cancels it and queues
  // it again, and it begins once the fight is over: the first start and this one make 2.
  const fight = () => {
    isInBattle.mockReturnValue(true);
    emit(EventConfig.BATTLE_SHOW_LOADING);
    pass(1);
    isInBattle.mockReturnValue(false);
    pass(1);
    return start.mock.calls.length;
  };
  FeatureLinks.startGuide(6);
  pass(1);
  expect(fight()).toBe(2);
  // Now it has led the player there.
  emit(GUIDE_SYS_OPEN_FINISH, 6, 1);
  // Step 1 is saved now, so `onFight` leaves the chain alone and the count stays at 2.
  expect(fight()).toBe(2);
  EventManager.Instance.removeAll(cancel);
  GameConst.IS_SYS_GUIDING = false;
});

test("what opens at a chain's end waits for what its last press brings", () => {
  vi.spyOn(LoginHandler.ins, "userNetworkConnect", "get").mockReturnValue(true);
  const answer = vi.spyOn(PendingCall, "isAwaited", "get").mockReturnValue(true);
  vi.spyOn(ViewManager.Instance, "checkViewIsTop").mockReturnValue(true);
  emit(EventConfig.GUIDE_SYS_OVER);
  FuncOpenManager.ins.onFuncOpenHandler("WT");
  // `settle` keeps asking on the schedule and clears `isSettling` only when nothing is underway,
  // so three seconds change nothing while an answer is awaited.
  pass(3);
  expect(started()).toEqual([]);
  answer.mockReturnValue(false);
  pass(1);
  expect(started().map(([first]) => first)).toEqual(["8_1"]);
});

test("a new player goes on with the first chain that is not finished", () => {
  playAs({ firstLoginFlag: 1 });
  const progress = [
    { guide: 1, step: 5 },
    { guide: 2, step: 3 },
  ];
  // Chain 2 goes on to step 5, yet step 3 is enough to count as finished because of its
  // `finishStep`. So `unfinished` walks from chain 1 over 2 to 3.
  GuidePto.rpc_client_guide_finish_list(progress);
  GuideSysOpenManager.ins.init();
  GuidePto.rpc_client_guide_finish_list([{ guide: 1, step: 3 }]);
  GuideSysOpenManager.ins.init();
  expect(started()).toEqual([
    ["3_1", "3_2", "3_3", "3_4"],
    ["1_4", "1_5"],
  ]);
});

test("the tactics, which lie behind the talents' door, are introduced once, and not before that is open", () => {
  const locked = new Set(["TALENT"]);
  const openLock = vi.spyOn(Tools, "openLock").mockImplementation((id) => (locked.has(id) ? "locked" : ""));
  GuideSysOpenManager.ins.sysOpen(28);
  emit(GUIDE_SYS_OPEN_FINISH, 29, 3);
  expect(started()).toEqual([]);
  locked.clear();
  // The end of any chain calls `catchUp`, which finds chain 28 due now that its door is open. The
  // queue needs a moment to open it.
  emit(GUIDE_SYS_OPEN_FINISH, 27, 5);
  pass(0.02);
  emit(GUIDE_SYS_OPEN_FINISH, 28, 1);
  // With step 1 saved the chain is no longer due, so this second call returns before it starts
  // anything.
  GuideSysOpenManager.ins.sysOpen(28);
  expect(started().map(([first]) => first)).toEqual(["28_1"]);
  openLock.mockRestore();
});

test("nothing is introduced while a store looks at the game", () => {
  vi.spyOn(ClientConfig, "isVerify", "get").mockReturnValue(true);
  GuideSysOpenManager.ins.sysOpen(1);
  expect(started()).toEqual([]);
});

test("a magical that waits in the forge ends the introduction of its automatic work", () => {
  const cancel = vi.fn();
  EventManager.Instance.on(EventConfig.GUIDE_CANCEL, cancel, {});
  const waiting = vi.spyOn(MagicBoxPto, "getBoxId").mockReturnValue(undefined);
  emit(GUIDE_SYS_CHECK_STEP, { guide: 8, step: 2 });
  expect(cancel).not.toHaveBeenCalled();
  waiting.mockReturnValue({ index: 1, openId: "m1", swapId: "" });
  // Only step 2 was pressed, but the chain's last step, 4, is saved, which marks the whole chain
  // as finished.
  emit(GUIDE_SYS_CHECK_STEP, { guide: 8, step: 2 });
  expect({ sent, cancelled: cancel.mock.calls.length }).toEqual({ sent: ["8_4"], cancelled: 1 });
});
