/*
 * Drives the state classes of the weekly activities as the server and the clock would: the tests
 * call the `rpc_client_` handlers directly, move the time with `passTo`, and look at events,
 * requests and red dots. All handlers hang on the shared `listener`, and `sent` is replaced before
 * each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { EventManager, type EventName } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { hold } from "@/home/items/testing";
import { MissionPto } from "@/home/missions/MissionPto";
import { RankPto } from "@/pvp/rank/RankPto";
import { ActivityPto } from "../ActivityPto";
import { GuyHuntPto } from "../guyHunt/GuyHuntPto";
import { PickMode } from "../PickMode";
import { begin, DAY, lit, passTo, run } from "../testing";
import { TreaHuntPto } from "../treaHunt/TreaHuntPto";
import { WarSimulatePto } from "../warSimulate/WarSimulatePto";
import { WeeklyActPto } from "./WeeklyActPto";

let sent: unknown[][];
const listener = {};

/** What these events will carry, each behind its name. */
function hear(...events: EventName[]) {
  // Returned while still empty and filled later, so callers must keep this very array. One array
  // for all events also shows their order among each other.
  const heard: unknown[][] = [];
  for (const event of events)
    EventManager.Instance.on(event, (...args) => heard.push([event, ...args]), listener);
  return heard;
}

beforeEach(async () => {
  // The handlers of the test before go first, so that they hear nothing of what `begin` does.
  EventManager.Instance.removeAll(listener);
  ({ sent } = await begin());
  WeeklyActPto.initEvents();
});

test("the list announces ends before it is stored, and the clock announces stops and ends once", () => {
  const heard = hear(EventConfig.ACT_INFO_UPDATE, EventConfig.ACT_END, EventConfig.ACT_EXSTOP_TIME);
  // Asks inside the handler, because only there can it be seen that the old list still stands
  // while the end is announced.
  const whileEnding = vi.fn(() => ActivityPto.checkIsOpen(2));
  EventManager.Instance.on(EventConfig.ACT_END, whileEnding, listener);
  run(1, 2);
  // Activity 2 is missing from this second list, and that counts as its end.
  run(1);
  expect(whileEnding).toHaveNthReturnedWith(1, true);
  // Four steps of the clock may bring just two events, one stop and one end: a step past a moment
  // already announced must not repeat it.
  for (const time of [2 * DAY, 2 * DAY + 2, 3 * DAY + 1, 4 * DAY]) passTo(time);
  expect(heard).toEqual([
    ["act_info_update"],
    ["act_end", [2]],
    ["act_info_update"],
    ["act_exstop_time", 1],
    ["act_end", [1]],
  ]);
});

test("a device whose clock is days ahead ends nothing, and the first word of the server's time brings what is due", () => {
  const heard = hear(EventConfig.ACT_END);
  // While the server's time is unknown, even nine days on the clock must not end the activity.
  vi.spyOn(ServerTime, "isKnown").mockReturnValue(false);
  passTo(9 * DAY);
  run(1);
  passTo(9 * DAY + 5);
  expect({ heard, isOpen: ActivityPto.checkIsOpen(1) }).toEqual({ heard: [], isOpen: true });
  vi.spyOn(ServerTime, "isKnown").mockReturnValue(true);
  // The known time lies behind the device's: from day 9 back to day 1, where nothing is due yet.
  // The end comes once day 3 is past.
  passTo(DAY);
  expect(heard).toEqual([]);
  passTo(3 * DAY + 1);
  expect(heard).toEqual([["act_end", [1]]]);
});

test("an activity that opens or unlocks later gets its dots and its board, and loses all dots at its end", () => {
  run();
  // Nine are enough for a single pick but not for ten, so the dot DO_10 must stay out below.
  hold(112004, 9);
  WeeklyActPto.rpc_client_weekly_act_gift_list([{ giftId: "lyxb_0", leftCnt: 1 }], 2);
  MissionPto.rpc_client_mission_extern_list(10, [{ id: "ly1001", state: 2, progress: 5 }], 1);
  // With this grade the activity stays locked: the gift, the mission and the items are all there,
  // but no dot is lit and no board is fetched.
  PlayerProgress.grade = () => 1;
  run(2);
  expect({ isRed: isRedDot(Dot.TREA_HUNT), sent }).toEqual({ isRed: false, sent: [] });
  PlayerProgress.grade = () => 999;
  // `followActivity` compares this id with the activity's lock before it renews the dots and asks
  // for the board.
  EventManager.Instance.emit(EventConfig.FUNC_OPEN, "LYTB");
  expect(lit(Dot.TREA_HUNT_GIFT, Dot.TREA_HUNT_CHALLENGE, Dot.TREA_HUNT_DO_1, Dot.TREA_HUNT_DO_10)).toEqual([
    Dot.TREA_HUNT_GIFT,
    Dot.TREA_HUNT_CHALLENGE,
    Dot.TREA_HUNT_DO_1,
  ]);
  expect(sent).toEqual([["fetch_rank_info", 7]]);
  passTo(3 * DAY + 1);
  expect(isRedDot(Dot.TREA_HUNT)).toBe(false);
});

test("the stop puts out the picks and lights the rank reward until it is claimed", () => {
  run(2);
  hold(112004, 10);
  const mine = { rankOrder: 4, uid: 1, name: "", avatar: "0", grade: 1, actVal: 3 };
  const dots = () => lit(Dot.TREA_HUNT_DO_10, Dot.TREA_HUNT_RANK);
  RankPto.rpc_client_rank_trea_hunt_info([mine], mine);
  expect(dots()).toEqual([Dot.TREA_HUNT_DO_10]);
  // The ten items are still held, so it is the stop alone that puts the pick's dot out.
  passTo(2 * DAY + 2);
  expect(dots()).toEqual([Dot.TREA_HUNT_RANK]);
  // `checkRankRed` lights the dot only while `getDrawed` is not 1; after this message the reward
  // counts as claimed.
  TreaHuntPto.rpc_client_trea_hunting_info(0, 1, 1);
  expect(dots()).toEqual([]);
});

test("only offers of the rounds reached light the exchange, and only a success takes one off", () => {
  run(1);
  hold(112003, 99);
  GuyHuntPto.rpc_client_guy_hunting_info([], [], 1, 0);
  WeeklyActPto.rpc_client_weekly_act_exchange_list(
    [
      { exchangeId: 1, leftCnt: 1 },
      { exchangeId: 4, leftCnt: 5 },
    ],
    1,
  );
  // The result 2 is a failure, so offer 1 keeps its one exchange. The success below brings it to
  // 0, and offer 4, though five are left, belongs to a round not reached and lights nothing.
  WeeklyActPto.rpc_client_weekly_act_exchange(2, 1);
  expect(isRedDot(Dot.GUY_HUNT_EXCHANGE)).toBe(true);
  WeeklyActPto.rpc_client_weekly_act_exchange(1, 1);
  expect(isRedDot(Dot.GUY_HUNT_EXCHANGE)).toBe(false);
});

test("an edge cell raises the guy hunt's score but counts as no pick", () => {
  run(1);
  GuyHuntPto.rpc_client_guy_hunting_info([], [], 1, 1);
  const heard = hear(EventConfig.GUY_HUNT_HUNT_BACK, EventConfig.GUY_HUNT_HUNT_MISSION);
  // Two values come back, yet the mission event carries 1, while the score ends at 2.
  GuyHuntPto.rpc_client_guy_hunting_hunt([9, 2], []);
  expect(heard).toEqual([
    ["guy_hunt_hunt_back", [9, 2], [], true],
    ["guy_hunt_hunt_mission", 1],
  ]);
  expect({ got: GuyHuntPto.curItemGot, isRed: isRedDot(Dot.GUY_HUNT_TARGET) }).toEqual({
    got: 2,
    isRed: true,
  });
  GuyHuntPto.rpc_client_guy_hunting_draw(1, [2]);
  expect(isRedDot(Dot.GUY_HUNT_TARGET)).toBe(false);
  // The number in the name is the round plus one, padded to two digits. `map` calls the method
  // without its class and adds an index, so it must cope with both.
  expect([1, 9].map(WeeklyActPto.getRoundImg)).toEqual(["text_visit_title02", "text_visit_title10"]);
});

test("the last picks of a war simulation count although the new progress overtakes their answer", () => {
  const heard = hear(EventConfig.WAR_SIMULATE_MISSION);
  WarSimulatePto.rpc_client_war_simulate_info(0, 35, 1, 0);
  expect([WarSimulatePto.simulate(PickMode.MULTI), WarSimulatePto.simulate(PickMode.MULTI)]).toEqual([
    true,
    false,
  ]);
  // The progress goes from 35 to 40 before the picks are answered; the mission event must still
  // carry the difference of 5. The later answer with 2 adds no event.
  WarSimulatePto.rpc_client_war_simulate_info(5, 40, 1, 0);
  WarSimulatePto.rpc_client_war_simulate_simul(PickMode.MULTI, 1);
  WarSimulatePto.rpc_client_war_simulate_simul(PickMode.ONE, 2);
  expect(heard).toEqual([["war_simulate_mission", 5]]);
});
