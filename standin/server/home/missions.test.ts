/*
 * Plays through claiming missions, taking activity boxes and the turn of day and week, by sending
 * requests as a client would and looking at the latest answers. The bare imports matter for their
 * side effects: they register the features whose requests and deeds the tests use.
 */
import { expect, test } from "vitest";
import { clock } from "../../clock";
import { features } from "../../feature";
import { catchUpWithDay } from "../../newDay";
import { enter } from "../../testing";
import "./checkin";
import "../forge/drum";
import "./missions";

test("who does what the main mission asks for claims it and gets the next one", () => {
  const { player, told, ask } = enter("new");
  // Claimed before anything is done, the mission must come back in the second list, that of
  // failures.
  ask("rpc_server_mission_complete", ["xs1001"]);
  expect(told.get("rpc_client_mission_complete")).toEqual([[], ["xs1001"]]);

  ask("rpc_server_mbox_open", 1);
  const steel = player.items.get(103000)!;
  ask("rpc_server_mission_complete", ["xs1001"]);
  expect(told.get("rpc_client_mission_complete")).toEqual([["xs1001"], []]);
  expect(player.items.get(103000)).toBe(steel + 10);
  expect(told.get("rpc_client_mission_extern_list")).toEqual([
    1,
    [{ id: "xs1002", state: 2, progress: 0 }],
    2,
  ]);
  // A mission already claimed and an id without a row fail alike, without an error.
  ask("rpc_server_mission_complete", ["xs1001", "nothing"]);
  expect(told.get("rpc_client_mission_complete")).toEqual([[], ["xs1001", "nothing"]]);
});

test("a box of the activity bar is taken once, and the next day begins anew", () => {
  const { player, told, ask } = enter("new");
  const score = () => (told.get("rpc_client_mission_active_info")![0] as object[])[0];
  const daily = ["dl1001", "dl1002", "dl1011"];
  for (let i = 0; i < 20; i++) {
    ask("rpc_server_mbox_open", 1);
    ask("rpc_server_mbox_sell", [1]);
  }
  // Asked for too early, with the score still 0, the box must be refused and leave no mark in
  // took, as the empty list below shows.
  ask("rpc_server_mission_active_reward", 2, 30);
  ask("rpc_server_mission_complete", daily);
  expect(score()).toEqual({ type: 2, grade: 1, value: 30, took: [] });
  const steel = player.items.get(103000)!;
  // The second request finds 30 in took and brings nothing, so steel grows by 5 and not by 10.
  for (let i = 0; i < 2; i++) ask("rpc_server_mission_active_reward", 2, 30);
  expect({ score: score(), steel: player.items.get(103000) }).toEqual({
    score: { type: 2, grade: 1, value: 30, took: [30] },
    steel: steel + 5,
  });

  clock.toNextDay();
  // Moving the clock does not restart missions by itself here, so each feature's nextDay is called
  // by hand.
  for (const feature of features) feature.nextDay?.(player);
  expect(score()).toEqual({ type: 2, grade: player.grade, value: 0, took: [] });
  // The weapons of yesterday do not count.
  ask("rpc_server_mission_complete", daily);
  expect(told.get("rpc_client_mission_complete")).toEqual([["dl1001"], ["dl1002", "dl1011"]]);
});

test("who was away on Monday finds the missions of the new week", () => {
  const { player, told } = enter();
  const week = () => (told.get("rpc_client_mission_active_info")![0] as { value: number }[])[1].value;
  const before = week();
  // Seven steps pass one Monday whatever weekday the clock starts on.
  for (let day = 0; day < 7; day++) clock.toNextDay();
  catchUpWithDay(player);
  // A player who is not new starts with a weekly score of 60, so the 0 can only come from the
  // restart.
  expect([before, week()]).toEqual([60, 0]);
});
