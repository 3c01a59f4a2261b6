import { expect, test } from "vitest";
import { forceOf } from "../../force";
import { enter } from "../../testing";
import { give } from "../items";
import "./drum";

const [BOW, MONEY] = [243103, 101001];

test("a magical that comes as an item is worn, and of two the weaker one is sold", () => {
  const { player, told } = enter("new");
  const [force, money] = [forceOf(player), player.items.get(MONEY)!];
  give(player, BOW, 1);
  const armed = forceOf(player);
  expect(armed).toBeGreaterThan(force);
  expect([told.get("rpc_client_magical_formation")?.[0], player.items.get(MONEY)]).toEqual([
    ["", "", "g1", ""],
    money,
  ]);

  let strongest = armed;
  for (let gift = 1; gift <= 10; gift++) {
    give(player, BOW, 1);
    expect(forceOf(player)).toBeGreaterThanOrEqual(strongest);
    expect(player.items.get(MONEY)).toBe(money + 200 * gift);
    strongest = forceOf(player);
  }
  expect(player.items.has(BOW)).toBe(false);
});
