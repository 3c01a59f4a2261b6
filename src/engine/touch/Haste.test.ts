/*
 * Feeds `Haste` with touches at chosen seconds and checks which ones are blind, as part of a row
 * that began before there was something to see. Whole rows of taps run through a helper; fingers
 * that rest, lie long or change places are pressed by hand.
 */
import { expect, test } from "vitest";
import { Haste } from "./Haste";

const HERE = { x: 0, y: 0 };

/** Taps at these times, something having come at 1 that has to be seen; answers when a tap has counted. */
function tapsThatCount(times: number[], isEverywhere = false) {
  const haste = new Haste();
  const counted: number[] = [];
  for (const [i, at] of times.entries()) {
    if (at > 1 && (times[i - 1] ?? 0) <= 1) haste.show(1, isEverywhere);
    // Asked before `press`, which would make this very tap the last touch.
    const counts = !haste.isBlind(at, HERE);
    haste.press(at, HERE);
    haste.lift(at + 0.08, counts);
    if (counts) counted.push(at);
  }
  return counted;
}

const every = (seconds: number, end: number) =>
  Array.from({ length: Math.round(end / seconds) }, (_, i) => (i + 1) * seconds);

// In the third case the tap at 1.4 lifts at 1.48, and 1.9 comes 0.42 later, longer than a look of
// 0.4: a new row begins. In the fourth, 2.5 counts, but its lift at 2.58 starts the wait anew, so
// 4.25 is next.
test.each<[string, taps: number[], counted: number[]]>([
  ["a calm tap counts at once", [0.5, 1.1], [0.5, 1.1]],
  ["so do quick ones that have begun with the thing in sight", [0.5, 1.1, 1.3, 1.5], [0.5, 1.1, 1.3, 1.5]],
  [
    "those that go on do not, until the player has looked up",
    [0.7, 0.9, 1.1, 1.4, 1.9, 2.1],
    [0.7, 0.9, 1.9, 2.1],
  ],
  ["or a second and a half is over", every(0.25, 5), [0.25, 0.5, 0.75, 1, 2.5, 4.25]],
])("%s", (_, taps, counted) => {
  expect(tapsThatCount(taps)).toEqual(counted);
});

test("what filled the screen holds nobody up who has seen it: he may tap on in the next fight", () => {
  // Here the tap at 2.5 begins a new row, later than what was shown, so no second wait follows.
  expect(tapsThatCount(every(0.25, 3.5), true)).toEqual([0.25, 0.5, 0.75, 1, 2.5, 2.75, 3, 3.25, 3.5]);
});

test("a thumb that rests on the edge keeps no tap from counting; a finger that was down in time counts no more", () => {
  const haste = new Haste();
  haste.press(0.1, HERE);
  haste.press(0.9, HERE);
  haste.show(1);
  expect([1.01, 1.5].map((time) => haste.isBlind(time, HERE))).toEqual([true, false]);
});

test("a finger that lay long at its place still taps there", () => {
  const haste = new Haste();
  haste.press(0, HERE);
  haste.lift(0.9, true);
  haste.show(1);
  // Old places are dropped only at a press, so the one from 0 still counts.
  expect(haste.isBlind(1.1, HERE)).toBe(true);
});

test("who turns to another place has looked, but not by taking turns with two thumbs", () => {
  const haste = new Haste();
  const at = (x: number) => ({ x, y: 0 });
  for (const [time, x] of [
    [0.3, 0],
    [0.5, 300],
    [0.7, 0],
    [0.9, 300],
  ])
    haste.press(time, at(x));
  const blind = () => [60, 300, 600].map((x) => haste.isBlind(1.1, at(x)));
  haste.show(1);
  // 60 is near the touches at 0, but 600 is 300 units from the nearest, more than the 120 allowed.
  expect(blind()).toEqual([true, true, false]);
  // Who has tapped all over the screen turns to nothing by that.
  haste.show(1, true);
  expect(blind()).toEqual([true, true, true]);
});
