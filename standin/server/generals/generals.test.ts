/*
 * Checks recruiting, stars, cards and bonds from the player's side: enter makes an account, ask
 * sends a request, and told holds the arguments of the answers by message name. The imports
 * without names matter, since loading those modules registers their features.
 */
import { expect, test } from "vitest";
import type { GeneralRecord } from "@/generals/protocol";
import { forceOf } from "../../force";
import { enter } from "../../testing";
import "./atlas";
import "./bonds";
import "./recruit";
import { gain } from "../home/items";
import { generalRows } from "./generals";

const TOKEN = 103010;
const UNIVERSAL = 103011;

test("ten draws cost ten tokens and bring ten things; without tokens only the free one goes", () => {
  const { player, told, ask } = enter("newcomer");
  // The outcome is the second argument of the answer, 1 for success and 0 for refusal.
  const result = (count: number) => {
    ask("rpc_server_recruit", 1, count);
    return told.get("rpc_client_recruit")?.[1];
  };
  expect(result(10)).toBe(1);
  expect(told.get("rpc_client_item_tips")?.[1]).toHaveLength(10);
  // An item used up is gone from the map, not kept with a count of 0.
  expect(player.items.get(TOKEN)).toBeUndefined();
  // Run in this order without tokens: ten are refused, one goes free, and the next single draw is
  // refused.
  expect([10, 1, 1].map(result)).toEqual([0, 1, 0]);
});

test("a star takes universal fragments for what is missing, and raises the force", () => {
  const { player, told, ask } = enter();
  // Both are read before the request, as the later comparisons need the old values.
  const [force, held] = [forceOf(player), player.items.get(UNIVERSAL)!];
  ask("rpc_server_general_up_star", "g204008");
  expect(told.get("rpc_client_general_up_star")).toMatchObject([1, { star: 9 }, { star: 10 }]);
  expect(player.items.get(UNIVERSAL)).toBeLessThan(held);
  expect(forceOf(player)).toBeGreaterThan(force);
  ask("rpc_server_general_up_star", "g201001");
  expect(told.get("rpc_client_general_up_star")?.[0]).toBe(0);
});

test.each(["veteran", "newcomer"])(
  "a %s fights on with others when a designer takes generals away",
  (account) => {
    const gone = [201001, 201012, 202006];
    const rows = gone.map((id) => generalRows[id]);
    // The rows must be gone before enter, which builds the generals. They are put back straight
    // after it, since the table is shared and the checks below read fightType from it.
    for (const id of gone) delete generalRows[id];
    const { told } = enter(account);
    gone.forEach((id, i) => {
      generalRows[id] = rows[i];
    });
    const [team] = told.get("rpc_client_general_formation_info") as [GeneralRecord[]];
    const [own] = told.get("rpc_client_general_list") as [GeneralRecord[]];
    expect(team.map(({ gTmpId }) => generalRows[gTmpId].fightType)).toEqual([1, 2, 3, 4]);
    expect(own.map(({ gTmpId }) => gTmpId)).toEqual(expect.arrayContaining(team.map(({ gTmpId }) => gTmpId)));
    expect(own.some(({ gTmpId }) => gone.includes(gTmpId))).toBe(false);
  },
);

test("a general out of a chest joins once, and is fragments from then on", () => {
  const { player, told } = enter("newcomer");
  // Of the two, the first joins and the second becomes 20 fragments; neither stays among the
  // items.
  gain(player, "item.use", { 201008: 2 });
  expect(told.get("rpc_client_general_add")).toMatchObject([[{ gTmpId: 201008 }]]);
  expect({ general: player.items.get(201008), fragments: player.items.get(211008) }).toEqual({
    general: undefined,
    fragments: 20,
  });
});

test.each([
  ["card_general_update", 204009, (told: unknown[]) => told[0]],
  ["card_active_attr", 1, (told: unknown[]) => told[1]],
  ["bond_upgrade", 101, (told: unknown[]) => told[1]],
])("%s is granted while it is earned, and then refused", (name, what, resultOf) => {
  const { told, ask } = enter();
  // The middle result is left unchecked, because a bond, for one, may be able to rise twice before
  // it is refused.
  const results = [1, 2, 3].map(() => {
    ask(`rpc_server_${name}`, what);
    return resultOf(told.get(`rpc_client_${name}`)!);
  });
  expect([results[0], results[2]]).toEqual([1, 0]);
});
