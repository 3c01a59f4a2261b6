/*
 * Tests bases, buildings and the defence war through the same requests that a client sends. enter
 * supplies a player, ask sends a request in his name, and told holds the arguments of the latest
 * message of each name. The imports of base and soldiers are there for their effect: loading them
 * registers their answers.
 */
import { expect, test } from "vitest";
import { countPlaced } from "@/military/placeCounts";
import type { DefenseEntry } from "@/military/protocol";
import { armyOf } from "../../battle/armies";
import { clock } from "../../clock";
import { features } from "../../feature";
import { enter } from "../../testing";
import { worldDay } from "../home/worldDay";
import "./base";
import "./soldiers";

/**
 * The bid has to lie below OuterBuildingMinBid, or the save would filter the tower out and the
 * layout would pass.
 */
const tower = (tmpId: number, col: number, row: number, bid = 900) => ({
  bid,
  tmpId,
  pos: [col, row],
  extraInfo: "",
});

// Recommendation and check reckon separately with the same allowance; saving the one through the
// other shows that they agree at several camp levels.
test.each([1, 11, 21, 41, 71])(
  "keeps what it recommends to a base camp of level %i, and fights with it",
  (grade) => {
    const { player, told, ask } = enter();
    features
      .find(({ commands }) => commands?.["set building"])
      ?.commands?.["set building"](player, "1001", `${grade}`);
    ask("rpc_server_fetch_cur_recommend_defense");
    const [entries] = told.get("rpc_client_fetch_cur_recommend_defense") as [DefenseEntry[]];
    ask("rpc_server_defense_save", entries);
    expect(told.get("rpc_client_defense_save")).toEqual([1]);
    expect(countPlaced(armyOf(player).base ?? [])).toEqual(countPlaced(entries));
  },
);

// Each case adds one fault to a layout that is sound. The saved base has four towers, so three
// more make the seventh.
test.each([
  ["a locked tower", [tower(1004, 0, 15)]],
  ["a tower on the base camp", [tower(1002, 10, 33)]],
  ["a tower outside the yard", [tower(1002, 21, 20)]],
  ["a second tower of a rare kind", [tower(1007, 0, 15)]],
  ["a seventh tower", [0, 2, 4].map((col) => tower(1002, col, 15, 900 + col))],
])("refuses a layout with %s", (_, more) => {
  const { told, ask } = enter();
  const [saved] = told.get("rpc_client_defense_info") as [DefenseEntry[]];
  ask("rpc_server_defense_save", [...saved, ...more]);
  // A refused save sends no base, so told still holds the one from login.
  expect({ result: told.get("rpc_client_defense_save"), saved: told.get("rpc_client_defense_info") }).toEqual(
    { result: [0], saved: [saved] },
  );
});

test("takes the price of a level, and gives a level's reward once", () => {
  const { player, told, ask } = enter();
  const stone = () => player.items.get(103003) ?? 0;
  const before = stone();
  ask("rpc_server_building_upgrade", 1000);
  // This building is locked: it costs nothing, and its answer of 0 replaces that of the first
  // upgrade in told.
  ask("rpc_server_building_upgrade", 1004);
  expect({ stone: before - stone(), upgrade: told.get("rpc_client_building_upgrade") }).toEqual({
    stone: 4,
    upgrade: [1004, 0],
  });
  // Building 1000 stands at 26 by now. Level 20 pays 10 stones once, its repetition finds it
  // claimed, and 30 is not reached.
  for (const level of [20, 20, 30]) ask("rpc_server_building_get_achievement_reward", 1000, level);
  expect(stone()).toBe(before - 4 + 10);
});

test("a new day begins at the foot of the ladder, with one sweep and no fight for yesterday", () => {
  const { told, ask } = enter();
  const yesterday = worldDay();
  ask("rpc_server_defence_war_info");
  clock.toNextDay();
  // The request names the day before, which the server must refuse after midnight.
  ask("rpc_server_defence_war_fight", yesterday);
  expect({
    fight: told.get("rpc_client_defence_war_fight"),
    props: told.get("rpc_client_defence_war_selected_props"),
  }).toEqual({ fight: [0], props: [[]] });
  // Of two sweeps on one day told keeps the second answer, a refusal; layer 11 below shows that
  // the first one counted.
  ask("rpc_server_defence_war_fast_fight", worldDay());
  ask("rpc_server_defence_war_fast_fight", worldDay());
  expect(told.get("rpc_client_defence_war_fast_fight")).toEqual([0]);
  expect(told.get("rpc_client_defence_war_info")).toMatchObject([{ curLayerId: 11, selectPropCnt: 1 }]);
});
