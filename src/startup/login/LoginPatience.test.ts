/*
 * Replays a list of events on a fresh LoginPatience and checks how long it would wait next and
 * whether it gives up, with rows on both sides of its limits.
 */
import { expect, test } from "vitest";
import { LoginPatience } from "./LoginPatience";

type Event = "lose" | "fallSilent" | "forgetSilence" | "letIn" | "settle";
const SILENCE: Event[] = ["fallSilent", "lose"];
const SHORT_STAY: Event[] = ["letIn", "lose"];
const times = (count: number, events: Event[]) => Array<Event[]>(count).fill(events).flat();

// In the second outage the stay resets 29 losses to 0, then 1 and 28 more make 29, one short of
// the limit.
test.each<[what: string, Event[], seconds: number, isOver: boolean]>([
  ["a new server", [], 15, false],
  ["many cuts", times(29, ["lose"]), 15, false],
  ["one cut too many", times(30, ["lose"]), 15, true],
  ["one silence", SILENCE, 30, false],
  ["more of them", times(5, SILENCE), 60, false],
  ["five minutes of silence", times(6, SILENCE), 60, true],
  ["silences without a network", [...times(5, SILENCE), "forgetSilence", ...SILENCE], 30, false],
  ["the second of two outages", [...times(29, ["lose"]), ...SHORT_STAY, ...times(28, ["lose"])], 15, false],
  ["a slow server that has let him in", [...times(5, SILENCE), ...SHORT_STAY], 15, false],
  ["a server that throws him out each time", times(30, SHORT_STAY), 15, true],
  ["one that has let him stay", [...times(29, SHORT_STAY), "letIn", "settle", ...SHORT_STAY], 15, false],
])("after %s", (_, events, seconds, isOver) => {
  const patience = new LoginPatience();
  // Only fallSilent uses the argument: six silences add 15, 30, 60, 60, 60 and 60, which reaches
  // the limit of 285.
  for (const event of events) patience[event](patience.seconds);
  expect({ seconds: patience.seconds, isOver: patience.isOver }).toEqual({ seconds, isOver });
});
