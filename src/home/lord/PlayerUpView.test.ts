/*
 * Drives the promotion window through answers given straight to `LordPto` and checks its button,
 * its marks and what follows a promotion. Each test starts at rank 3 with all missions done and
 * enough grade and experience, so the button is open. The device's clock is replaced by `now`,
 * which moves only when a test sets it, apart from the scene time that `pass` runs.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GuideManager } from "@/home/guide/GuideManager";
import { playAs } from "@/home/player/testing";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import layout from "../../../assets/res/prefab/player_info/player_up_view.prefab";
import { MissionPto } from "../missions/MissionPto";
import { LordPto } from "./LordPto";

const views = ViewManager.Instance;
let window: Node;
/** Seconds on the device's clock. */
let now: number;

const isOpen = () => window.seek("btnUp")!.getComponent(Button)!.interactable;
/**
 * Stands for the server's word on the rank; a rank above the last known one counts as a promotion.
 */
const answer = (lv: number, guideIds: number[] = []) => LordPto.rpc_client_lord_info({ lv, guideIds });

beforeEach(async () => {
  await openEmptyScene({ "prefab/player_info/player_up_view": layout });
  now = 0;
  // The schedule reads milliseconds, `now` holds seconds: 4.2 becomes 4200.
  GlobalSchedule.Instance.now = () => now * 1000;
  vi.spyOn(MissionPto, "isDone").mockReturnValue(true);
  playAs({ grade: 15, exp: 99_999 });
  // Never a promotion here: the first answer has no known rank before it, and later tests come
  // from rank 3 or higher.
  answer(3);
  window = await views.showView(ViewConfig.PLAYER_UP);
  pass(0.5);
  // From here on openings are only recorded; the window itself had to be opened by the real method
  // first.
  vi.spyOn(views, "showView").mockResolvedValue(window);
});

test("a promotion that the server has passed over can be asked for again", () => {
  const sent = hearRequests();
  // The first press shuts the button, so the second must not send another request.
  for (const _ of [1, 2]) press("btnUp");
  expect({ sent, isOpen: isOpen() }).toEqual({ sent: [["lord_upgrade"]], isOpen: false });
  passOverRequests();
  expect(isOpen()).toBe(true);
});

test("a promotion is celebrated once the server grants it, also when the window is closed", () => {
  hearRequests();
  press("btnUp");

  // The same rank again is no promotion: nothing is celebrated, but the button opens.
  answer(3);
  expect({ isShown: window.seek("show")!.active, isOpen: isOpen() }).toEqual({
    isShown: false,
    isOpen: true,
  });
  answer(4);
  expect(window.seek("show")!.active).toBe(true);
  // The result is scheduled globally, not by the window, so closing it must not cancel the result.
  views.closeView(ViewConfig.PLAYER_UP);
  pass(0.5);
  // Scene time has passed, but the device's clock still stands at 0, and the delay is measured on
  // that clock.
  expect(views.showView).not.toHaveBeenCalled();
  now = 4.2;
  pass(0.1);
  expect(views.showView).toHaveBeenCalledWith(ViewConfig.UP_RESUILT);
});

test("a mission that is not done, or not known, keeps the button shut", () => {
  const mark = window.seek("upRed")!;
  expect(mark.active).toBe(true);
  // One undone mission among the done ones is enough to shut the button.
  vi.mocked(MissionPto.isDone).mockImplementation((id) => id !== "zg1008");
  // The rank stays at 3; the answer only makes the window look at the missions again.
  answer(3);
  expect({ isOpen: isOpen(), isMarked: mark.active }).toEqual({ isOpen: false, isMarked: false });
});

test("at the last rank nothing points to a next bonus", () => {
  const arrow = window.seek("bonus1")!.find("arrow")!;
  expect(arrow.active).toBe(true);
  answer(33);
  expect(arrow.active).toBe(false);
});

test("the guide that a promotion leaves starts once, after the window", () => {
  const start = vi.spyOn(GuideManager.ins, "startTaskGuide").mockReturnValue();
  answer(4, [5, 6]);
  expect(start).not.toHaveBeenCalled();
  views.closeView(ViewConfig.PLAYER_UP);
  pass(0.5);
  // One call, whose single argument is the whole list of steps.
  expect(start.mock.calls).toEqual([[[5, 6]]]);
  // Emptied after the start, so that the same steps are not started twice.
  expect(LordPto.guideIds).toEqual([]);
});
