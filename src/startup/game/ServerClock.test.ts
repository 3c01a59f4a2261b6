import { expect, test } from "vitest";
import { ManualClock } from "@/engine/ManualClock";
import { ServerClock } from "./ServerClock";

test("follows the server without stumbling over its whole seconds", () => {
  const device = new ManualClock(0);
  const clock = new ServerClock(() => device);
  const shown = () => Math.floor(clock.now);
  device.pass(5);
  expect(shown()).toBe(5);
  clock.correct(1000);
  expect(shown()).toBe(1000);
  device.pass(30);
  // The answer was on its way for most of a second.
  clock.correct(1029);
  expect(shown()).toBe(1030);
  clock.correct(2000);
  expect(shown()).toBe(2000);
});
