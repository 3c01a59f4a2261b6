/*
 * Checks that a newcomer is refused a general's head, and may wear it once a command has added
 * that general.
 */
import { expect, test } from "vitest";
import "../../main";
import { enter } from "../../testing";

const GUAN_YU = 202012;
const HIS_HEAD = "3";

test("a general's head is the player's to wear as soon as he has joined", () => {
  const { told, ask } = enter("newcomer");
  const wear = () => {
    ask("rpc_server_player_set_avatar", HIS_HEAD);
    return told.get("rpc_client_player_set_avatar")?.[0];
  };
  const before = wear();
  ask("rpc_server_execute", `add item ${GUAN_YU}`);
  // The list must have been sent again without being asked for, since the player never requests it
  // here.
  expect(told.get("rpc_client_player_avatar_list")?.[0]).toContain(HIS_HEAD);
  expect([before, wear()]).toEqual([0, 1]);
});
