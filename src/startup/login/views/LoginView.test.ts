/*
 * Puts the login view from its real prefab into a scene and drives it as a player or the game
 * would, by clicks on its buttons and by events. Configuration and fatal errors are mocked, and
 * LoginHandler is spied on, so each test judges the view by the calls that it makes or the nodes
 * that it shows. Time is faked, because the pause between presses and the slow configuration are
 * counted in seconds.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { eventually } from "@/engine/testing";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { ResLoader } from "@/foundation/service/ResLoader";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { host, runOn } from "@/startup/hosts/current";
import { KeptReports } from "@/startup/KeptReports";
import { configure, configureAnew } from "@/startup/login/configure";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { showFatalError } from "@/startup/login/showFatalError";
import { FilterEditBox } from "./FilterEditBox";

// Vitest lifts these calls above the imports, so the view gets the mocks too. Unless a test says
// otherwise, they return undefined, which the view takes as no fault.
vi.mock("@/startup/login/configure");
vi.mock("@/startup/login/showFatalError");

let view: Node;

beforeEach(async () => {
  // Loaded before the timers are faked: whatever waits on a timer would stand still afterwards.
  const layout = await ResLoader.fetch("main_scene", "prefab/login/login_view", "prefab");
  vi.useFakeTimers();
  // Title letters need a canvas, which only browsers have.
  for (const kind of ["log", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  // Names one server, as a login without an address ends in showFatalError instead of connect.
  ClientConfig.initWithRemote('{"gServerList":[{"url":"ws://game"}]}');
  engine.run(new Node("scene"));
  view = engine.scene.addChild(layout.create());
});
afterEach(() => {
  engine.run(new Node("scene"));
  ClientConfig.initWithRemote("{}");
  vi.useRealTimers();
  vi.restoreAllMocks();
  // Drops what a test made of it, like the promise that takes 5.5 seconds, before the next test
  // begins.
  vi.mocked(configureAnew).mockReset();
});

test("takes one press of the login button in five seconds, but at once the one after an account was missing", async () => {
  const connect = vi.spyOn(LoginHandler.ins, "connect").mockReturnValue();
  const tip = vi.spyOn(TipsManager.Instance, "showTips").mockReturnValue();
  // Lets the time pass, presses, and tells how often connect has been called so far. The advance
  // by zero lets the awaited configuration settle before the count is read.
  const pressAfter = async (seconds: number) => {
    vi.advanceTimersByTime(seconds * 1000);
    view.seek("btnLogin")?.getComponent(Button)?.click();
    await vi.advanceTimersByTimeAsync(0);
    return connect.mock.calls.length;
  };
  const box = view.getComponentInChildren(FilterEditBox)!;
  // An empty account is turned down before the time of the press is noted, so the next press
  // counts though only one second has passed.
  box.text = "";
  expect(await pressAfter(0)).toBe(0);
  expect(tip.mock.calls).toEqual([["请输入用户名"]]);
  box.text = " tester ";
  // The presses come at 1, 4 and 7 seconds. The first connects, the second is only 3 seconds
  // behind it and is dropped, the third is 6 seconds behind it and connects again.
  expect([await pressAfter(1), await pressAfter(3), await pressAfter(3)]).toEqual([1, 1, 2]);
  // Hours later the game may have been closed.
  vi.mocked(configureAnew).mockResolvedValueOnce("游戏正在维护中...");
  // The pause is long over, but the fault keeps the count at 2 and goes to the fatal message.
  expect(await pressAfter(9999)).toBe(2);
  expect(showFatalError).toHaveBeenCalledWith("系统提示", "游戏正在维护中...");
});

test("a slow configuration holds up one login once, however often the player presses", async () => {
  const connect = vi.spyOn(LoginHandler.ins, "connect").mockReturnValue();
  const isAwaited = vi.spyOn(LoginHandler.ins, "isAwaited", "get").mockReturnValue(false);
  // Longer than the pause of 5 seconds, so that a second press gets past it while the first still
  // waits.
  vi.mocked(configureAnew).mockImplementation(() => new Promise((done) => setTimeout(done, 5500)));
  view.getComponentInChildren(FilterEditBox)!.text = "tester";
  const press = async () => {
    view.seek("btnLogin")?.getComponent(Button)?.click();
    await vi.advanceTimersByTimeAsync(5200);
    return connect.mock.calls.length;
  };
  // The second press comes at 5.2 seconds and merely replaces what the first would do. The answer
  // at 5.5 seconds then connects once, which the count at 10.4 seconds shows.
  expect([await press(), await press()]).toEqual([0, 1]);
  // By now the player may choose his world: nothing may connect anew behind his back.
  isAwaited.mockReturnValue(true);
  // A login under way skips the configuration, so connect is called within the click and no time
  // has to pass.
  view.seek("btnLogin")?.getComponent(Button)?.click();
  expect(connect).toHaveBeenCalledTimes(2);
});

test("passes on the world that the player chose, not one chosen for the player", () => {
  const select = vi.spyOn(LoginHandler.ins, "selectHost").mockResolvedValue();
  vi.spyOn(ViewManager.Instance, "closeView").mockReturnValue();
  // The first argument says whether the choice was automatic; if so, the view changes only what it
  // shows.
  EventManager.Instance.emit(EventConfig.LOGIN_HOST_SELECTED, true, 7);
  expect(select).not.toHaveBeenCalled();
  EventManager.Instance.emit(EventConfig.LOGIN_HOST_SELECTED, false, 9);
  expect(select.mock.calls).toEqual([[9]]);
});

test("清理缓存 forgets all but what the server has yet to hear of", () => {
  const device = new Map<string, string>();
  vi.spyOn(DeviceStore, "storage").mockReturnValue({
    getItem: (key) => device.get(key) ?? null,
    setItem: (key, text) => device.set(key, text),
    removeItem: (key) => device.delete(key),
  });
  const restart = vi.fn();
  // Gives the host the two functions that the cleaning uses; the list of keys is read from the map
  // at the time of the call.
  Object.assign(host, { storedKeys: () => [...device.keys()], restart });
  // Stands for a player who confirms at once: the dialog's action runs within the call that would
  // open it.
  vi.spyOn(SureTipView, "openSureTip").mockImplementation(({ sureFun }) => void sureFun?.());
  DeviceStore.set("wx_session_id", "old");
  const payments = new KeptReports("paid");
  payments.reports = [["order"]];
  view.seek("btnClean")?.getComponent(Button)?.click();
  // Noted before the reports are emptied and the host is reset, so that a failed expectation
  // leaves neither behind for later tests.
  const left = { reports: payments.reports, keys: device.size, restarts: restart.mock.calls.length };
  payments.reports = [];
  runOn({});
  // The one key left is that of the reports; the session id is gone.
  expect(left).toEqual({ reports: [["order"]], keys: 1, restarts: 1 });
});

test("清理缓存 begins the game anew also where the device does not tell what it keeps", () => {
  const restart = vi.fn();
  // Throws in the middle of the cleaning. The view guards that step by itself, so the restart
  // after it still runs.
  const storedKeys = () => {
    throw new Error("getStorageInfoSync:fail");
  };
  Object.assign(host, { storedKeys, restart });
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(SureTipView, "openSureTip").mockImplementation(({ sureFun }) => void sureFun?.());
  view.seek("btnClean")?.getComponent(Button)?.click();
  runOn({});
  expect(restart).toHaveBeenCalledOnce();
});

test("counsels those who wait in a build whose packaged configuration says that it is no internal one", async () => {
  vi.mocked(configure).mockImplementation(async () => {
    // The flag changes only while configure runs, so the test holds only if the view reads it
    // afterwards.
    vi.spyOn(GameConst, "INTERNAL_DEBUG", "get").mockReturnValue(false);
    return "";
  });
  // A build that asks for no account connects by itself once it is configured.
  vi.spyOn(LoginHandler.ins, "connect").mockReturnValue();
  EventManager.Instance.emit(EventConfig.GAME_INIT_FINISH);
  // The event starts asynchronous work, so the hidden box is waited for; the tips are set in the
  // same step and can be checked right after.
  await eventually(() => expect(view.seek("edUser")?.active).toBe(false));
  expect(view.seek("gameTips")?.active).toBe(true);
});
