/*
 * Checks how gains turn into attributes, and how a change of strength reaches the client. The
 * first test feeds `raise` by hand; the others enter as a player and look at the gains directly or
 * send requests through `ask` and read the answers from `told`. The last test compares a general's
 * properties before and after each source of strength.
 */
import { expect, test } from "vitest";
import { getInt64 } from "@/foundation/text/NumberText";
import type { AttributeRow } from "@/generals/rows";
import type { PlayerLineUp } from "@/home/lord/protocol";
import { type Gain, gainsAt, raise } from "./attributes";
import { FIGHT_TYPES } from "./force";
import "./main";
import { roster } from "./server/generals/generals";
import { career } from "./server/home/player";
import { table } from "./tables";
import { enter } from "./testing";

test("what is added to an attribute comes before its shares, and one bonus may mean several", () => {
  const gains: Gain[] = [
    ["ZG1001", 350],
    ["TJSX1002", 200],
    ["attack%", 650],
    ["BWSX3026", 100],
    // Works in a fight alone.
    ["ZR008", 500],
  ];
  const raised = raise({ attack: 1_000, hp: 8_000, hitRate: 50 }, gains);
  // The shares are summed first, 350 + 650 = 1,000 or 10%, and apply after the plain 200: (1,000 +
  // 200) × 1.1 = 1,320.
  expect(raised).toMatchObject({ attack: 1_320, hp: 8_000, hitRate: 150, antiZjRate: 100 });
  // Attack, hp and the six that BWSX3026 raises; a key left behind by ZR008 or "attack%" would
  // make it more.
  expect(Object.keys(raised)).toHaveLength(8);
});

test("whatever a veteran has gained raises an attribute, also what refining has brought", () => {
  const { player } = enter();
  // With 10,000 everywhere even a share of 1, a hundredth of a percent, changes the rounded value.
  const own = Object.fromEntries(
    Object.values(table<AttributeRow>("info_att_buff")).map(({ serverName }) => [serverName, 10_000]),
  );
  const gains = FIGHT_TYPES.flatMap((fightType) => gainsAt(player, fightType));
  // Each gain is tried alone, so that no other can hide that it does nothing.
  const idle = gains.filter((gain) => JSON.stringify(raise(own, [gain])) === JSON.stringify(own));
  expect(idle).toEqual([]);
  // 最终攻击5.75% of the second armoury.
  expect(gains).toContainEqual(["WJSX1029", 575]);
});

test("a rival's generals are as strong as their force says", () => {
  const { told, ask } = enter();
  ask("rpc_server_view_player", "20001", 0);
  const [, , { gis, pis }] = told.get("rpc_client_view_player") as [string, number, PlayerLineUp];
  const { attack, hp } = JSON.parse(pis[0].extra);
  expect((attack + hp / 20) / getInt64(gis[0].force)).toBeCloseTo(1, 2);
});

type Visit = ReturnType<typeof enter>;

/**
 * Takes the visit last, so that the table below can name requests before anybody has entered.
 */
const order =
  (request: string, ...args: unknown[]) =>
  ({ ask }: Visit) =>
    ask(`rpc_server_${request}`, ...args);

test.each<[what: string, raise: (visit: Visit) => void, account?: string]>([
  ["a bond", order("bond_upgrade", 101)],
  ["the atlas", order("card_active_attr", 1)],
  ["the first seal", order("execute", "set mission 30"), "newcomer"],
  ["another seal", order("jiangyin_use", 1)],
  ["a building", order("execute", "set building 1002 60")],
  ["tactics", order("execute", "raise tactics 1")],
  ["treasures", order("execute", "raise treasures 1")],
  ["horses", order("execute", "raise horses 1")],
  [
    "a promotion",
    ({ player, ask }) => {
      // This changes the state directly, so the news has to come with the heartbeat.
      player.get(career).lordRank++;
      ask("rpc_server_heartbeat");
    },
  ],
])(
  "what %s promises reaches the generals, and the client hears that it has to ask again",
  (_what, rise, account) => {
    const visit = enter(account);
    const { player, told, ask } = visit;
    const attributes = () => {
      ask("rpc_server_general_property", `g${player.get(roster).team[0]}`);
      return told.get("rpc_client_general_property")?.[2];
    };
    const before = attributes();
    // Forgets what was pushed earlier; only a message caused by `rise` may count.
    told.delete("rpc_client_game_force");
    rise(visit);
    // Read before `attributes` asks again, since that request could bring the message too.
    const isTold = told.has("rpc_client_game_force");
    expect(attributes()).not.toEqual(before);
    expect(isTold).toBe(true);
  },
);
