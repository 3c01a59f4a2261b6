/*
 * Plays through the horse features as a client would, by sending requests and reading the answers
 * and the player's items. Importing the two modules registers their features, and the patrol comes
 * along with the second one. The expected numbers depend on the tables and on what a new player
 * starts with, so a change to either can break a test without any change to the rules.
 */
import { expect, test } from "vitest";
import type { HorseRecord } from "@/horses/protocol";
import { clock } from "../../clock";
import { features } from "../../feature";
import { forceOf } from "../../force";
import { enter } from "../../testing";
import "./catching";
import "./horses";

const FEED = 106000;
const LASSO = 106001;

/** A player, and a way to ask that answers the result. */
function visit(account?: string) {
  // Request and answer share the last part of their names, and the first argument of the answer is
  // its result.
  const { player, told, ask } = enter(account);
  const result = (name: string, ...args: unknown[]) => {
    ask(`rpc_server_horse_${name}`, ...args);
    return told.get(`rpc_client_horse_${name}`)?.[0];
  };
  return { player, told, ask, result };
}

test("a beginner tames a horse once, and gains force by mounting and feeding it", () => {
  const { player, told, result } = visit("newcomer");
  const forces = [forceOf(player)];
  // The second try at slot 1 fails because the offer has its `hid` by now, and slot 3 fails in
  // `payFor`.
  expect([1, 1, 3].map((slot) => result("accquire", slot))).toEqual([1, 0, 0]);
  expect(player.items.get(LASSO)).toBe(90);
  expect(told.get("rpc_client_horse_history_update")).toEqual([{ hsTmpId: 250201, maxStar: 0 }]);
  // There is no fifth slot, so `mount` finds nothing to replace and refuses.
  expect([5, 1].map((slot) => result("apply", slot, "h1"))).toEqual([0, 1]);
  forces.push(forceOf(player));
  while (result("upgrade", "h1") === 1);
  expect(player.items.get(FEED)).toBe(20);
  expect(forces[0] < forces[1] && forces[1] < forceOf(player)).toBe(true);
});

test("no kind is ridden twice, and a ridden horse is neither released nor used up", () => {
  const { told, result } = visit();
  // `h5` is of the same kind as `h2`, which is ridden in another slot. One ridden horse is enough
  // to refuse the whole release, so `h6` stays too.
  expect({
    apply: result("apply", 4, "h5"),
    break: result("break", ["h6", "h1"]),
    fusion: result("fusion", "h5", "h2"),
  }).toEqual({ apply: 0, break: 0, fusion: 0 });
  expect(result("fusion", "h2", "h5")).toBe(1);
  // Fusing adds the stars of both horses and one more, up to the maximum.
  expect((told.get("rpc_client_horse_fusion")![1] as HorseRecord).stars).toBe(8);
  expect(result("fusion", "h2", "h5")).toBe(0);
});

test("a released horse pays what its preview promises: a young green one 58, an orange one of level 24 more", () => {
  const { player, result } = visit();
  const feed = player.items.get(FEED)!;
  expect(result("break", ["h7", "h4"])).toBe(1);
  // For level 24, `refundOf` takes 25 * 24 / 2 = 300 times `costGrowth` as eaten.
  expect(player.items.get(FEED)! - feed).toBe(58 + 24_500);
});

test("the patrol has only so many places, keeps what a released horse has earned, and pays once", () => {
  const { player, told, result } = visit();
  // One place is open: two horses at once are too many, `h4` takes it, and `h5` finds it full.
  expect([["h4", "h5"], ["h4"], ["h5"]].map((hids) => result("on_hook", 1, hids))).toEqual([0, 1, 0]);
  expect(result("on_hook", 2, ["h5"])).toBe(0);
  clock.ahead += 3600;
  result("break", ["h4"]);
  // Counted after the release, whose own refund would otherwise be mixed with the patrol's income.
  const [feed, lassos] = [player.items.get(FEED)!, player.items.get(LASSO)!];
  expect([result("get_hook_reward"), result("get_hook_reward")]).toEqual([1, 0]);
  // The 500 put aside at the start and 200 from the hour make 700. With the 300 already drawn that
  // is 1000, enough for one lasso with nothing left over.
  expect({ feed: player.items.get(FEED)! - feed, lassos: player.items.get(LASSO)! - lassos }).toEqual({
    feed: 700,
    lassos: 1,
  });
  expect(told.get("rpc_client_horse_on_hook_info")?.[1]).toBe(0);
});

test("three refreshes are free, and the others cost lassos", () => {
  const { player, result } = visit("newcomer");
  // Kind 1 is the normal refresh and 0 the premium one.
  expect([1, 1, 1, 1, 0].map((kind) => result("catch_list_refresh", kind))).toEqual([1, 1, 1, 0, 1]);
  expect(player.items.get(LASSO)).toBe(110);
});

test("the month card's place on patrol goes with the card", () => {
  const { player, told, ask, result } = visit();
  ask("rpc_server_pay_internal_buy", "com.vemo.quib.yueka");
  expect(result("on_hook", 2, ["h5"])).toBe(1);
  clock.ahead += 30 * 86_400;
  // The card's place is closed by `nextDay`, so the test calls it after moving the clock.
  for (const { nextDay } of features) nextDay?.(player);
  expect(told.get("rpc_client_horse_on_hook_info")?.[0]).toContainEqual({
    onHookType: 2,
    canOnHookCnt: 0,
    hids: [],
  });
});

test("the lifetime card brings an orange horse with every twentieth refresh, and the fourth is the wished one", () => {
  const { player, told, ask, result } = visit();
  ask("rpc_server_pay_internal_buy", "com.vemo.quib.zhongshenka");
  result("catch_set", 250512);
  player.items.set(LASSO, 800);
  const oranges = Array.from({ length: 80 }, () => {
    result("catch_list_refresh", 0);
    const offers = told.get("rpc_client_horse_catch_info")![5] as HorseRecord[];
    return offers.map(({ tmpId }) => tmpId).filter((tmpId) => tmpId > 250500);
  });
  // Index 19 is the twentieth refresh. Other refreshes may bring orange horses by chance, so the
  // wish is checked over all of them in the order they were drawn.
  expect([19, 39, 59, 79].map((i) => oranges[i].length)).not.toContain(0);
  expect(oranges.flat()[3]).toBe(250512);
});

test("a throw into the herd is paid, and its horse gets a card in the atlas", () => {
  const { player, told, result } = visit("newcomer");
  player.items.set(LASSO, 29);
  expect(result("catch")).toBe(0);
  player.items.set(LASSO, 300);
  expect(result("catch")).toBe(1);
  const [[{ tmpId }]] = told.get("rpc_client_horse_update") as HorseRecord[][];
  expect(told.get("rpc_client_card_horse_update")).toEqual([{ hsTmpId: tmpId, star: 0 }]);
  // The price varies with the horse caught, so no exact rest can be expected.
  expect(player.items.get(LASSO)).toBeLessThan(300);
});
