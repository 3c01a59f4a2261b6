/*
 * Runs the confirm dialog through the real ViewManager and checks which buttons it shows, which
 * callbacks an answer calls, and when it changes or closes without an answer. Each test starts
 * from an empty scene with the same layout registered for two views. Time is moved by hand with
 * pass, so opening and closing advance only when a test says so.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { prefab } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { eventually } from "@/engine/testing";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { openEmptyScene, pass, press, touchDown, whichShow } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { confirmDialog } from "./confirmDialog";
import { type SureTipParams, SureTipView } from "./SureTipView";

const views = ViewManager.Instance;
const { SURE_TIP, PRIVATE_CONFIRM_VIEW } = ViewConfig;

const ask = async (record: SureTipParams) => {
  const node = await views.showView(SURE_TIP, record);
  pass(0.3);
  return node;
};
/**
 * Lets 0.3 seconds go by first, so that a dialog that is just closing is no longer counted as
 * open.
 */
const isOpen = () => {
  pass(0.3);
  return views.isOpen(SURE_TIP);
};

const layout = prefab(() => confirmDialog("confirm"));

beforeEach(async () => {
  await openEmptyScene({ [SURE_TIP.path]: layout, [PRIVATE_CONFIRM_VIEW.path]: layout });
});

// A single confirm button stands at 0 instead of 132. In the last row the button is hidden, and
// the 132 shows that it was not moved.
test.each<[SureTipParams, shown: string[], sureX: number]>([
  [{}, ["btnCancel", "btnSure"], 132],
  [{ btnCount: 1 }, ["btnSure", "btnClose"], 0],
  [{ btnCount: 1, hideCloseBtn: true }, ["btnSure"], 0],
  [{ btnCount: 0 }, ["btnClose"], 132],
])("%o shows these buttons", async (record, shown, sureX) => {
  const node = await ask(record);
  expect(whichShow("btnCancel", "btnSure", "btnClose")).toEqual(shown);
  expect(node.seek("btnSure")!.x).toBe(sureX);
});

test("an answer closes the dialog unless it says otherwise; the close control gives no answer", async () => {
  const [sureFun, cancelFun, closeFun] = [vi.fn(), vi.fn(), vi.fn()];
  // Returning true keeps the dialog open; the mocks below return undefined, which lets it close.
  await ask({ sureFun: () => true });
  press("btnSure");
  expect(isOpen()).toBe(true);
  await ask({ sureFun, cancelFun, closeFun });
  press("btnCancel");
  expect(isOpen()).toBe(false);
  await ask({ btnCount: 1, sureFun, cancelFun, closeFun });
  press("btnClose");
  expect(isOpen()).toBe(false);
  expect(sureFun).not.toHaveBeenCalled();
  expect(cancelFun).toHaveBeenCalledTimes(1);
  // closeFun is called for both closings, by the cancel button and by the close control, while
  // cancelFun is called for the first alone.
  expect(closeFun).toHaveBeenCalledTimes(2);
});

test.each([-120, -200])("whoever taps on where he has asked, at %i, does not say yes", async (y) => {
  const sureFun = vi.fn();
  const asker = engine.scene.addChild(new Node("asker"));
  Object.assign(asker, { x: 100, y, width: 60, height: 60 });
  asker.addComponent(Button).onClick(() => SureTipView.openSureTip({ sureFun }));
  press(asker);
  // With the asker gone, the second press at the same place can meet only what the dialog has put
  // there.
  asker.active = false;
  // The click handler does not hand on a promise, so the test has to wait until the dialog is
  // there.
  await eventually(() => expect(isOpen()).toBe(true));
  press(asker);
  expect(sureFun).not.toHaveBeenCalled();
  press("btnSure");
  expect(sureFun).toHaveBeenCalledTimes(1);
});

test("an answer may ask the next question; its words never stand over the buttons of another", async () => {
  const second = { text: "second", sureStr: "B", imageAtlasStr: "common/atlas/item" };
  // The second question is opened from within the answer to the first, while that answer is still
  // being handled.
  const first = { text: "first", imageAtlasStr: "common/atlas/box", sureFun: () => ask(second) };
  const node = await ask(first);
  press("btnSure");
  await Promise.resolve();
  // The node was returned for the first question, so the test also relies on the second one being
  // shown in the same dialog. The differing atlases make sure that a change of pictures does not
  // leave the old words behind.
  expect(node.seek("desc")!.getComponent(RichText)!.text).toBe("second");
  expect(node.seek("sureLabel")!.getComponent(Label)!.text).toBe("B");
});

test("a question about a record follows it, and goes when nothing is left to ask", async () => {
  let left = 3;
  // Builds the record from the current value of left each time, and its renewal calls it again: 2
  // and 1 give new texts, 0 gives undefined, which closes the dialog.
  const question = (): SureTipParams => ({
    text: `${left}`,
    renewal: { after: EventConfig.SKIP_FIGHT_UPDATE, ask: () => (left ? question() : undefined) },
  });
  const node = await ask(question());
  const said = [];
  // The loop assigns the outer variable instead of declaring its own; otherwise question would go
  // on seeing 3.
  for (left of [2, 1, 0]) {
    EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
    said.push(isOpen() && node.seek("desc")!.getComponent(RichText)!.text);
  }
  expect(said).toEqual(["2", "1", false]);
});

// The number of buttons tells the two apart: the default has two and is a question, btnCount 1
// leaves nothing to choose and is a message.
test.each([
  ["a question goes, since what it asks may have been done", {}, false],
  ["a message stays until it has been read", { btnCount: 1 }, true],
])("after an outage %s", async (_, record, stays) => {
  await ask(record);
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  expect(isOpen()).toBe(stays);
});

test("a finger that is down while a question changes has not agreed to the new one", async () => {
  let price = 1000;
  const sureFun = vi.fn();
  const question = (): SureTipParams => ({
    text: `${price}`,
    sureFun,
    renewal: { after: EventConfig.SKIP_FIGHT_UPDATE, ask: question },
  });
  const node = await ask(question());
  const finger = node.seek("btnSure")!.toWorld();
  // The finger goes down while the price is 1000 and lifts at the same place after it has become
  // 3000. That must not count as a yes, but a full press afterwards must.
  touchDown(finger);
  price = 3000;
  EventManager.Instance.emit(EventConfig.SKIP_FIGHT_UPDATE);
  engine.touches.end(1, finger);
  expect(sureFun).not.toHaveBeenCalled();
  press("btnSure");
  expect(sureFun).toHaveBeenCalledTimes(1);
});

test("a question that was ticked off is answered at once with yes", async () => {
  const sureFun = vi.fn();
  const record = { showTickKey: "buy", sureFun };
  await ask(record);
  // Each press switches the tick, so three leave it on: on, off, on.
  for (let i = 0; i < 3; i++) press("btnTick");
  expect(whichShow("btnTick", "tick")).toEqual(["btnTick", "tick"]);
  // The tick is kept even though the answer was no, and the next openSureTip calls sureFun without
  // opening anything.
  press("btnCancel");
  expect(isOpen()).toBe(false);
  SureTipView.openSureTip(record);
  expect({ answers: sureFun.mock.calls.length, isOpen: isOpen() }).toEqual({ answers: 1, isOpen: false });
  await ask(record);
  expect(whichShow("btnTick", "lblTick")).toEqual([]);
});

test("hiding any of these dialogs lets full screens close the confirm dialog again", async () => {
  // Set by hand, so that the false expected below must come from showing and closing the other
  // dialog.
  SURE_TIP.remainedOpen = true;
  await views.showView(PRIVATE_CONFIRM_VIEW);
  views.closeView(PRIVATE_CONFIRM_VIEW);
  pass(0.3);
  expect(SURE_TIP.remainedOpen).toBe(false);
});
