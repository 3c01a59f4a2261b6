/*
 * Checks when `persist` stops asking again. Fake timers skip its one-second pauses and the
 * warnings are silenced, so the calls can simply be counted.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { LastingError, persist } from "./persist";

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, "warn").mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * One object for all throws: `persist` knows a failed module by meeting the very same error twice,
 * hence two calls.
 */
const broken = new TypeError("thrown by a module as it loads");

test.each([
  ["a file that a bad network loses", () => new TypeError("Failed to fetch"), 6],
  ["an asset that does not exist", () => new LastingError(), 1],
  ["a module that throws", () => broken, 2],
])("%s is asked for as long as that may help", async (_, fault, tries) => {
  const task = vi.fn(async () => {
    throw fault();
  });
  // The expectation is attached before the clock moves, or the rejection would come unhandled.
  const end = expect(persist(task, 6)).rejects.toThrow(fault());
  await vi.advanceTimersByTimeAsync(10_000);
  await end;
  expect(task).toHaveBeenCalledTimes(tries);
});

test("once the files of the build have gone, only what the game cannot do without is asked for again", async () => {
  // Nobody takes that back: it must not reach the other tests.
  vi.resetModules();
  const { giveUpLostFiles, persist } = await import("./persist");
  const lost = async () => {
    throw new TypeError("Failed to fetch");
  };
  const [dispensable, needed] = [vi.fn(lost), vi.fn(lost)];
  const end = expect(persist(dispensable, 30)).rejects.toThrow("Failed");
  persist(needed);
  // Neither first failure is caught yet: the limited task ends after one call, the endless one
  // goes on at each second from 0 to 5.
  giveUpLostFiles();
  await vi.advanceTimersByTimeAsync(5_000);
  await end;
  expect(dispensable.mock.calls.length).toBeLessThan(3);
  expect(needed.mock.calls.length).toBeGreaterThan(4);
});
