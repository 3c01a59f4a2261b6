/*
 * Checks what the rest of the game hears as activities start, change and end. A fake clock drives
 * both server time and the scheduler, and the events are gathered in `heard` for comparison. The
 * clock and the activities' static state carry over from one test to the next; only `heard` and
 * the player's grade are reset.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { ACT_Id, ActivityPto } from "./ActivityPto";
import { ThreeKingdomsTokenPto } from "./ThreeKingdomsTokenPto";
import { WeeklyActPto } from "./WeeklyActPto";

let now = 1000;
let heard: unknown[];

/**
 * The clock must move before the scheduler runs, since callbacks that fall due read the new time.
 */
function passTo(time: number) {
  now = time;
  GlobalSchedule.Instance.update(1);
}

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  await TableManager.Instance.init();
  // Server time counts in seconds and the scheduler in milliseconds, so both are derived from the
  // one `now`.
  ServerTime.now = () => now;
  GlobalSchedule.Instance.now = () => now * 1000;
  for (const event of [EventConfig.ACT_END, EventConfig.ACT_INFO_UPDATE, EventConfig.ACT_TKT_UPDATE])
    EventManager.Instance.on(event, (...args) => heard.push([event, ...args]), {});
});

beforeEach(() => {
  // The listeners look up `heard` when an event arrives, so a fresh array is enough and they need
  // not be registered again.
  heard = [];
  PlayerProgress.grade = () => 999;
});

test("a weekly activity ends by the clock or by the server's word, and is closed to those who are too low", () => {
  // The hunt is there to run out by the clock at 1010; the forge's end is far off, so only the
  // server's list can end it.
  const hunt = { actId: ACT_Id.TREA_HUNT, state: 1, endTime: 1010 };
  const forge = { actId: ACT_Id.MILLION_FORGE, state: 1, endTime: 2000 };
  ActivityPto.rpc_client_running_act_list([hunt, forge]);
  expect(WeeklyActPto.checkTreaHuntIsOpen()).toBe(true);
  PlayerProgress.grade = () => 1;
  expect(WeeklyActPto.checkTreaHuntIsOpen()).toBe(false);
  // An end counts as past only when the clock is beyond it, so 1010 is announced from 1011 on.
  passTo(1011);
  passTo(1012);
  // Announcing the end set `state` to 0 on this very `hunt` object, so the second list reports it
  // as closed too. That is why the hunt appears in both `act_end` events.
  ActivityPto.rpc_client_running_act_list([hunt, { ...forge, state: 0 }]);
  expect(heard).toEqual([
    ["act_info_update"],
    ["act_end", [ACT_Id.TREA_HUNT]],
    ["act_end", [ACT_Id.TREA_HUNT, ACT_Id.MILLION_FORGE]],
    ["act_info_update"],
  ]);
});

test("the home screen hears when an activity's times come, change and run out", () => {
  ThreeKingdomsTokenPto.rpc_client_activity_tkt_info(900, 1100);
  ThreeKingdomsTokenPto.rpc_client_activity_tkt_info(900, 1200);
  passTo(1100);
  // Two events are the two messages from the server. The first end, 1100, was replaced by 1200, so
  // reaching it neither closes the activity nor raises a third.
  expect([ThreeKingdomsTokenPto.checkIsOpen(), heard.length]).toEqual([true, 2]);
  passTo(1200);
  expect([ThreeKingdomsTokenPto.checkIsOpen(), heard.at(-1)]).toEqual([false, ["act_tkt_update", 0]]);
});
