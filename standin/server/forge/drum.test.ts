/*
 * Checks the forge through the server's own calls: what becomes of magicals that arrive as items,
 * and which forging brings a general.
 */
import { expect, test } from "vitest";
import { countDeed, timesDone } from "../../deeds";
import { forceOf } from "../../force";
import { enter } from "../../testing";
import { give } from "../home/items";
import "./drum";

const BOW = 243103;
const MONEY = 101001;

test("a magical that comes as an item is worn, and of two the weaker one is sold", () => {
  const { player, told } = enter("new");
  const [force, money] = [forceOf(player), player.items.get(MONEY)!];
  give(player, BOW, 1);
  const armed = forceOf(player);
  expect(armed).toBeGreaterThan(force);
  // The place was empty, so the first gift is worn under the id g1 and nothing is sold.
  expect({
    formation: told.get("rpc_client_magical_formation")?.[0],
    money: player.items.get(MONEY),
  }).toEqual({ formation: ["", "", "g1", ""], money });

  let strongest = armed;
  for (let gift = 1; gift <= 10; gift++) {
    give(player, BOW, 1);
    expect(forceOf(player)).toBeGreaterThanOrEqual(strongest);
    // Whichever of the two is weaker, both have the same quality, so a gift brings the same 200,
    // which is 40 for each of five points of quality.
    expect(player.items.get(MONEY)).toBe(money + 200 * gift);
    strongest = forceOf(player);
  }
  expect(player.items.has(BOW)).toBe(false);
});

test("a general comes with the 200th forging, and not with the next", () => {
  const { player, told, ask } = enter();
  // The deed is topped up to 198, so the three forgings are the 199th, 200th and 201st.
  countDeed(player, "OpenBoxTemplate", 198 - timesDone(player, "OpenBoxTemplate"));
  const brought = [1, 2, 3].map(() => {
    ask("rpc_server_mbox_open", 1);
    // The place must be cleared, or the next opening would be refused.
    ask("rpc_server_mbox_sell", [1]);
    // Deleting tells whether the message came and clears it for the next forging.
    return told.delete("rpc_client_general_extra_gain");
  });
  expect(brought).toEqual([false, true, false]);
});
