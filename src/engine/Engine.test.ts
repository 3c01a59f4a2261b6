import { expect, test } from "vitest";
import { Engine } from "./Engine";
import { ManualClock } from "./ManualClock";
import { Node } from "./Node";

test.each([59.9, 60, 90, 120, 144])(
  "a display of %d Hz gets sixty even steps a second, and no picture in which nothing has moved",
  (rate) => {
    const clock = new ManualClock();
    const engine = new Engine();
    engine.clock = clock;
    engine.run(new Node("scene"));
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
    expect(pictures).toBe(steps);
    expect([...perFrame].sort()).toEqual(rate <= 60 ? [1] : [0, 1]);
  },
);
