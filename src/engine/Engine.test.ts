/*
 * Drives an engine through frames timed by hand and counts what comes of them. One test checks how
 * passed time turns into steps and pictures, the others from which moment a changed touch ground
 * counts as firm. The manual clock and a new engine both begin at 0, so the opening frame makes no
 * step.
 */
import { expect, test } from "vitest";
import { Engine } from "./Engine";
import { ManualClock } from "./ManualClock";
import { Node } from "./Node";

/** An engine of its own, whose time passes by hand. */
function begin() {
  const clock = new ManualClock();
  const engine = new Engine();
  engine.clock = clock;
  engine.run(new Node("scene"));
  return { clock, engine };
}

test.each([59.9, 60, 90, 120, 144])(
  "a display of %d Hz gets sixty even steps a second, and no picture in which nothing has moved",
  (rate) => {
    const { clock, engine } = begin();
    let steps = 0;
    engine.onStep(() => steps++);
    let pictures = 0;
    engine.onDraw(() => pictures++);
    const perFrame = new Set<number>();
    engine.frame();
    let last = 0;
    for (let i = 1; i <= rate * 10; i++) {
      // Frames come up to two milliseconds late.
      const now = i / rate + ((i * 7) % 5) / 2500;
      clock.pass(now - last);
      last = now;
      const before = steps;
      engine.frame();
      perFrame.add(steps - before);
    }
    expect(Math.abs(steps - 600)).toBeLessThan(4);
    // A frame with two steps would still draw once, so equal counts rule out doubled steps too.
    expect(pictures).toBe(steps);
    // At 60 Hz a frame brings about 16.7 ms, above the 12.5 ms at which a step is due; at 120 Hz
    // the first 8.3 ms are too few and the second frame makes the step.
    expect([...perFrame].sort()).toEqual(rate <= 60 ? [1] : [0, 1]);
  },
);

test("what has just come is new from its first picture on, however long that takes, and for no longer", () => {
  const { clock, engine } = begin();
  engine.frame();
  const { ground } = engine.touches;
  let drawing = 0;
  // Time passes here after the frame's steps but before `ground.drawn`, as with a slow picture.
  engine.onDraw(() => clock.pass(drawing));
  // With 0.6 the frame finds 0.62 s passed, makes its most, 8 steps (0.133 s), and adds the
  // remaining 0.487 s to `ground.time`.
  for (const slow of [0, 0.2, 0.6]) {
    ground.change();
    drawing = slow;
    clock.pass(slow + 0.02);
    engine.frame();
    const seen = ground.time + slow;
    drawing = 0;
    const isFirm = (after: number) => ground.isFirmAt({ x: 0, y: 0 }, seen + after);
    expect([isFirm(-0.1), isFirm(0.2), isFirm(0.3)]).toEqual([false, false, true]);
    for (let i = 0; i < 3; i++) {
      clock.pass(slow + 0.1);
      engine.frame();
    }
    expect(ground.isFirmAt({ x: 0, y: 0 })).toBe(true);
  }
});

test("what no picture has shown yet is new however long the page is busy, and so it is to a finger of which it hears late", () => {
  const { clock, engine } = begin();
  engine.frame();
  const { ground } = engine.touches;
  const isFirm = (time: number) => ground.isFirmAt({ x: 0, y: 0 }, time);
  ground.change();
  expect(isFirm(ground.time + 0.6)).toBe(false);
  clock.pass(0.02);
  engine.frame();
  const seen = ground.time;
  for (let i = 0; i < 3; i++) {
    clock.pass(0.1);
    engine.frame();
  }
  expect([isFirm(seen + 0.1), isFirm(ground.time)]).toEqual([false, true]);
});
