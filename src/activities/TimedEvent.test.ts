/*
 * Checks the activities that have a timetable and an unlock of their own, through the token and
 * the horse draw. Each test sends server messages by calling the handlers directly, moves the
 * clock or raises an event, and then reads the red dots and whether the activity can be joined.
 */
import { beforeEach, expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { hold } from "@/home/items/testing";
import { ActivityHorsePto as Horse } from "./horse/ActivityHorsePto";
import { begin, DAY, lit, passTo, START } from "./testing";
import { ThreeKingdomsTokenPto as Token } from "./token/ThreeKingdomsTokenPto";

beforeEach(async () => {
  await begin();
});

/**
 * Writes each reward as two digits, free then paid, so `20` is a free reward already taken whose
 * paid one is not yet to be had.
 */
const track = () => Token.rewards.map(({ freeDrawed, payDrawed }) => `${freeDrawed}${payDrawed}`).join(" ");

test("the token's track follows unlock, score and pass, and never takes a claim back", () => {
  PlayerProgress.grade = () => 1;
  Token.rpc_client_activity_tkt_info(START, START + DAY, 0, 1);
  Token.rpc_client_activity_tkt_point(60);
  Token.rpc_client_activity_tkt_reward_info(
    [1, 2, 3, 4, 5].map((rewardId) => ({ rewardId, freeDrawed: rewardId === 1 ? 2 : 0, payDrawed: 0 })),
  );
  // Rewards are within reach by score, but at grade 1 the feature is locked, so nothing may light.
  expect(isRedDot(Dot.ACT_TKT)).toBe(false);
  PlayerProgress.grade = () => 999;
  // Replacing `grade` tells nobody. This event makes `TimedEvent` raise its own event again, and
  // that brings the track up to date.
  EventManager.Instance.emit(EventConfig.FUNC_OPEN, "SGL");
  expect({ track: track(), isRed: isRedDot(Dot.ACT_TKT_REWARD) }).toEqual({
    track: "20 10 10 10 00",
    isRed: true,
  });
  // The third argument goes from 0 to 1, and the paid digit rises for the four rewards already
  // reached. The first stays at 2 on the free side, and the fifth stays out of reach.
  Token.rpc_client_activity_tkt_info(START, START + DAY, 1, 0);
  expect(track()).toBe("21 11 11 11 00");
  passTo(DAY);
  expect({ isOpen: Token.checkIsOpen(), isRed: isRedDot(Dot.ACT_TKT) }).toEqual({
    isOpen: false,
    isRed: false,
  });
});

// At tier 1 three gifts are enough and two are not. Even 99 gifts light nothing at tier 0, at tier
// 26 or once the jackpot of tier 1 is taken.
test.each([
  [3, 1, 0, true],
  [2, 1, 0, false],
  [99, 0, 0, false],
  [99, 26, 0, false],
  [99, 1, 1, false],
])("%i gifts at tier %i, taken %i: the jackpot waits: %s", (bought, tier, taken, isLit) => {
  Token.rpc_client_activity_tkt_info(START, START + DAY, 0, 0);
  Token.rpc_client_activity_tkt_jackpot_info(bought, tier, taken);
  expect(isRedDot(Dot.ACT_TKT_GIFT_PAY)).toBe(isLit);
});

test("the horse draw lights what the tickets pay for, renews its gifts each day, and stays shut once its end is past", () => {
  Horse.rpc_client_activity_horse_info(START, START + DAY);
  Horse.rpc_client_activity_horse_gift_info([
    { giftId: "blxm_0", leftCnt: 0 },
    { giftId: "blxm_1", leftCnt: 1 },
  ]);
  // Nine tickets pay for a single draw but fall one short of ten, so only the first button lights.
  hold(112012, 9);
  expect(lit(Dot.ACT_HORSE_DO_1, Dot.ACT_HORSE_DO_10, Dot.ACT_HORSE_GIFT)).toEqual([Dot.ACT_HORSE_DO_1]);
  // The gift dot was dark although `blxm_1` had one left; the new day renews the gifts and lights
  // it.
  EventManager.Instance.emit(EventConfig.CROSS_DAY);
  expect(isRedDot(Dot.ACT_HORSE_GIFT)).toBe(true);
  // This window ended a second before `START`, so it must count as shut on arrival, even though
  // its start time is set.
  Horse.rpc_client_activity_horse_info(START - DAY, START - 1);
  expect({ isOpen: Horse.checkIsOpen(), isRed: isRedDot(Dot.ACT_HORSE) }).toEqual({
    isOpen: false,
    isRed: false,
  });
});
