import { expect, test } from "vitest";
import { ManualClock } from "@/engine/ManualClock";
import { ServerClock } from "./ServerClock";

/** A client that hears what a server says, whose time is `ahead` of the client's steady clock. */
function connect(ahead: number) {
  const device = new ManualClock(0);
  const clock = new ServerClock(() => device);
  const server = { ahead };
  const time = () => device.now() / 1000 + server.ahead;
  return {
    device,
    server,
    /** Seconds by which the client is behind the server. */
    lag: () => time() - clock.now,
    /** Asks; the answer leaves at once, and comes after so many seconds. */
    ask(latency: number, isAsked = true) {
      const answer = Math.floor(time());
      device.pass(latency);
      clock.correct(answer, isAsked ? latency : undefined);
    },
  };
}

test.each([0, 0.04, 0.1, 0.7])(
  "answers after %f s never put the clock ahead, and soon hardly behind",
  (latency) => {
    for (let phase = 0; phase < 1; phase += 0.09) {
      const { device, lag, ask } = connect(1000 + phase);
      const lags = Array.from({ length: 20 }, () => {
        ask(latency);
        device.pass(29.62);
        return lag();
      });
      expect(Math.min(...lags)).toBeGreaterThanOrEqual(0);
      expect(lags[0]).toBeLessThan(latency + 1.01);
      expect(lags.at(-1)).toBeLessThan(latency + 0.25);
    }
  },
);

test("a late answer does not turn the clock back", () => {
  const { lag, ask } = connect(1000);
  ask(0);
  for (const isAsked of [true, false]) ask(8, isAsked);
  expect(lag()).toBeLessThan(0.01);
});

test.each([
  ["a day, which the next login tells", 86_400, false],
  ["three seconds, which the next beat tells", 3, true],
])("follows a server whose time is set back by %s", (_, seconds, isAsked) => {
  const { server, lag, ask } = connect(100_000);
  ask(0);
  server.ahead -= seconds;
  ask(0.1, isAsked);
  expect(lag()).toBeCloseTo(0.1, 2);
});

test("follows a steady clock that has slept, and bears one that runs fast", () => {
  const { device, server, lag, ask } = connect(1000);
  ask(0);
  server.ahead += 7200;
  ask(0);
  expect(lag()).toBeLessThan(0.01);
  device.pass(3600);
  // By two seconds a day.
  server.ahead -= 2 / 24;
  expect(lag()).toBeGreaterThan(0);
});
