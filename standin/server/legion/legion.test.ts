/*
 * Plays legions from the client's side: players enter and send requests, and the tests read back
 * the messages they were told. The first test founds a legion with two players of its own. The
 * others share leader, who begins at the head of an old legion, and build on one another: activity
 * grows, the brawl moves on to its settlement, leadership changes hands and midnight ends the day.
 * The imports without names are there to register the features that answer.
 */
import { describe, expect, test, vi } from "vitest";
import { Legion_Op, ONLINE } from "@/legion/LegionConst";
import { DAY } from "../../calendar";
import { clock } from "../../clock";
import { features } from "../../feature";
import { enter } from "../../testing";
import { give } from "../home/items";
import { placeOf } from "./legions";
import "./brawl";
import "./directory";
import "./membership";
import "./operations";

// A Wednesday, before the server reads its clock.
vi.hoisted(() => vi.stubEnv("STANDIN_TIME", "2026-03-04T12:00"));

const YUANBAO = 101000;
/**
 * A command is looked up by name among the registered features; an unknown name runs nothing.
 */
const run = (who: ReturnType<typeof enter>, command: string, ...words: string[]) =>
  features.find(({ commands }) => commands?.[command])?.commands?.[command](who.player, ...words);
const answerOf = ({ told }: ReturnType<typeof enter>, call: string) => told.get(`rpc_client_legion_${call}`);

const leader = enter("leader", 1);

test("one founds a legion, another applies and is accepted, and both see it", () => {
  const [founder, guest] = [enter("mid1", 2), enter("mid2", 3)];
  const money = founder.player.items.get(YUANBAO)!;
  // The second request comes from somebody who already has a legion, so the 500 is taken once.
  for (let i = 0; i < 2; i++) founder.ask("rpc_server_legion_create", "新军", "img_juntuanqz9", "");
  expect(founder.player.items.get(YUANBAO)).toBe(money - 500);

  guest.ask("rpc_server_legion_request_join", ["founded1"]);
  expect(answerOf(founder, "operate_notice")).toEqual(["founded1", Legion_Op.Apply, 0]);
  founder.ask("rpc_server_legion_operate", Legion_Op.Agree, 3, 0);
  expect(answerOf(guest, "my_status")).toMatchObject([{ legionId: "founded1", pos: 3 }]);
  founder.ask("rpc_server_legion_member", "founded1");
  expect(answerOf(founder, "member")).toMatchObject(["founded1", [{ uid: 2 }, { uid: 3 }]]);

  // The guest is an ordinary member at position 3, so kicking out the founder is refused.
  guest.ask("rpc_server_legion_operate", Legion_Op.KickOut, 2, 0);
  expect(answerOf(guest, "operate")?.[0]).toBe(0);
  // When the founder leaves, the one member left moves up to position 1, the leader's.
  founder.ask("rpc_server_legion_operate", Legion_Op.Leave, 0, 0);
  expect(answerOf(guest, "my_status")).toMatchObject([{ pos: 1 }]);
});

// In this order: each goes on with what the ones before have left of the legion's day, until midnight ends it.
describe("a day in a legion", { shuffle: false }, () => {
  test.each([
    ["operate", Legion_Op.Sign],
    ["active_draw_reward", 10],
    ["active_buy_gift", 660],
    ["boss_cheer", 1],
    ["boss_reward", 0],
  ])("%s succeeds once, and then changes nothing", (call, argument) => {
    // The zeros fill up requests that take more arguments, such as operate; handlers with fewer
    // parameters ignore them.
    leader.ask(`rpc_server_legion_${call}`, argument, 0, 0);
    expect(answerOf(leader, call)?.[0]).toBe(1);
    // The player's items are a live map, so they are copied; without the copy the map would be
    // compared with itself.
    const held = new Map(leader.player.items);
    leader.ask(`rpc_server_legion_${call}`, argument, 0, 0);
    expect({ result: answerOf(leader, call)?.[0], items: leader.player.items }).toEqual({
      result: 0,
      items: held,
    });
  });

  test("a member's activity is the legion's, and the hundredth point is a red packet", () => {
    // The legion began the day with 65 activity and two packets; 40 more make 105, and passing 100
    // adds the third packet.
    give(leader.player, 108008, 40);
    leader.ask("rpc_server_legion_my_status");
    expect(answerOf(leader, "active_info")?.[1]).toBe(105);
    expect(answerOf(leader, "redpack_list")?.[1]).toHaveLength(3);
  });

  test("a legion that signs up is paired, and its members are paid once for a turn that is over", () => {
    run(leader, "legion battle", "sign");
    expect(answerOf(leader, "battle_legion_status")).toEqual([
      { isSigned: 0, isCanBattle: 0, rewardStatus: [0, 0] },
    ]);
    leader.ask("rpc_server_legion_battle_sign");
    run(leader, "legion battle", "fight");
    expect(answerOf(leader, "battle_legion_status")).toEqual([
      { isSigned: 1, isCanBattle: 1, rewardStatus: [0, 0] },
    ]);
    run(leader, "legion battle", "group2");
    // Turn 1 is paid once; asking again is refused, and so is turn 2.
    const results = [1, 1, 2].map((turn) => {
      leader.ask("rpc_server_legion_battle_get_reward", turn);
      return answerOf(leader, "battle_get_reward")?.[1];
    });
    expect(results).toEqual([1, 0, 0]);
  });

  test("an attack in the brawl takes a match, and the rewards wait for the settlement", () => {
    const own = () => answerOf(leader, "brawl_user_info")?.[1];
    // The first request begins an attack, and the second is refused while it is under way, at no
    // cost. A veteran's restedAt starts one hour ahead and moves to three: 10800 / 7200 rounds up
    // to 2 matches missing, which leaves 1.
    for (let i = 0; i < 2; i++) leader.ask("rpc_server_legion_brawl_match_enemy");
    expect({ match: answerOf(leader, "brawl_match_enemy"), own: own() }).toMatchObject({
      match: [0],
      own: { tili: 1, legionReward: 0 },
    });
    // This needs a fightCnt of at least skipBattle, which is where a veteran begins the first
    // turn.
    leader.ask("rpc_server_legion_brawl_one_key_fight");
    expect(own()).toMatchObject({ enemyLid: "" });
    // A reward becomes ready in the settlement phase alone. The command also sends the user info
    // again, so own() reads the new state.
    run(leader, "legion brawl", "settle");
    expect(own()).toMatchObject({ legionReward: 1 });
    leader.ask("rpc_server_legion_brawl_get_reward", 2);
    expect(own()).toMatchObject({ legionReward: 2 });
  });

  test("under a leader of this world the legion signs up by itself, and is seized only once he stays away", () => {
    const { legion } = placeOf(leader.player)!;
    // The heir has to be in the game, so that the first attempt to seize the legion is refused.
    const heir = legion.members.find(({ player, offlineTime }) => !player && offlineTime === ONLINE)!;
    leader.ask("rpc_server_legion_operate", Legion_Op.Transfer, heir.uid, 0);
    run(leader, "legion battle", "sign");
    expect(answerOf(leader, "battle_legion_status")).toMatchObject([{ isSigned: 1 }]);

    leader.ask("rpc_server_legion_operate", Legion_Op.Seize, heir.uid, 0);
    expect(leader.told.get("rpc_client_tell_me")?.[1]).toContain("3天");
    expect(answerOf(leader, "my_status")).toMatchObject([{ pos: 3 }]);
    // An absence of exactly three days is enough for the second attempt.
    heir.offlineTime = clock.now() - 3 * DAY;
    leader.ask("rpc_server_legion_operate", Legion_Op.Seize, heir.uid, 0);
    expect(answerOf(leader, "my_status")).toMatchObject([{ pos: 1 }]);
  });

  test("midnight raises the price of the day's gift, and nobody pays more than he has agreed to", () => {
    // The new day sets the legion's activity back to 0 and forgets the gift bought before, so the
    // gift is on sale again, but not at the reduced price.
    clock.toNextDay();
    // The money comes first, so the refusal at 660 is due to the agreed price and not to an empty
    // purse.
    give(leader.player, YUANBAO, 6600);
    const results = [660, 6600].map((price) => {
      leader.ask("rpc_server_legion_active_buy_gift", price);
      return answerOf(leader, "active_buy_gift")?.[0];
    });
    expect(results).toEqual([0, 1]);
  });
});
