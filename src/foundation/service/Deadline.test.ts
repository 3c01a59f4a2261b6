/*
 * Checks that an activity opens and closes by server time, running ActivityWindow, Deadline and
 * the shared GlobalSchedule together. Each simulated frame replaces the clock functions of
 * ServerTime, then updates the schedule once.
 */
import { expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ActivityWindow } from "./ActivityWindow";
import { GlobalSchedule } from "./GlobalSchedule";
import { ServerTime } from "./ServerTime";

const HOUR = 3600;
const NOW = 1_800_000_000;

function frameAt(time: number, isKnown = true) {
  ServerTime.now = () => time;
  ServerTime.isKnown = () => isKnown;
  GlobalSchedule.Instance.update(1 / 60);
}

test.each([-9, 4, 9])("an offer of five hours lasts five hours on a device that is %i hours off", (hours) => {
  const offer = new ActivityWindow(EventConfig.ACT_DAILY_UPDATE);
  frameAt(NOW + hours * HOUR, false);
  // The time is not known yet, so even a clock 9 hours ahead, past the 5-hour end, does not keep
  // it closed.
  offer.set(NOW, NOW + 5 * HOUR);
  frameAt(NOW + hours * HOUR, false);
  frameAt(NOW + 5 * HOUR - 1);
  expect(offer.isOpen).toBe(true);
  frameAt(NOW + 5 * HOUR);
  expect(offer.isOpen).toBe(false);
  expect(GlobalSchedule.Instance.size).toBe(0);
});

test("an activity whose end has passed does not open", () => {
  const offer = new ActivityWindow(EventConfig.ACT_DAILY_UPDATE);
  frameAt(NOW);
  offer.set(NOW - 2 * HOUR, NOW - HOUR);
  expect(offer.isOpen).toBe(false);
});
