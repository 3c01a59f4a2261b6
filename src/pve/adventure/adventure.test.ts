/*
 * Drives the adventure by handing server answers straight to AdventurePto, then checks the red
 * dot, the requests sent, the tips and the dialogs. The campaign scene is opened anew before each
 * test, and the server's clock stands still until a test moves `time.now`. Times of stamina are
 * therefore set relative to that clock, while `pass` is what lets the scene itself run on.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { open, pass, press, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { openCampaign, time } from "@/pve/common/testing";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import { AdventurePto } from "./AdventurePto";

let tips: string[];

beforeEach(async () => {
  tips = await openCampaign();
});

test("the dot follows the stamina, also when a pill restores it", () => {
  AdventurePto.rpc_client_adventure_info(0, 0);
  // The same 14 points come twice, and the second argument alone differs: result 0 is a failure
  // and must leave the dot dark, 1 must light it.
  AdventurePto.rpc_client_adventure_add_energy(14, 0);
  expect(isRedDot(RedDotConfig.MAIN_PLAY_ADVENTURE)).toBe(false);
  AdventurePto.rpc_client_adventure_add_energy(14, 1);
  expect(isRedDot(RedDotConfig.MAIN_PLAY_ADVENTURE)).toBe(true);
});

test("the next point of stamina is asked for when its time has come, unless there is room for none", () => {
  const sent = hearRequests();
  const asks = (stamina: number) => {
    // The next point is due in 90 seconds, so a request counted before the clock moves would be
    // too early. `splice` empties the record for the next case, and its count includes the early
    // ones: [0, 1] means none before and one after.
    AdventurePto.rpc_client_adventure_info(time.now + 90, stamina);
    pass(0.1);
    const early = sent.length;
    time.now += 90;
    pass(0.1);
    return [early, sent.splice(0).length];
  };
  expect([0, AdventurePto.misc.maxEnergy].map(asks)).toEqual([
    [0, 1],
    [0, 0],
  ]);
});

test("one travel at a time, and none without its stamina or rank", async () => {
  const sent = hearRequests();
  const view = await open(ViewConfig.ADVENTURE_VIEW);
  AdventurePto.rpc_client_adventure_info(time.now + 90, 0);
  for (const name of ["btnAdventure", "tgBatch"]) press(name);
  // The tips stand in the order of the presses: no stamina for the single travel, then too low a
  // rank for ten at once.
  expect(tips).toEqual(["体力不足", expect.stringContaining("解锁十连游历")]);
  expect(wordsOf("lblLeftTime", view)).toBe("01:30后恢复1点体力");
  AdventurePto.rpc_client_adventure_info(0, 9);
  const travels = () => sent.filter(([name]) => name === "adventure").length;
  for (const name of ["btnAdventure", "btnAdventure"]) press(name);
  expect(travels()).toBe(1);
  // Until the first travel is passed over, a second press sends nothing; afterwards the same
  // button sends again.
  passOverRequests();
  press("btnAdventure");
  expect(travels()).toBe(2);
});

test.each([
  [0, ViewConfig.ADVENTURE_FOUND_SP_VIEW],
  [1, ViewConfig.ADVENTURE_FOUND_VIEW],
])("the top prize has a dialog of its own on a single travel only: %i", async (isTenFold, dialog) => {
  await open(ViewConfig.ADVENTURE_VIEW);
  const show = vi.spyOn(ViewManager.Instance, "showView");
  AdventurePto.rpc_client_adventure(isTenFold, 1, [{ id: 103010, amount: 1 }], 1);
  // Long enough for Traveller's journey: 0.5 for the way, 4 × 0.2 for the blinking and 0.2 of
  // delay make 1.5 seconds.
  pass(1.6);
  expect(show.mock.calls.map(([entry]) => entry)).toEqual([dialog]);
});
