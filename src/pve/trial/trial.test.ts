/*
 * Checks which state levelState picks, then what the opened view shows after some sweeps, with the
 * server's messages fed in by hand.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { open, wordsOf } from "@/foundation/view/testing";
import { LordPto } from "@/home/lord/LordPto";
import { openCampaign } from "@/pve/common/testing";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { LevelState, levelState } from "./levelState";
import { TrialMingjiangPto } from "./TrialMingjiangPto";

const { CLEARED, SWEEP, CHALLENGE, LOCKED, RANK_LOCKED } = LevelState;

beforeEach(openCampaign);

test("the levels of a player before the fifth, of rank 10 or of rank 4", () => {
  // The next level is 5: 3 lies below 4, 4 is the one just before, 10 has the rank but comes too
  // late, and 11 lacks the rank.
  expect([3, 4, 5, 10, 11].map((level) => levelState(level, 5, level <= 10))).toEqual([
    CLEARED,
    SWEEP,
    CHALLENGE,
    LOCKED,
    RANK_LOCKED,
  ]);
  // The rank is tested before the match with the next level, so it wins.
  expect(levelState(5, 5, false)).toBe(RANK_LOCKED);
});

// Six sweeps use up the limit of 6; with the card the limit is 8 and 2 are left.
test.each([
  [0, false, "今日次数: 6/6", "免费速战"],
  [6, false, "今日次数: 0/6", "速战"],
  [6, true, "今日次数: 2/8", "2400"],
])("after %i sweeps, with the month card %s", async (sweeps, hasCard, left, price) => {
  vi.spyOn(YuekaPto, "isOpenMonth", "get").mockReturnValue(hasCard);
  LordPto.rpc_client_lord_info({ lv: 10, guideIds: [] });
  TrialMingjiangPto.rpc_client_trial_mingjiang_info(2, sweeps);
  const view = await open(ViewConfig.TRIAL_MINGJIANG);
  expect({
    left: wordsOf("lblSwap", view),
    price: wordsOf("lblCost", view),
    isRed: isRedDot(RedDotConfig.Trial_MJ),
  }).toEqual({ left, price, isRed: !sweeps });
});
