/*
 * Plays the missions through the same registered answers that a client would call, with a fake
 * peer that records what is sent back. The imports without names matter: loading those modules
 * registers the features and answers under test.
 */
import { expect, test } from "vitest";
import { answers, features } from "../feature";
import type { Peer } from "../Peer";
import { Player } from "../Player";
import "./checkin";
import "./forge";
import "./missions";

/** A player who has just begun, and all that his client was told, by the procedure's name. */
function begin() {
  // Only the latest message of each name is kept, so an expectation must follow its request before
  // another of that name.
  const told = new Map<string, unknown[]>();
  const player = new Player(1, "new", 1);
  const send = (name: string, ...args: unknown[]) => told.set(name, args);
  player.peer = { player, send } as unknown as Peer;
  // A name without a registered answer is silently ignored.
  const ask = (name: string, ...args: unknown[]) => answers.get(name)?.(player.peer!, ...args);
  for (const feature of features) feature.login?.(player);
  return { player, told, ask };
}

test("who does what the main mission asks for claims it and gets the next one", () => {
  const { player, told, ask } = begin();
  // Nothing has been done yet, so the claim is refused: the reply lists the claimed missions
  // first, then the refused ones.
  ask("rpc_server_mission_complete", ["xs1001"]);
  expect(told.get("rpc_client_mission_complete")).toEqual([[], ["xs1001"]]);

  ask("rpc_server_mbox_open", 1);
  // Read after the box is opened, so the difference is the mission's reward alone.
  const steel = player.items.get(103000)!;
  ask("rpc_server_mission_complete", ["xs1001"]);
  expect(told.get("rpc_client_mission_complete")).toEqual([["xs1001"], []]);
  expect(player.items.get(103000)).toBe(steel + 10);
  expect(told.get("rpc_client_mission_extern_list")).toEqual([
    1,
    [{ id: "xs1002", state: 2, progress: 0 }],
    2,
  ]);
  ask("rpc_server_mission_complete", ["xs1001", "nothing"]);
  expect(told.get("rpc_client_mission_complete")).toEqual([[], ["xs1001", "nothing"]]);
});

test("a box of the activity bar is taken once, and the next day begins anew", () => {
  const { player, told, ask } = begin();
  const score = () => (told.get("rpc_client_mission_active_info")![0] as object[])[0];
  const daily = ["dl1001", "dl1002", "dl1011"];
  ask("rpc_server_mbox_open", 20);
  ask("rpc_server_mbox_sell", [...Array(21).keys()]);
  // Asked before the score is there; the empty `took` below shows that it was refused.
  ask("rpc_server_mission_active_reward", 2, 30);
  ask("rpc_server_mission_complete", daily);
  expect(score()).toEqual({ type: 2, grade: 1, value: 30, took: [] });
  const steel = player.items.get(103000)!;
  // Two requests, yet steel grows by 5 only once.
  for (let i = 0; i < 2; i++) ask("rpc_server_mission_active_reward", 2, 30);
  expect([score(), player.items.get(103000)]).toEqual([
    { type: 2, grade: 1, value: 30, took: [30] },
    steel + 5,
  ]);

  for (const feature of features) feature.nextDay?.(player);
  expect(score()).toEqual({ type: 2, grade: player.grade, value: 0, took: [] });
  // The weapons of yesterday do not count.
  ask("rpc_server_mission_complete", daily);
  expect(told.get("rpc_client_mission_complete")).toEqual([["dl1001"], ["dl1002", "dl1011"]]);
});
