/*
 * Checks the rules of the timed activities by asking the server as a client would and reading what
 * it tells back. The bare imports matter for their side effect: loading a module adds its feature
 * to the server. Each test enters with its own player, either a beginner ("new") or one who
 * already owns tickets. What told gives for a name is the latest message, so a test reads it
 * before the next request replaces it.
 */
import { expect, test, vi } from "vitest";
import type { Mail } from "@/home/mail/protocol";
import { countDeed } from "../../deeds";
import { settle } from "../../feature";
import { enter } from "../../testing";
import { give } from "../home/items";
import "../startup/wizard";
import "./guyHunt";
import "./millionForge";
import "./prayer";
import "./token";
import "./treaHunt";
import "./warSimulate";

test("25 picks open all 49 cells and all 12 of the score, and only then the next round", () => {
  const { player, told, ask } = enter();
  const before = player.items.get(112002)!;
  ask("rpc_server_guy_hunting_iterate");
  // Refused while the board is not yet full; the same request succeeds after the hunts and the
  // claim of the score rewards.
  expect(told.get("rpc_client_guy_hunting_iterate")).toEqual([0]);
  for (let i = 0; i < 4; i++) ask("rpc_server_guy_hunting_hunt", 1);
  ask("rpc_server_guy_hunting_draw");
  ask("rpc_server_guy_hunting_iterate");
  expect(before - player.items.get(112002)!).toBe(25);
  expect(told.get("rpc_client_guy_hunting_draw")).toEqual([1, [2, 5, 8, 12]]);
  expect(told.get("rpc_client_guy_hunting_info")).toEqual([[], [], 2, 0]);
});

test("a vault opens with an exchange in the one before; the rank reward comes after the stop, once", () => {
  const { told, ask } = enter();
  const result = (request: string, argument: number) => {
    ask(`rpc_server_${request}`, argument);
    return told.get(`rpc_client_${request}`)?.[0];
  };
  // The order counts: 13 is refused at first, 10 succeeds and opens the way, and then 13 succeeds
  // too.
  expect([13, 10, 13].map((id) => result("weekly_act_exchange", id))).toEqual([0, 1, 1]);
  expect(result("weekly_act_rank_draw", 7)).toBe(0);
  ask("rpc_server_execute", "stop activity treasure");
  ask("rpc_server_trea_hunting_hunt", 0);
  expect(told.get("rpc_client_trea_hunting_hunt")).toEqual([0, 0]);
  // The same request was refused while the activity ran. Now the first one pays and the second
  // gets nothing.
  expect([7, 7].map((type) => result("weekly_act_rank_draw", type))).toEqual([1, 0]);
});

test("the war simulation ends with its sixth round", () => {
  const { player, told, ask } = enter("new");
  give(player, 112006, 300);
  for (let i = 0; i < 30; i++) {
    ask("rpc_server_war_simulate_simul", 1);
    ask("rpc_server_war_simulate_iterate");
  }
  // Of the 300 tickets 240 are spent, 40 in each of six rounds. The remaining turns of the loop
  // must neither cost anything nor begin a seventh round.
  expect({ info: told.get("rpc_client_war_simulate_info"), tickets: player.items.get(112006) }).toEqual({
    info: [0, 40, 6, 0],
    tickets: 60,
  });
});

test("a charm doubles a hundred forgings", () => {
  const { player, told, ask } = enter();
  ask("rpc_server_execute", "start activity forge");
  ask("rpc_server_million_forge_use");
  countDeed(player, "OpenBoxTemplate", 130);
  // The deeds are counted outside of any request, so settling is done by hand before the info is
  // read.
  settle(player);
  // The first 100 of the 130 forgings count twice and the other 30 once: 200 + 30 = 230.
  expect(told.get("rpc_client_million_forge_info")).toMatchObject([{ score: 230, doubleLeft: 0 }]);
});

test("a prayer for an earlier draw costs nothing", () => {
  const { player, told, ask } = enter();
  ask("rpc_server_draw_act_draw", 10, 99);
  expect({ drawn: told.get("rpc_client_draw_act_draw"), tickets: player.items.get(112013) }).toEqual({
    drawn: [0, []],
    tickets: 24,
  });
});

test("the limited rewards of a prayer run out, and its missions bring the ticket of the draw that runs", () => {
  const { player, told, ask } = enter("new");
  ask("rpc_server_execute", "start activity prayer 1003");
  give(player, 112015, 2000);
  // 200 requests for ten draws each use up exactly the 2,000 tickets given above, which makes the
  // single ticket at the end the missions' own.
  const cells = Array.from({ length: 200 }, () => {
    ask("rpc_server_draw_act_draw", 10, 2);
    return told.get("rpc_client_draw_act_draw")?.[1] as number[];
  }).flat();
  expect([0, 1].map((limited) => cells.filter((cell) => cell === limited).length)).toEqual([1, 3]);
  // The 60th draw brings one of the three limited rewards with the number 1.
  expect(cells[59]).toBe(1);
  countDeed(player, "ZhanfaDrawTemplate", 5);
  countDeed(player, "RecruitCntTemplate", 5);
  ask("rpc_server_mission_complete", ["cq1001", "cq3001"]);
  expect([112013, 112015].map((ticket) => player.items.get(ticket) ?? 0)).toEqual([0, 1]);
});

test("a pack is not sold beyond its limit", () => {
  const { player, ask } = enter("new");
  for (let i = 0; i < 2; i++) ask("rpc_server_pay_internal_buy", "msxf_1");
  expect(player.items.get(112002)).toBe(2);
});

test("an end takes the prayer's tickets, and mails what was not claimed of the token and a weekly activity once", () => {
  const { player, told, ask } = enter();
  const letters = () => (told.get("rpc_client_mail_list")?.[0] ?? []) as Mail[];
  // With the two that he has bought before, the gift is worth a jackpot.
  for (const product of ["three_kingdoms_token", "tkt_gift_1"]) ask("rpc_server_pay_internal_buy", product);
  const before = letters().length;
  // Token and treasure are ended twice, yet the five commands may bring only three letters. The
  // comparison below also checks the length of the list, so a repeated letter would fail it.
  for (const name of ["token", "token", "prayer", "treasure", "treasure"])
    ask("rpc_server_execute", `end activity ${name}`);
  // The entries themselves must be gone, not merely stand at zero.
  expect([112013, 112004, 112005].map((id) => player.items.has(id))).toEqual([false, false, false]);
  expect(letters().slice(before)).toMatchObject([
    {
      items: expect.arrayContaining([
        { id: 101000, amount: 500 + 2 * 1000 + 3 * 500 },
        { id: 103000, amount: 800 },
      ]),
    },
    { items: [{ id: 103000, amount: (24 + 12) * 30 }] },
    { items: { length: 3 } },
  ]);
});

test("a token that has ended still owes what its pass brings when that is paid late, and nothing to a beginner", () => {
  const [veteran, beginner] = [enter(), enter("new")];
  const lettersOf = ({ told }: typeof veteran) => told.get("rpc_client_mail_list")?.[0] as Mail[];
  veteran.ask("rpc_server_pay_create_order", "three_kingdoms_token");
  const { orderId } = JSON.parse(String(veteran.told.get("rpc_client_pay_create_order")?.[0]));
  const before = lettersOf(beginner).length;
  for (const { ask } of [veteran, beginner]) ask("rpc_server_execute", "end activity token");
  // The order was made while the token ran, but is paid only after its end. The letter then holds
  // 3,500 yuanbao for the pass.
  veteran.ask("rpc_server_pay_confirm", JSON.stringify({ orderId, status: 1 }));
  expect(lettersOf(veteran).at(-1)?.items).toContainEqual({ id: 101000, amount: 2 * 1000 + 3 * 500 });
  expect(lettersOf(beginner)).toHaveLength(before);
});

test("the console says when it knows no such activity, and which there are", () => {
  // Swallows just the one error that the unknown name causes; a further one would still be
  // printed.
  vi.spyOn(console, "error").mockReturnValueOnce();
  const { told, ask } = enter();
  ask("rpc_server_execute", "end activity guys");
  expect(told.get("rpc_client_execute_result")?.[1]).toMatch(/the activities are guy, /);
});
