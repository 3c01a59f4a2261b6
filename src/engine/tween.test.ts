/*
 * Drives tweens through `engine.step` with fixed times, so that results follow from arithmetic and
 * not from a clock. The cases cover the order of a row, a failing callback, stops from within a
 * step and the rounding of time. All tweens share one running set, which is why most cases end by
 * checking that `tweenCount()` is back at 0.
 */
import { expect, test, vi } from "vitest";
import { engine } from "./Engine";
import { ease, type Tween, tween, tweenCount } from "./tween";

const pass = (steps: number) => {
  for (let i = 0; i < steps; i++) engine.step(0.1);
};

test("movements follow one another, side by side where asked, and tell their progress", () => {
  const coin = { x: 0, y: 0 };
  const flag = { angle: 0 };
  const said: (string | number)[] = [];
  tween(coin)
    .along(0.2, { x: 10, y: 40 }, { x: 20, y: 0 })
    .call(() => said.push("landed"))
    .together(
      tween(coin).by(0.2, { y: -10 }, ease.quadIn),
      tween(flag).to(0.3, { angle: 9 }, ease.linear, (share) => said.push(Number(share.toFixed(2)))),
    )
    .call(() => said.push("over"))
    .start();
  expect(coin).toEqual({ x: 0, y: 0 });
  pass(1);
  // Half of the 0.2 seconds gives a share of 0.5: x = 0.5 · 10 + 0.25 · 20 = 10 and y = 0.5 · 40 =
  // 20.
  expect(coin).toEqual({ x: 10, y: 20 });
  pass(6);
  expect(coin).toEqual({ x: 20, y: -10 });
  expect(flag.angle).toBe(9);
  expect(said.at(0)).toBe("landed");
  expect(said.slice(-2)).toEqual([1, "over"]);
  expect(tweenCount()).toBe(0);
});

test("a callback that throws is reported once and costs its own tween alone", () => {
  const logged = vi.spyOn(console, "error").mockReturnValue();
  const flag = { angle: 0 };
  tween({})
    .call(() => JSON.parse("{"))
    .forever()
    .start();
  tween(flag).to(0.3, { angle: 9 }).start();
  pass(3);
  expect({ errors: logged.mock.calls.length, angle: flag.angle, tweens: tweenCount() }).toEqual({
    errors: 1,
    angle: 9,
    tweens: 0,
  });
});

test.each<[string, (stop: () => void, heard: () => void) => Tween<object>]>([
  ["in its own callback", (stop, heard) => tween({}).call(stop).call(heard)],
  ["while it glides", (stop, heard) => tween({}).to(0.1, {}, ease.linear, stop).call(heard)],
  ["beside another", (stop, heard) => tween({}).together(tween({}).call(stop), tween({}).call(heard))],
  [
    "earlier in the same step",
    (stop, heard) => {
      // Started first, so it runs first; the row is by then in the step's copy of the running set
      // and has to be skipped there.
      tween({}).call(stop).start();
      return tween({}).call(heard);
    },
  ],
])("a tween that is stopped %s is silent", (_, make) => {
  const heard = vi.fn();
  // The callback may read `row` although it is only being assigned here, because `start()` plays
  // no part before the next step.
  const row: Tween<object> = make(() => row.stop(), heard).start();
  pass(3);
  expect({ heard: heard.mock.calls.length, tweens: tweenCount() }).toEqual({ heard: 0, tweens: 0 });
});

test("a tenth of a second is six steps, waiting or gliding", () => {
  const heard = vi.fn();
  tween({}).delay(0.1).call(heard).start();
  tween({}).to(0.1, {}).call(heard).start();
  const counts = Array.from({ length: 6 }, () => {
    engine.step(1 / 60);
    return heard.mock.calls.length;
  });
  // Six rounded sixtieths need not add up to exactly 0.1, yet neither tween may slip into a
  // seventh step.
  expect(counts).toEqual([0, 0, 0, 0, 0, 2]);
});
