/*
 * Calls the server-to-client handlers of GamePto directly, as if the game server had spoken, and
 * checks the rewards they keep, the events they emit and the views they queue. GamePto holds its
 * state in static fields, so rewards set by one call stay until another call replaces or clears
 * them. Queued views open only after time has passed, which is why the tests call `pass` or
 * `settle` before they look.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { openEmptyScene, pass, press, settle, unlockAll } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { TrialPto } from "@/pve/trial/TrialPto";
import { hearRequests } from "@/startup/rpc/testing";
import { isSecretCall } from "@/startup/rpc/vocabulary";
import resultLayout from "../../assets/battle/view/battle_skipFight_over_view.prefab";
import { BattleType } from "./BattleType";
import { GamePto } from "./GamePto";
import "./room/protocol";
import { resultOf, sideOf } from "./testing";

// `void` drops the result, since vitest would take a returned function for a cleanup.
beforeEach(async () => void (await openEmptyScene()));

test("of rewards without an amount only war merit stays, until the next fight is announced", () => {
  // Only the third item gets an amount: coins 0, merit 0, ingots 5. The filter drops the coins and
  // keeps merit for its id alone.
  const [coins, merit, ingots] = [101001, 108002, 101000].map((id, i) => ({ id, amount: i === 2 ? 5 : 0 }));
  GamePto.rpc_client_sfight_fight_reward([coins, merit, ingots]);
  expect(GamePto.getResultItems()).toEqual([merit, ingots]);
  GamePto.rpc_client_send_fight_info(1, 1, "", sideOf(), sideOf(), { url: "" });
  expect(GamePto.getResultItems()).toEqual([]);
});

// The last column tells whether the mission event is due. Stars alone don't decide it: a mine
// counts with 1, a match doesn't with 2, and the brawl returns before the win is checked.
test.each([
  [BattleType.PvPMatch, 2, ViewConfig.SKIP_FIGHT_OVER, false],
  [BattleType.Mine, 1, ViewConfig.SKIP_FIGHT_OVER, true],
  [BattleType.LegionBrawl, 3, ViewConfig.LEGION_BRAWL_FIGHT_RESULT, false],
])("a skipped fight of kind %i with %i stars", (type, star, view, counts) => {
  const showView = vi.spyOn(ViewManager.Instance, "showView").mockReturnValue(undefined as never);
  const emit = vi.spyOn(EventManager.Instance, "emit");
  GamePto.rpc_client_sfight_user_skip_fight_result(resultOf(type, star));
  pass(0.1);
  expect(showView.mock.calls[0]?.[0]).toBe(view);
  // Compares the whole list of calls, so an additional event of another kind fails too.
  expect(emit.mock.calls).toEqual(counts ? [[EventConfig.BATTLE_END_NORMAL_MISSION, type]] : []);
});

test("a skipped fight whose result has to wait for another fight keeps its own rewards", () => {
  const showView = vi.spyOn(ViewManager.Instance, "showView").mockReturnValue(undefined as never);
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(true);
  const rewards = [{ id: 101000, amount: 5 }];
  GamePto.rpc_client_sfight_fight_reward(rewards);
  GamePto.rpc_client_sfight_user_skip_fight_result(resultOf(BattleType.Trial, 3));
  // Clears the stored rewards while the result still waits; the 5 ingots survive only because they
  // were copied into the queued data beforehand.
  GamePto.rpc_client_send_fight_info(1, 1, "", sideOf(), sideOf(), { url: "" });
  pass(0.1);
  expect(showView).not.toHaveBeenCalled();
  isInBattle.mockReturnValue(false);
  pass(0.1);
  expect(showView.mock.calls).toEqual([[ViewConfig.SKIP_FIGHT_OVER, expect.objectContaining({ rewards })]]);
});

test("a skipped fight's result comes back after another fight, unless the player has fought again from there", async () => {
  const { SKIP_FIGHT_OVER } = ViewConfig;
  const views = ViewManager.Instance;
  await openEmptyScene({ [SKIP_FIGHT_OVER.path]: resultLayout });
  unlockAll();
  const sent = hearRequests();
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(false);
  // Plays a whole fight in short: in battle, then out again, then tells whether the result view is
  // open.
  const fight = async () => {
    isInBattle.mockReturnValue(true);
    views.enterBattle();
    isInBattle.mockReturnValue(false);
    await settle();
    return views.isOpen(SKIP_FIGHT_OVER);
  };
  TrialPto.rpc_client_trial_info({ curLevel: 1, nextLevel: 2, tryTimes: 1, recoverTime: 0 });
  GamePto.rpc_client_sfight_user_skip_fight_result(resultOf(BattleType.Trial, 0));
  await settle();
  expect(await fight()).toBe(true);
  pass(1);
  press("btnNext");
  // `sent` is compared after the second fight, so a request repeated on the return would show up
  // here.
  expect({ sent, comesBack: await fight() }).toEqual({ sent: [["trial_challenge", 0]], comesBack: false });
});

test("the room's password reaches no log", () => {
  expect(["rpc_client_send_fight_info", "rpc_server_fightd_login"].map(isSecretCall)).toEqual([true, true]);
});
