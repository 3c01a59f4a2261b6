/*
 * Plays through the adventure features as a client would: a test enters a player, asks server
 * calls, and reads the latest answer in `told` or the items the player holds. Time passes when a
 * test moves the shared clock, and the tests that need a day change also call `catchUpWithDay`.
 * The clock is not put back between tests, so expectations rest on time passed since a test began,
 * not on a fixed hour.
 */
import { expect, test } from "vitest";
import { getInt64 } from "@/foundation/text/NumberText";
import type { Mail } from "@/home/mail/protocol";
import type { YzActInfo } from "@/pve/crusade/protocol";
import type { ManeuverOpponent } from "@/pve/maneuver/protocol";
import type { MineInfo, RobList } from "@/pve/mine/protocol";
import { clock } from "../../clock";
import { forceOf } from "../../force";
import "../../main";
import { catchUpWithDay } from "../../newDay";
import { enter, fightOut } from "../../testing";

// No midnight ends the mine's work while a test waits for it.
clock.toNextDay();

// This player has cleared stages, so the road starts with four hours gathered. Each hour brings 60
// payments of 60 by the minute and one of 1200 by the hour. The second request comes too soon for
// a full minute and adds nothing.
test("the idle income and a chapter's reward are given once", () => {
  const { player, told, ask } = enter();
  const coins = () => player.items.get(101001) ?? 0;
  const before = coins();
  ask("rpc_server_pve_take_hook_reward");
  ask("rpc_server_pve_take_hook_reward");
  expect(coins() - before).toBe(4 * (60 * 60 + 1200));
  // Stage 80 still waits at the start, so it pays once and is then among the taken ones; 110 pays
  // nothing.
  const results = [80, 80, 110].map((stageId) => {
    ask("rpc_server_pve_take_level_extra_reward", stageId);
    return told.get("rpc_client_pve_take_level_extra_reward")?.[1];
  });
  expect(results).toEqual([1, 0, 0]);
});

test("a beginner's one miner works at one point at a time, at home or abroad, and brings it in", () => {
  const { player, told, ask } = enter("newminer");
  const send = (areaId: string, index: number) => {
    ask("rpc_server_mine_dispatch", areaId, 1, index, 1);
    return told.get("rpc_client_mine_dispatch")?.[1];
  };
  const home = () => told.get("rpc_client_mine_info")?.[0] as MineInfo;
  // The second request fails because the only miner is still at point 0.
  expect([send("1_1", 0), send("1_1", 1)]).toEqual([1, 0]);
  clock.ahead += 50;
  ask("rpc_server_mine_info");
  expect({ gained: player.items.get(103012), disInfos: home().disInfos, energy: home().energy }).toEqual({
    gained: 1,
    disInfos: [],
    energy: 995,
  });

  // In a stranger's area the owner works at a point of 6005 and another point is used up. Skipping
  // both finds one where the miner works unopposed.
  ask("rpc_server_mine_match_info");
  const [{ oneId, mineTmp }] = (told.get("rpc_client_mine_match_info")![0] as RobList).infos;
  expect(
    send(
      oneId,
      mineTmp.findIndex((point) => !point.isEnd && point.mineTmp !== 6005),
    ),
  ).toBe(1);
  // Landing exactly on `endTime` is enough, since a point is due as soon as its end is no longer
  // ahead. The log puts new lines first, so the raid (3) stands before the work at home (1).
  clock.ahead += home().disInfos[0].endTime - clock.now();
  ask("rpc_server_mine_info");
  ask("rpc_server_mine_log", 0);
  expect(told.get("rpc_client_mine_log")).toMatchObject([{ infos: [{ strTmp: 3 }, { strTmp: 1 }] }]);
});

test("travels end with the stamina, which comes back with time and with a pill from the bag", () => {
  const { told, ask } = enter();
  const stamina = () => told.get("rpc_client_adventure_info")?.[1];
  ask("rpc_server_adventure", 1);
  ask("rpc_server_adventure", 1);
  expect({ stamina: stamina(), adventure: told.get("rpc_client_adventure")?.[3] }).toEqual({
    stamina: 4,
    adventure: 0,
  });
  // Half an hour and one pill together lift the stamina from 4 to 19; only their sum is checked.
  clock.ahead += 1800;
  ask("rpc_server_item_use", 103017, 1, "");
  expect(stamina()).toBe(19);
});

test("a beginner's first rivals match the force that he has by then", () => {
  const { player, told, ask } = enter("newduellist");
  // The grade changes after entering, so rivals made from the force at entry would miss the ratio.
  player.grade = 10;
  ask("rpc_server_maneuver_fight_list");
  const [rival] = told.get("rpc_client_maneuver_fight_list")![0] as ManeuverOpponent[];
  expect(getInt64(rival.force) / forceOf(player)).toBeCloseTo(0.7);
});

test("each day fills the war letters up, as far as the cards allow", () => {
  const { player, ask } = enter("duellist");
  const letters = () => player.items.get(103015);
  // No letter is spent between the days, so these are the limits themselves. Adding a full ration
  // each day would give 3, 9, 18 instead.
  const counts = [letters()];
  for (const card of ["yueka", "zhongshenka"]) {
    ask("rpc_server_pay_internal_buy", `com.vemo.quib.${card}`);
    clock.toNextDay();
    catchUpWithDay(player);
    counts.push(letters());
  }
  expect(counts).toEqual([3, 6, 9]);
});

test("each contest pays for the player's place when it is over, and only once", () => {
  const { player, told, ask } = enter("contestant");
  // Letters present at entry are counted, so that only those that arrive later are looked at
  // below.
  const known = (told.get("rpc_client_mail_list") as [Mail[]])[0].length;
  ask("rpc_server_alien_invade_fight");
  fightOut(player);
  for (const enemy of [1, 2, 4, 5]) {
    ask("rpc_server_fight_alien_fight", enemy);
    fightOut(player);
  }
  // Midnights are caught up one by one. A race of three days ends on the third and the sixth of
  // them, hence two letters for it against seven for the daily contest.
  for (let day = 0; day < 7; day++) {
    clock.toNextDay();
    catchUpWithDay(player);
  }
  const paid = (told.get("rpc_client_mail_list") as [Mail[]])[0].slice(known);
  const paidFor = (contest: string) => paid.filter(({ message }) => message.title === `${contest}奖励`);
  const contests = ["演武每日", "演武每周", "蛮族入侵", "讨伐异族个人排名", "讨伐异族军团排名", "冒险冲榜"];
  expect(contests.map((one) => paidFor(one).length)).toEqual([7, 1, 1, 1, 1, 2]);
  // A veteran is seventh in the duels, and eighth on the road.
  expect([paidFor("演武每日")[0].items, paidFor("冒险冲榜")[0].items]).toEqual([
    [
      { id: 104000, amount: 10 },
      { id: 101000, amount: 500 },
    ],
    [
      { id: 101000, amount: 1000 },
      { id: 103010, amount: 5 },
    ],
  ]);
});

test("a crusade that is over says truly when the next one begins", () => {
  const { player, told, ask } = enter("crusader");
  const start = () => (told.get("rpc_client_fight_alien_info") as [YzActInfo])[0].actStartTime;
  ask("rpc_server_execute", "end crusade -1");
  // Read before midnight, because `start` looks at the latest message and would later give the new
  // one.
  const promised = start();
  clock.toNextDay();
  catchUpWithDay(player);
  expect(start()).toBe(promised);
});
