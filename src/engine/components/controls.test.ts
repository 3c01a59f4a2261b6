/*
 * Drives a progress bar, sliders, toggles and buttons through the engine's touch input and checks
 * what they show and tell. Each test starts from a new scene with a box of 200 by 60 around the
 * origin, hangs components and children on it and sends touches through `touches`. Whether a touch
 * counts depends on time and on what has just changed, so the order of changes, waiting and taps
 * matters.
 */
import { beforeEach, expect, test } from "vitest";
import { engine } from "../Engine";
import { Node } from "../Node";
import { pass } from "../testing";
import { Button } from "./Button";
import { Label } from "./Label";
import { ProgressBar } from "./ProgressBar";
import { Slider } from "./Slider";
import { Toggle } from "./Toggle";

const { touches } = engine;
let box: Node;

beforeEach(() => {
  engine.run(new Node("scene"));
  box = engine.scene.addChild(new Node("box"));
  box.resize(200, 60);
  touches.ground.settle();
});

/**
 * No time passes between the two calls, and both lie at the middle of the box.
 */
function tap() {
  touches.begin(1, { x: 0, y: 0 });
  touches.end(1, { x: 0, y: 0 });
}

/** Lets everything stand long enough for a touch to count. */
const rest = () => pass(0.25);

test("a bar's fill grows from its left end, whatever its anchor, and no further than full", () => {
  const fill = new Node("fill");
  fill.resize(100, 20);
  box.addChild(fill);
  const bar = box.addComponent(ProgressBar);
  // The left end is the node's place plus its box's offset: at width 50 the centred box begins at
  // -25, so `fill.x` must be -25 to keep -50.
  const ends = () => ({ left: fill.x + fill.box.x, width: fill.width, isDrawn: fill.renderable });
  expect(ends()).toEqual({ left: -50, width: 0, isDrawn: false });
  bar.progress = 0.5;
  expect(ends()).toEqual({ left: -50, width: 50, isDrawn: true });
  // Full is the fill's own first width of 100, not the box's 200.
  bar.progress = 5 / 3;
  expect(ends()).toEqual({ left: -50, width: 100, isDrawn: true });
  expect(bar.progress).toBe(1);
  bar.progress = 0 / 0;
  expect(bar.progress).toBe(0);
});

test("a slider follows the finger, takes a value written back, and tells when it is let go", () => {
  const handle = box.addChild(new Node("handle"));
  const slider = box.addComponent(Slider);
  const heard: number[] = [];
  slider.slide.on((it) => {
    heard.push(it.value);
    // Setting `value` tells nobody, so writing it here does not call this handler again.
    it.value = Math.max(0.25, it.value);
  });
  slider.release.on(() => heard.push(-1));
  touches.begin(1, { x: 0, y: 0 });
  touches.move(1, { x: -300, y: 0 });
  // The finger at -300 gives (-300 + 100) / 200 = -1, which is held at 0; the handler then makes
  // it 0.25, and the handle goes to -100 + 0.25 * 200 = -50.
  expect({ value: slider.value, handle: handle.x }).toEqual({ value: 0.25, handle: -50 });
  touches.cancel(1);
  expect(heard).toEqual([0.5, 0, -1]);
  // At the end of its way the handle can be taken by its outer half, too.
  slider.margin = 30;
  touches.begin(1, { x: 95, y: 0 });
  // With the margin the way runs from -70 over 140 units, so 95 gives more than 1 and the handle
  // stops at 70.
  expect({ value: slider.value, handle: handle.x }).toEqual({ value: 1, handle: 70 });
  touches.cancel(1);
});

test("a slider that has just come may be dragged, but a tap was not meant for it", () => {
  const slider = box.addComponent(Slider);
  touches.ground.change();
  const slide = (to: number) => {
    touches.begin(1, { x: 20, y: 0 });
    touches.move(1, { x: to, y: 0 });
    touches.end(1, { x: to, y: 0 });
    return slider.value;
  };
  // Moving by 10 is still a tap and changes nothing; moving by 55 is a drag, and (75 + 100) / 200
  // = 0.875.
  expect([slide(30), slide(75)]).toEqual([0, 0.875]);
});

test("a toggle turns round at a tap, and not under a thumb that rests there", () => {
  const toggle = box.addComponent(Toggle);
  touches.begin(1, { x: 0, y: 0 });
  pass(1.1);
  touches.end(1, { x: 0, y: 0 });
  const rested = toggle.checked;
  tap();
  expect([rested, toggle.checked]).toEqual([false, true]);
});

test("a toggle set back by its own handler stays as it was and tells once", () => {
  const tick = box.addChild(new Node("tick"));
  const toggle = box.addComponent(Toggle);
  let told = 0;
  toggle.change.on((it) => {
    told++;
    it.checked = false;
  });
  tap();
  expect({ told, checked: toggle.checked, tick: tick.active }).toEqual({
    told: 1,
    checked: false,
    tick: false,
  });
});

test("a button comes back to its size after the shortest tap", () => {
  box.addComponent(Button);
  tap();
  pass(0.5);
  expect(box.scaleX).toBeCloseTo(1);
});

// The number is how many clicks the first tap makes. Another amount behind the same words keeps
// the button ready, other words do not; hiding it matters only if a frame passes before it
// returns.
test.each<[string, (button: Node, label: Label) => void, number]>([
  ["stays as it is", () => {}, 1],
  ["shows another price", (_, label) => (label.text = "升级 1.2万"), 1],
  [
    "is hidden and shown at once",
    (button) => {
      button.active = false;
      button.active = true;
    },
    1,
  ],
  [
    "is written anew",
    (_, label) => {
      label.text = "";
      label.text = "升级 1200";
    },
    1,
  ],
  ["tells of a gain", (_, label) => (label.text = "升级 +900"), 1],
  ["says something else", (_, label) => (label.text = "加速 900"), 0],
  [
    "has just come back",
    (button) => {
      button.active = false;
      engine.step(1 / 60);
      button.active = true;
    },
    0,
  ],
])("a tap on a button that %s", (_, change, clicks) => {
  const label = box.addChild(new Node("label")).addComponent(Label, { text: "升级 900" });
  let heard = 0;
  box.addComponent(Button).onClick(() => heard++);
  rest();
  change(box, label);
  tap();
  expect(heard).toBe(clicks);
  rest();
  tap();
  // After a rest the second tap counts in every case.
  expect(heard).toBe(clicks + 1);
});

test("what lies behind a result closes it at a tap, but not where a scroll begins or a thumb has rested", () => {
  let closings = 0;
  box.addComponent(Button, { isVeil: true }).onClick(() => closings++);
  rest();
  touches.begin(1, { x: 0, y: -25 });
  touches.end(1, { x: 0, y: 25 });
  touches.begin(1, { x: 0, y: -25 });
  // The finger ends where it began, but having been away it is no tap.
  touches.move(1, { x: 0, y: 25 });
  touches.end(1, { x: 0, y: -25 });
  touches.begin(1, { x: 0, y: 0 });
  pass(1.1);
  touches.end(1, { x: 0, y: 0 });
  expect(closings).toBe(0);
  tap();
  expect(closings).toBe(1);
});

test("a tap where a button has just gone is not for the card below it", () => {
  let heard = 0;
  box.addComponent(Button).onClick(() => heard++);
  const above = box.addChild(new Node("above"));
  above.resize(200, 60);
  above.addComponent(Button);
  rest();
  above.active = false;
  tap();
  expect(heard).toBe(0);
  rest();
  tap();
  expect(heard).toBe(1);
});
