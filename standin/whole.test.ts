import { expect, test } from "vitest";
import type { MissionRow } from "@/home/missions/missionRow";
import { templates } from "@/home/missions/templates";
import { rulesOf } from "@/startup/rpc/rulesOf";
import { fixedIdsOf, type Procedures, type Request } from "@/startup/rpc/vocabulary";
import { answers, features } from "./feature";
import { protocolFiles } from "./schema";
import { table } from "./tables";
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

/** The requests among what a protocol file exports. */
const requestsOf = (exported: unknown) =>
  fixedIdsOf(exported)
    ? Object.values(exported as Procedures).filter((one): one is Request => "args" in one)
    : [];

test("every request of the client has an answer", () => {
  const procedures = rulesOf(protocolFiles).procedures.map(({ name }) => name);
  expect(procedures.filter((name) => name.startsWith("rpc_server_") && !answers.has(name)).sort()).toEqual(
    UNSENT,
  );
});

test("every order names answers that the server gives", () => {
  const requests = Object.values(protocolFiles).flatMap((file) => Object.values(file).flatMap(requestsOf));
  const known = rulesOf(protocolFiles).procedures.map(({ name }) => name);
  expect(requests.flatMap(({ answers }) => answers ?? []).filter((name) => !known.includes(name))).toEqual(
    [],
  );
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
