/*
 * Drives the real queue frame by frame against a view manager whose answers come from two shared
 * values: `open`, the views that are there, and `log`, what has happened. A shown view enters
 * both; `close` takes it out of `open`, emits the event that the queue listens to and lets a frame
 * pass, while `seen` lets a frame pass and empties `log`. The queue is static and `beforeEach`
 * does not reset it, so the tests close what they have opened.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { EditBox } from "@/engine/components/EditBox";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { pause } from "@/engine/persist";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { TableManager } from "@/foundation/service/TableManager";
import { ViewManager } from "@/foundation/view/ViewManager";
import { FeatureLinks } from "./FeatureLinks";
import { FuncOpenManager } from "./FuncOpenManager";
import { PlayerProgress } from "./PlayerProgress";
import { ShowQueue } from "./ShowQueue";

const { CHAT, CZ_GIFT, FUNC_OPEN_TIPS, NEW_PEOPLE, ITEM_GET_VIEW, GENERAL, UP_RESUILT } = ViewConfig;

/** The views that lie over the home screen, by their names. */
let open: string[];
/** What has happened, in order. */
let log: unknown[];
let isInBattle: boolean;

const frame = () => GlobalSchedule.Instance.update(1 / 60);

function close(view: ViewInfo) {
  // The name goes before the event, so that whoever hears it already finds the view closed.
  open = open.filter((name) => name !== view.viewName);
  EventManager.Instance.emit(EventConfig.ON_VIEW_CLOSE, view, "");
  frame();
}

/** What has happened since the last look. */
function seen() {
  frame();
  return log.splice(0);
}

beforeAll(() => TableManager.Instance.init());

beforeEach(() => {
  [open, log, isInBattle] = [[], [], false];
  for (const key of ["grade", "mainMission", "worldDay"] as const) PlayerProgress[key] = () => 999;
  FeatureLinks.canPay = () => true;
  FeatureLinks.isInBattle = () => isInBattle;
  FeatureLinks.startGuide = (guide) => log.push(`guide ${guide}`);
  // Only GENERAL counts as another full screen; any other name in `open` acts as a dialog over
  // home.
  const isHome = () => !open.includes(GENERAL.viewName);
  const views = ViewManager.Instance;
  vi.spyOn(views, "showView").mockImplementation(async ({ viewName }, ...params) => {
    open.push(viewName);
    log.push([viewName, ...params].join(" "));
    return new Node();
  });
  vi.spyOn(views, "isOpen").mockImplementation((view) =>
    open.includes(typeof view === "string" ? view : view.viewName),
  );
  vi.spyOn(views, "checkIsInGeneralView").mockImplementation(isHome);
  vi.spyOn(views, "checkViewIsTop").mockImplementation(() => !open.length);
  vi.spyOn(views, "isCovered", "get").mockReturnValue(false);
});

test("a feature that opens runs its steps, and is then announced, offered or introduced", () => {
  const manager = new FuncOpenManager();
  manager.whenAnyOpened((id) => log.push(`any ${id}`));
  manager.whenOpened("DZT", () => log.push("forge"));
  for (const id of ["DZT", "XRLB", "YTTX"]) manager.onFuncOpenHandler(id);
  // The listener for DZT alone is heard before the one for any feature, though it was added later.
  const steps = ["forge", "any DZT", "guide 6", "any XRLB", "any YTTX"];
  expect(seen()).toEqual([...steps, `${FUNC_OPEN_TIPS.viewName} YTTX`]);
  close(FUNC_OPEN_TIPS);
  expect(seen()).toEqual([NEW_PEOPLE.viewName]);
  close(NEW_PEOPLE);
});

test("after a fight its rewards come over the view that it returns to, and the rest once the player is home", () => {
  isInBattle = true;
  ShowQueue.offer(14);
  ShowQueue.offer(14);
  ShowQueue.tell(UP_RESUILT);
  ShowQueue.show(ITEM_GET_VIEW, []);
  // This frame within the fight matters: in it `placeAfter` moves the news from ANYWHERE to
  // BARE_HOME. Without it the news would open over GENERAL as soon as the reward is closed.
  expect(seen()).toEqual([]);
  isInBattle = false;
  open.push(GENERAL.viewName);
  // The space at the end comes from the empty list of items, which `join` turns into an empty
  // string.
  expect(seen()).toEqual([`${ITEM_GET_VIEW.viewName} `]);
  close(ITEM_GET_VIEW);
  expect(seen()).toEqual([]);
  close(GENERAL);
  expect(seen()).toEqual([UP_RESUILT.viewName]);
  close(UP_RESUILT);
  expect(seen()).toEqual([NEW_PEOPLE.viewName]);
  close(NEW_PEOPLE);
  // The second offer of 14 was refused in `add`, as one named "jump 14" was already waiting.
  expect(seen()).toEqual([]);
});

test.each([
  ["of a draw that is over no longer", false, false],
  ["of a fight that goes on", true, true],
])("before a result opens a button counts %s", (_, isFighting, counts) => {
  isInBattle = isFighting;
  engine.run(new Node("scene"));
  // Makes the ground firm first, so that a false answer below can only come from `show`.
  engine.touches.ground.settle();
  ShowQueue.show(ITEM_GET_VIEW, []);
  expect(engine.touches.ground.isFirmAt({ x: 0, y: 0 })).toBe(counts);
  // Lets the result of the second case out; else it would still wait and open in the next test.
  isInBattle = false;
  frame();
  close(ITEM_GET_VIEW);
});

test("what a fight clears away comes again; an offer that has ended by then does not", () => {
  let isOn = true;
  ShowQueue.tell(UP_RESUILT);
  expect(seen()).toEqual([UP_RESUILT.viewName]);
  isInBattle = true;
  ShowQueue.offer(14, undefined, () => isOn);
  // The fight is on as the view closes, so `onClose` puts it back at the head of the queue.
  close(UP_RESUILT);
  // The offer was still due in the frame of the fight; from now on `isDue` is false, and the next
  // look drops it.
  [isOn, isInBattle] = [false, false];
  expect(seen()).toEqual([UP_RESUILT.viewName]);
  close(UP_RESUILT);
  expect(seen()).toEqual([]);
});

test("what a fight clears away before it is there comes again", async () => {
  vi.spyOn(ViewManager.Instance, "showView").mockRejectedValueOnce(new Error("closed before it was there"));
  ShowQueue.tell(UP_RESUILT);
  frame();
  isInBattle = true;
  // The failure is caught only after `frame` has returned, when the fight has already begun;
  // `onClose` would otherwise forget the view.
  await pause(0);
  expect(seen()).toEqual([]);
  isInBattle = false;
  expect(seen()).toEqual([UP_RESUILT.viewName]);
  close(UP_RESUILT);
});

test("offers come one after the other, and none again while the player looks at it", () => {
  ShowQueue.offer(14);
  ShowQueue.offer(15);
  expect(seen()).toEqual([NEW_PEOPLE.viewName]);
  // The first 14 no longer waits, so its name does not stop this one; `isDue` drops it because the
  // page is open.
  ShowQueue.offer(14);
  expect(seen()).toEqual([]);
  close(NEW_PEOPLE);
  expect(seen()).toEqual([CZ_GIFT.viewName]);
  close(CZ_GIFT);
  expect(seen()).toEqual([]);
});

test("no offer changes the page of a player who has gone to it himself, nor comes once he has seen it", () => {
  open.push(NEW_PEOPLE.viewName);
  ShowQueue.offer(14);
  // The offer is dropped in this frame, while the page is open; had it first been looked at after
  // the close, it would open.
  expect(seen()).toEqual([]);
  close(NEW_PEOPLE);
  expect(seen()).toEqual([]);
});

test("an offer that comes while the player writes waits until nothing lies over home", () => {
  open.push(CHAT.viewName);
  const written = vi.spyOn(EditBox, "written", "get").mockReturnValue(new EditBox());
  ShowQueue.offer(14);
  expect(seen()).toEqual([]);
  // He is no longer busy, and HOME would allow a dialog beneath; but the look before has already
  // moved the offer to BARE_HOME.
  written.mockRestore();
  expect(seen()).toEqual([]);
  close(CHAT);
  expect(seen()).toEqual([NEW_PEOPLE.viewName]);
  close(NEW_PEOPLE);
});
