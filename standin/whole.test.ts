import { expect, test, vi } from "vitest";
import type { MissionRow } from "@/home/missions/missionRow";
import { templates } from "@/home/missions/templates";
import { rulesOf } from "@/startup/rpc/rulesOf";
import { randomNumbers } from "@/startup/rpc/testing";
import { fixedIdsOf, type Procedures, type Request, type Type, TypeCode } from "@/startup/rpc/vocabulary";
import { seat } from "./battle/Room";
import { answers, features, runAll, settle } from "./feature";
import { protocolFiles } from "./schema";
import { table } from "./tables";
import { enter } from "./testing";
import "./main";

/** Requests that are declared, but that no screen sends. */
const UNSENT = [
  "rpc_server_fight_alien_legion_reward",
  "rpc_server_general_change_fragment",
  "rpc_server_mission_set_data",
  "rpc_server_reserve",
  "rpc_server_sfight_user_auth",
  "rpc_server_sfight_user_skip_fight",
  "rpc_server_take_continuous_reward",
];

/** Orders that the server may refuse without a word; the client then tells the player. */
const REFUSED_IN_SILENCE = [
  "rpc_server_ads_skip",
  "rpc_server_friend_gift",
  "rpc_server_friend_invite_draw",
  "rpc_server_general_up_star",
  "rpc_server_legion_brawl_one_key_fight",
  "rpc_server_legion_help_send_help",
  "rpc_server_mission_active_reward",
  "rpc_server_pve_start_fight",
  "rpc_server_pvp_revenge",
  "rpc_server_pvp_search",
];

/** The requests among what a protocol file exports. */
const requestsOf = (exported: unknown) =>
  fixedIdsOf(exported)
    ? Object.entries(exported as Procedures).filter((one): one is [string, Request] => "args" in one[1])
    : [];

const requests = Object.values(protocolFiles).flatMap((file) => Object.values(file).flatMap(requestsOf));
const orders = requests.filter(([name, { answers }]) => answers && !UNSENT.includes(name));
const readers = requests.filter(([, { args, answers }]) => !answers && !args.length);

test.each(["new", "tester"])("no feature fails at its part for the player %s", (account) => {
  const { player } = enter(account);
  const warn = vi.spyOn(console, "warn");
  for (const part of ["nextWeek", "nextDay", "login", "settle"] as const) runAll(part, player);
  expect(warn.mock.calls).toEqual([]);
  warn.mockRestore();
});

test("every request of the client has an answer", () => {
  const procedures = rulesOf(protocolFiles).procedures.map(({ name }) => name);
  expect(procedures.filter((name) => name.startsWith("rpc_server_") && !answers.has(name)).sort()).toEqual(
    UNSENT,
  );
});

test("every order names answers that are declared", () => {
  const known = rulesOf(protocolFiles).procedures.map(({ name }) => name);
  const named = requests.flatMap(([, { answers }]) => answers ?? []);
  expect(named.filter((name) => !known.includes(name))).toEqual([]);
});

const below = randomNumbers();
const anyOf = <T>(things: T[]): T => things[below(things.length)];

/** All numbers and texts in what the server has told. */
const factsIn = (told: unknown): unknown[] =>
  told && typeof told === "object" ? Object.values(told).flatMap(factsIn) : [told];

/** A value of this type that is made of these facts. */
function valueFrom(facts: unknown[], type: Type): unknown {
  const { isList, record, code } = type;
  if (isList) return [valueFrom(facts, { ...type, isList: false })];
  if (record)
    return Object.fromEntries(
      Object.entries(record.fields).map(([name, field]) => [name, valueFrom(facts, field)]),
    );
  if (code === TypeCode.TEXT) return anyOf(["", ...facts.filter((fact) => typeof fact === "string")]);
  return anyOf([1, ...facts.filter((fact) => typeof fact === "number" && fact > 0)]);
}

// Somebody gives each order twenty times, with whatever he has been told before: three out of four are done in this way, the
// others refused.
test("whatever comes of an order, one of its answers is among it", () => {
  // A second that passes might bring news of its own.
  vi.useFakeTimers();
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const { player, told, ask } = enter();
  settle(player);
  const known = new Map(told);
  const silent = new Set(orders.map(([name]) => name).filter((name) => !REFUSED_IN_SILENCE.includes(name)));
  const unanswered = new Set<string>();
  for (let round = 0; round < 20; round++)
    for (const [name, { args, answers }] of [...readers, ...orders]) {
      // Who fights can begin no other fight.
      player.get(seat).room?.end();
      told.clear();
      const facts = factsIn(anyOf([...known.values()]));
      ask(name, ...args.map((type) => valueFrom(facts, type)));
      if (told.size) silent.delete(name);
      if (told.size && answers?.every((answer) => !told.has(answer)))
        unanswered.add(`${name}: ${[...told.keys()]}`);
      for (const [call, args] of told) known.set(call, args);
    }
  vi.useRealTimers();
  const warnings = warn.mock.calls.flat();
  warn.mockRestore();
  expect({ unanswered: [...unanswered], silent: [...silent], warnings }).toEqual({
    unanswered: [],
    silent: [],
    warnings: [],
  });
});

test("every mission is counted by a feature", () => {
  const counted = features.flatMap(({ deeds = [], standing = {} }) => [...deeds, ...Object.keys(standing)]);
  const missions = Object.entries(table<MissionRow>("info_mission"));
  const uncounted = missions.filter(([, { template = "" }]) => !counted.includes(template));
  expect(uncounted.map(([id, { template }]) => `${id} ${template}`)).toEqual([]);
  // The trial has no daily reward to take.
  expect(Object.keys(templates).filter((name) => !counted.includes(name))).toEqual([
    "TrialDailyRewardTemplate",
  ]);
});
