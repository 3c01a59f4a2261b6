/*
 * Plays timed events into one LostChoice per row and compares what it answers, in order, with the
 * expected list.
 */
import { expect, test } from "vitest";
import { LostChoice } from "./LostChoice";

type Event = "lose" | "letIn" | "explains";

// A loss on the way back is not recorded, so the second answer there is false; letIn before the
// loss makes it count again.
test.each<[what: string, minutes: string, own: boolean[]]>([
  ["without a loss", "1 explains", [false]],
  ["soon after one", "0 lose, 1 letIn, 1 explains", [true]],
  ["long after it", "0 lose, 3 explains", [false]],
  ["twice", "0 lose, 1 explains, 1 letIn, 1 explains", [true, false]],
  ["after a loss on the way back", "0 lose, 1 explains, 1 lose, 2 letIn, 2 explains", [true, false]],
  ["after the next outage", "0 lose, 1 explains, 1 letIn, 2 lose, 3 explains", [true, true]],
])("tells whether a login elsewhere was the client's own: %s", (_, minutes, own) => {
  const choice = new LostChoice();
  const answers = minutes.split(", ").map((line) => {
    const [minute, event] = line.split(" ");
    return choice[event as Event](Number(minute) * 60_000);
  });
  // Only explains returns a value, and its false must survive the filter.
  expect(answers.filter((answer) => answer !== undefined)).toEqual(own);
});
