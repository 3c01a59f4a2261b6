/*
 * Checks GlobalSchedule with time moved by hand. A frame counter drives both the updates, a
 * sixtieth of a second each, and the clock that replaces the schedule's own, so game time and real
 * time normally agree. Raising the counter without updating lets real time pass alone. Timers note
 * the second of their run in a shared list.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { GlobalSchedule } from "./GlobalSchedule";

let schedule: GlobalSchedule;
let frame: number;
let calls: number[];
/** Writes down the second in which it runs. */
const call = () => calls.push(Math.round((frame / 60) * 100) / 100);

/** Lets the game run, sixty frames a second. */
function play(seconds: number) {
  for (let end = frame + Math.round(seconds * 60); frame < end; ) {
    frame++;
    schedule.update(1 / 60);
  }
}

beforeEach(() => {
  frame = 0;
  calls = [];
  schedule = new GlobalSchedule();
  schedule.now = () => (frame / 60) * 1000;
});

// The values are interval, repeats and delay: [0.2, 3, 1] runs first at 1 second, then three times
// more, 0.2 apart. Without a delay the first run comes after one interval.
test.each([
  { armed: [0.2, 3, 1], runs: [1, 1.2, 1.4, 1.6] },
  { armed: [0.2, 3], runs: [0.2, 0.4, 0.6, 0.8] },
  { armed: [0, 0, 2], runs: [2] },
  { armed: [1, Number.POSITIVE_INFINITY, 0], runs: [1, 2, 3] },
])("schedule($armed) runs at $runs seconds", ({ armed, runs }) => {
  schedule.schedule(call, ...armed);
  play(3.5);
  expect(calls).toEqual(runs);
});

test("a timer gets the time since its last run", () => {
  const heard: number[] = [];
  schedule.schedule((dt) => heard.push(dt));
  schedule.schedule((dt) => heard.push(dt), 0.05);
  // Three frames: the first timer hears each of them, the second runs once with their sum.
  play(0.05);
  expect(heard).toEqual([1 / 60, 1 / 60, 1 / 60, expect.closeTo(0.05)]);
});

test("arming a function again replaces its timer", () => {
  schedule.schedule(call, 1);
  schedule.scheduleOnce(call, 0.5);
  play(3);
  schedule.scheduleOnceByRealTime(call);
  // Armed at second 3, so it runs at 33; the timer without delay from the line before is replaced
  // and never runs.
  schedule.scheduleOnceByRealTime(call, 30);
  play(40);
  expect(calls).toEqual([0.5, 33]);
  expect(schedule.size).toBe(0);
});

test("a timer without delay runs on a later frame, also one armed by a timer", () => {
  const again = () => {
    call();
    schedule.scheduleOnce(again);
    schedule.scheduleOnceByRealTime(again);
  };
  schedule.scheduleOnceByRealTime(again);
  expect(calls).toEqual([]);
  // The run arms itself again in both ways, yet one update must give just one call.
  schedule.update(0);
  expect(calls).toHaveLength(1);
});

test("real time also counts in the background", () => {
  schedule.scheduleOnceByRealTime(call, 60);
  schedule.scheduleOnce(call, 60);
  // 7200 frames, or 120 seconds, pass on the clock without an update; the game-time timer then
  // counts a single frame and stays silent.
  frame += 2 * 60 * 60;
  schedule.update(1 / 60);
  expect(calls).toEqual([120]);
});

test("real time goes on when the device's clock is set back", () => {
  vi.useFakeTimers();
  // The schedule from the setup has a replaced clock, so this needs a new one that reads its own.
  schedule = new GlobalSchedule();
  schedule.scheduleOnceByRealTime(call, 30);
  vi.setSystemTime(0);
  vi.advanceTimersByTime(30_000);
  schedule.update(1 / 60);
  vi.useRealTimers();
  expect(calls).toHaveLength(1);
});

test("real-time timers belong to their targets", () => {
  const heard: object[] = [];
  const ring = function (this: object) {
    heard.push(this);
  };
  const [a, b] = [{ name: "a" }, { name: "b" }];
  schedule.scheduleOnceByRealTime(ring, 0, a);
  schedule.scheduleOnceByRealTime(ring, 0, b);
  schedule.unscheduleByRealTime(ring, a);
  schedule.update(0);
  expect(heard).toEqual([b]);
});

test("a timer stopped by another no longer runs, and a failing one stops nobody", () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  schedule.schedule(() => {
    // Takes the next timer away before its turn in the same frame, then fails; only the third one
    // still writes.
    schedule.unschedule(call);
    throw new Error("no such mine");
  });
  schedule.schedule(call);
  schedule.schedule(() => calls.push(-1));
  play(1 / 60);
  expect(calls).toEqual([-1]);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});
