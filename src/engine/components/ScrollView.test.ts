/*
 * Drives a `ScrollView` with simulated fingers and checks how far its content moves and whether
 * the button inside is clicked. The scene, `list` and `clicks` are set up anew before each test.
 * Touch events move the content at once, while coasting and gliding need time, which the tests let
 * go by with `pass`. Several expected offsets are the finger's way less the slack of 18.
 */
import { beforeEach, expect, test } from "vitest";
import { engine } from "../Engine";
import { Node } from "../Node";
import { pass } from "../testing";
import { Button } from "./Button";
import { ScrollView } from "./ScrollView";

const { touches } = engine;
let list: ScrollView;
let clicks: number;

const child = (parent: Node, name: string, width: number, height: number) => {
  const made = parent.addChild(new Node(name));
  made.resize(width, height);
  return made;
};

/** A finger that moves evenly, one event a step. */
function swipe(from: number, to: number, steps: number) {
  touches.begin(1, { x: 0, y: from });
  for (let i = 1; i <= steps; i++) {
    touches.move(1, { x: 0, y: from + ((to - from) * i) / steps });
    engine.step(1 / 60);
  }
  // No step follows: the list notices the lift in its next update, so an offset read right after a
  // swipe holds the drag alone, without any coasting.
  touches.end(1, { x: 0, y: to });
}

/** A window of 200 with a content of 1000 that is one large button. */
beforeEach(() => {
  engine.run(new Node("scene"));
  const root = child(engine.scene, "list", 200, 200);
  const content = child(child(root, "view", 200, 200), "content", 200, 1000);
  const button = child(content, "button", 200, 1000).addComponent(Button);
  clicks = 0;
  button.onClick(() => clicks++);
  list = root.addComponent(ScrollView);
  touches.ground.settle();
});

test("a tap presses what lies inside; a finger that moves on takes the content along and presses nothing", () => {
  // The window's top edge lies at 100 and the content reaches 500 above its middle, so offset 0
  // puts it at 100 - 500.
  expect(list.content.y).toBe(-400);
  // A finger rolls by 8 points of a phone.
  swipe(0, 16, 4);
  expect({ clicks, offset: list.offset }).toEqual({ clicks: 1, offset: 0 });
  swipe(-50, 50, 10);
  expect(clicks).toBe(1);
  // Steps of 10 pass the slack at the second one, which yields 20 - 18 = 2; the eight that follow
  // add 80.
  expect(list.offset).toBeCloseTo(82);
  expect(list.content.y).toBeCloseTo(-318);
});

test("a finger on a list that has just come presses nothing in it, but moves it", () => {
  touches.ground.change();
  swipe(0, 5, 1);
  expect(clicks).toBe(0);
  touches.ground.change();
  swipe(-50, 50, 10);
  expect({ clicks, hasMoved: list.offset > 0 }).toEqual({ clicks: 0, hasMoved: true });
});

test("a thumb that swings, first aside and then up, takes the content along from where it turns", () => {
  touches.begin(1, { x: -90, y: -90 });
  const ways = [0];
  for (let angle = 5; angle <= 90; angle += 5) {
    const turn = (angle * Math.PI) / 180;
    // A quarter circle of radius 180: each step is under 16 units long, so a jump of 20 or more
    // would mean that way made before the turn was counted after all.
    touches.move(1, { x: 180 * Math.sin(turn) - 90, y: 90 - 180 * Math.cos(turn) });
    ways.push(list.offset);
  }
  const jumps = ways.slice(1).map((way, i) => way - ways[i]);
  expect({ isSmooth: Math.max(...jumps) < 20, goesAlong: list.offset > 80 }).toEqual({
    isSmooth: true,
    goesAlong: true,
  });
});

test("the content runs on when let go, and stands when touched", () => {
  swipe(-50, 50, 5);
  const { offset } = list;
  pass(0.2);
  expect(list.offset).toBeGreaterThan(offset + 50);
  touches.begin(1, { x: 0, y: 0 });
  const held = list.offset;
  pass(0.2);
  touches.end(1, { x: 0, y: 0 });
  pass(0.2);
  expect({ offset: list.offset, clicks }).toEqual({ offset: held, clicks: 0 });
});

test("a flick tells where it will end, and a finger that drags does not", () => {
  touches.begin(1, { x: 0, y: -50 });
  touches.move(1, { x: 0, y: 50 });
  expect(list.aim).toBeUndefined();
  touches.cancel(1);
  // A lifted finger hands over its speed in an update, so one has to run before `scrollTo` can
  // clear that speed.
  pass(1 / 60);
  list.scrollTo(0);
  swipe(-50, 50, 10);
  pass(1 / 60);
  const { aim, offset } = list;
  pass(3);
  expect(aim).toBeGreaterThan(offset + 100);
  // Coasting ends below 12 units a second, which at a friction of 2.4 leaves the content about 5
  // units short of its aim.
  expect(Math.abs(list.offset - aim!)).toBeLessThan(10);
});

test("a flick goes as far on a phone that tells of it seldom, and one that rests before it lifts throws nothing", () => {
  const flick = (beat: number, rest = 0) => {
    list.offset = 0;
    const began = touches.ground.time;
    // It lies there before it moves, ever faster.
    const at = (time: number) => ({ x: 0, y: -50 + 100 * (Math.max(0, time - 0.06) / 0.1) ** 2 });
    touches.begin(1, at(0), began);
    for (let time = beat; time < 0.16; time += beat) touches.move(1, at(time), began + time);
    touches.move(1, at(0.16), began + 0.16);
    touches.end(1, at(0.16), began + 0.16 + rest);
    pass(3);
    return list.offset;
  };
  const far = flick(0.008);
  expect(far).toBeGreaterThan(400);
  // The drag gives 82 at every beat, so the tolerance is there for the speed worked out from few
  // or many events.
  for (const beat of [0.017, 0.05, 0.1]) expect(Math.abs(flick(beat) / far - 1)).toBeLessThan(0.2);
  // After a rest of 0.1 seconds no speed is left, and only the drag counts: 100 - 18.
  expect(flick(0.008, 0.1)).toBeCloseTo(82);
});

test("the finger that moves has the list, whatever another one does that lies there, and neither presses anything", () => {
  // A roll of 10 stays within the slack, so that finger only lies there; one of 30 first drags the
  // list by 12 and then loses it to the other finger.
  for (const roll of [10, 30]) {
    list.offset = 0;
    touches.begin(2, { x: 90, y: 0 });
    touches.move(2, { x: 90, y: roll });
    pass(0.1);
    swipe(-50, 50, 10);
    const thrown = list.offset;
    touches.move(2, { x: 90, y: roll + 2 });
    pass(0.2);
    touches.end(2, { x: 90, y: roll });
    expect(thrown).toBeGreaterThan(70);
    expect(list.offset).toBeGreaterThan(thrown + 50);
    pass(3);
  }
  expect(clicks).toBe(0);
});

test("two fingers that move together take the content as far as one", () => {
  for (const finger of [1, 2]) touches.begin(finger, { x: finger, y: -90 });
  for (let y = -60; y <= 90; y += 30) for (const finger of [1, 2]) touches.move(finger, { x: finger, y });
  // Only the first finger pulls: 30 - 18 = 12, then five moves of 30. Were both counted, the
  // content would run ahead of them.
  expect(list.offset).toBeCloseTo(162);
  for (const finger of [1, 2]) touches.end(finger, { x: finger, y: 90 });
});

test("a finger that moves on while the last one still rests takes the content as far as it goes", () => {
  touches.begin(1, { x: 0, y: -50 });
  touches.move(1, { x: 0, y: 50 });
  const first = list.offset;
  touches.begin(2, { x: 90, y: -50 });
  for (let y = -40; y <= 50; y += 10) {
    pass(0.02);
    touches.move(2, { x: 90, y });
  }
  // The second finger is refused until the first has rested for 0.1 seconds, but its start stays
  // at -50, so its whole way of 100 counts once it takes over, less 18.
  expect(list.offset - first).toBeCloseTo(82);
  for (const finger of [1, 2]) touches.end(finger, { x: 0, y: 50 });
});

test("a finger that comes while the list glides presses nothing; once it stands, and before it moves, it does", () => {
  const tap = (whileDown = () => {}) => {
    touches.begin(1, { x: 0, y: 0 });
    whileDown();
    touches.end(1, { x: 0, y: 0 });
    return clicks;
  };
  // The glide starts after the finger came down, and only what moves at that moment costs a touch
  // its press.
  expect(tap(() => list.scrollTo(100, 0.5))).toBe(1);
  pass(0.1);
  expect(tap()).toBe(1);
  list.scrollTo(100, 0.5);
  pass(0.6);
  expect(tap()).toBe(2);
});

test("pulled beyond its end it yields less and comes back", () => {
  swipe(50, -50, 10);
  // The first pull of 2 starts at the end and counts in full; the eight of 10 that follow yield
  // 0.4 each, which makes -34.
  expect(list.offset).toBeLessThan(-20);
  expect(list.offset).toBeGreaterThan(-60);
  // Nobody can mean what comes back under his finger.
  touches.begin(1, { x: 0, y: 0 });
  touches.end(1, { x: 0, y: 0 });
  expect(clicks).toBe(0);
  pass(2);
  // Exactly 0, because the last half unit is covered in one step instead of being approached for
  // ever.
  expect(list.offset).toBe(0);
});

test("code scrolls within the range, at once or over time, and every movement is told", () => {
  const heard: number[] = [];
  list.scrolled.on(() => heard.push(list.offset));
  list.scrollTo(5000);
  // The range is 1000 - 200 = 800, and a jump is told once.
  expect(heard).toEqual([800]);
  list.scrollToTop(0.5);
  pass(0.25);
  expect(list.offset).toBeGreaterThan(0);
  pass(0.3);
  expect(list.offset).toBe(0);
});

test("switched off it leaves the touch to what lies inside, until it is switched on again", () => {
  list.enabled = false;
  swipe(-50, 50, 10);
  expect({ offset: list.offset, clicks }).toEqual({ offset: 0, clicks: 1 });
  list.enabled = true;
  swipe(-50, 50, 10);
  expect(list.offset).toBeGreaterThan(0);
});

test("a strip inside a list keeps what moves sideways", () => {
  const strip = child(list.content, "strip", 200, 1000);
  child(child(strip, "view", 200, 1000), "content", 600, 1000);
  const inner = strip.addComponent(ScrollView, { horizontal: true });
  touches.begin(1, { x: 0, y: 0 });
  for (const [x, y] of [
    [-20, 0],
    [-40, 10],
    [-40, 60],
  ])
    touches.move(1, { x, y });
  touches.end(1, { x: -40, y: 60 });
  // The strip gets 20 - 18 = 2 and then 20. The last move goes 50 up, but the strip has already
  // taken the touch, so the outer list stays.
  expect({ inner: inner.offset, outer: list.offset }).toEqual({ inner: 22, outer: 0 });
  touches.wheel({ x: 0, y: 0 }, { x: 0, y: 30 });
  // The strip uses the wheel's upward way when there is none sideways: 22 + 30.
  expect(inner.offset).toBe(52);
});
