/*
 * Checks the rules behind a result against the real tables: who has won, which buttons and
 * countdown follow, how rewards are parted and how life is rounded. Progress is mocked or set by
 * hand before each call, because the rules read it from shared objects.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { PvePto } from "@/pve/road/PvePto";
import { TrialPto } from "@/pve/trial/TrialPto";
import { BattleType } from "../BattleType";
import { resultOf } from "../testing";
import { isWin } from "../wins";
import { lifePercent, splitRewards, waysAfter } from "./resultRules";

// Stages and the trial's item are looked up in tables, which have to be there before the first
// test.
beforeAll(() => TableManager.Instance.init());

const exit = "退 出";

test.each([
  [BattleType.AlienInvade, 0, true],
  [BattleType.PvEUnify, 1, false],
  [BattleType.PvEUnify, 2, true],
  [BattleType.Maneuver, 2, false],
  [BattleType.Friend, 1, true],
])("a fight of kind %i with %i stars is won: %s", (type, star, isWon) => {
  // The pass mark is 2 throughout, yet it does not rule every kind: 0 stars win one fight and 2
  // lose another.
  expect(isWin(resultOf(type, star), 2)).toBe(isWon);
});

test("the chapter road leads on from its seventh stage, but not into a new chapter", () => {
  const after = (nowPassId: number, isWon: boolean) => {
    vi.spyOn(PvePto, "nowPassId", "get").mockReturnValue(nowPassId);
    // One behind the current stage, so that the end of the road does not withhold the next button.
    vi.spyOn(PvePto, "pvePassId", "get").mockReturnValue(nowPassId - 1);
    return waysAfter(BattleType.PvEUnify, isWon, {});
  };
  // Winning a chapter's first stage offers only the way back, while losing it still allows a
  // retry.
  const secondChapter = PvePto.getChapterAllPass(2)[0].id;
  expect(after(6, true)).toEqual({ exit });
  expect(after(7, true)).toEqual({ exit, next: "下一关", countdown: 5 });
  expect(after(7, false)).toEqual({ exit, next: "重 试" });
  expect(after(secondChapter, true)).toEqual({ exit: "返 回" });
  expect(after(secondChapter, false)).toEqual({ exit, next: "重 试" });
});

test.each([
  [5, true, 0, 5],
  [11, true, 0, undefined],
  [5, true, 1, undefined],
  [5, false, 0, undefined],
])(
  "before wave %i of the defence war (won: %s, past midnight: %i) the countdown is %s",
  (curLayerId, isWon, crossDay, countdown) => {
    // The rule counts the waves passed, one less than this: 5 means 4 passed, within a chapter,
    // and 11 means 10, where a chapter ends.
    vi.spyOn(DefenceWarPto, "getDefenseInfo").mockReturnValue({ curLayerId } as never);
    // toEqual treats an undefined key like an absent one, so one shape serves both outcomes.
    expect(waysAfter(BattleType.DefensePavilion, isWon, { crossDay })).toEqual({
      exit,
      next: countdown && "下一关",
      countdown,
    });
  },
);

test.each([
  [4, 0, true, "下一关"],
  [4, 1, false, "重 试"],
  [4, 0, false, undefined],
  [3, 5, true, undefined],
])(
  "the trial after level 3, with level %i next and %i tries (won: %s), offers %s",
  (nextLevel, tryTimes, isWon, next) => {
    // Tries matter only after a defeat, and an unchanged level offers nothing even with 5 left.
    TrialPto.trialInfo = { curLevel: 3, nextLevel, tryTimes, recoverTime: 0 };
    expect(waysAfter(BattleType.Trial, isWon, {}).next).toBe(next);
  },
);

test("only the first war merit or trial item stands apart", () => {
  // The trial's item comes before the merit here, so it is taken and the merit stays among the
  // others.
  const [coins, trial, merit] = [101001, 108006, 108002].map((id) => ({ id, amount: 1 }));
  expect(splitRewards([coins, trial, merit])).toEqual({ merit: trial, others: [coins, merit] });
});

test("whoever lives has one percent at least", () => {
  // 0.004 would floor to 0 and is lifted to 1; 72.9 is cut to 72, not rounded up.
  expect([0, 0.004, 0.729, 1].map(lifePercent)).toEqual([0, 1, 72, 100]);
});
