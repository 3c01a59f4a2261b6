/*
 * Tests tactics, seals and treasures through the requests a client would send. The bare imports
 * register the features under test, so they must stay although no name is taken from them.
 */
import { expect, test } from "vitest";
import { forceOf } from "../../force";
import { enter } from "../../testing";
import { give } from "../home/items";
import "./seals";
import "./tactics";
import "./treasures";

test.each([
  ["zhanfa_upgrade", [261001], 103101, 3],
  ["jiangyin_upgrade", [1], 104000, 6],
  ["treasure_compose", [220101], 105101, 30],
  ["treasure_up_star", [220102], 105102, 20],
])("%s takes its price and raises the force, and does nothing without it", (name, args, itemId, price) => {
  const { player, ask } = enter();
  const before = forceOf(player);
  // One item short of the price: both the force and the stock must stay as they were.
  player.items.set(itemId, price - 1);
  ask(`rpc_server_${name}`, ...args);
  expect({ force: forceOf(player), items: player.items.get(itemId) }).toEqual({
    force: before,
    items: price - 1,
  });
  // The missing item makes the price exact, and an item that is used up must leave the map instead
  // of staying at 0.
  give(player, itemId, 1);
  ask(`rpc_server_${name}`, ...args);
  expect(forceOf(player)).toBeGreaterThan(before);
  expect(player.items.get(itemId)).toBeUndefined();
});

test("no eighty researches go by without a red tactic", () => {
  const { player, told, ask } = enter("new");
  give(player, 103006, 20 * 800);
  for (let i = 0; i < 800; i++) {
    // Drawing one at a time lets the count be checked after each draw.
    ask("rpc_server_zhanfa_draw", 1);
    expect((told.get("rpc_client_zhanfa_draw_info")![0] as { cnt: number }).cnt).toBeLessThan(80);
  }
});

test("only an active tactic of the slot's own type goes into it", () => {
  const { told, ask } = enter();
  // All three must fail for slot 3: 263005 is not studied, 261002 belongs to another fight type
  // and 9 is no tactic. The 0 that follows empties slot 1.
  for (const zfid of [263005, 261002, 9]) ask("rpc_server_zhanfa_fmt_apply", 3, zfid);
  ask("rpc_server_zhanfa_fmt_apply", 1, 0);
  expect(told.get("rpc_client_zhanfa_fmt_list")).toEqual([[0, 262003, 0, 264004]]);
});
