/*
 * Checks how damage turns into boxes and when the red dot of the invasion goes out.
 */
import { beforeEach, expect, test } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { isRedDot } from "@/foundation/service/light";
import { pass } from "@/foundation/view/testing";
import { openCampaign, time } from "@/pve/common/testing";
import { AlienInvadePto } from "./AlienInvadePto";

beforeEach(openCampaign);

// The last row goes past 100,000,000 by 150,000,000: one full step adds a box to the 20, and
// 50,000,000 remain on the bar.
test.each([
  [0, 0, 1, 0, 10_000],
  [10_000, 1, 2, 0, 20_000],
  [100_000_000, 20, 21, 0, 100_000_000],
  [250_000_000, 21, 22, 50_000_000, 100_000_000],
])("%i damage: %i boxes, next %i, bar %i of %i", (damage, ...wanted) => {
  // The getters are called detached from their class, so they must not use `this`.
  const { getCurReward, getNextReward, getCurVal, getCurMax } = AlienInvadePto;
  expect([getCurReward, getNextReward, getCurVal, getCurMax].map((read) => read(damage))).toEqual(wanted);
});

test("the dot goes out when the challenges stop", () => {
  AlienInvadePto.rpc_client_alien_invade_info({ bossIdx: 1, fightTimes: 4, endTime: time.now + 60 });
  expect(isRedDot(RedDotConfig.ALIEN_INVADE)).toBe(true);
  // Lands exactly on endTime, where the dot must already be out.
  time.now += 60;
  pass(0.1);
  expect(isRedDot(RedDotConfig.ALIEN_INVADE)).toBe(false);
});
