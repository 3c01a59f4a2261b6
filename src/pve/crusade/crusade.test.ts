/*
 * Drives the crusade through the client calls that the server would make, and checks events, red
 * dot, requests and the open room view. Before each test the campaign is opened afresh and a
 * window that is already over is announced, so a test starts outside a crusade. Time moves only
 * through wait, and the tests announce windows relative to time.now. Outgoing requests that matter
 * are replaced by spies, whose recorded calls are then compared.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { hear, open, pass, press, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { openCampaign, time } from "@/pve/common/testing";
import { bracketOf, bracketsOf } from "@/pvp/cells/brackets";
import { GameConst } from "@/startup/config/GameConst";
import { FightAlienPto } from "./FightAlienPto";
import type { YzMonsterInfo } from "./protocol";
import type { CrusadeRewardRow } from "./rows";

let tips: string[];

/**
 * Announces a window of 1800 seconds, half an hour, from the given start. With nextFightTime left
 * at 0 no cooldown is pending.
 */
const announce = (start: number, nextFightTime = 0) =>
  FightAlienPto.rpc_client_fight_alien_info({
    actStartTime: start,
    actEndTime: start + 1800,
    nextFightTime,
    legionRank: 0,
    playerRank: 10,
  });

/**
 * An unhurt, living enemy whom nobody fights; the second argument overrides single fields.
 */
const enemy = (idx: number, more: Partial<YzMonsterInfo> = {}) => ({
  idx,
  hpPercent: 10000,
  isDead: 0,
  isFight: 0,
  recoverTime: 0,
  ...more,
});

/**
 * The clock moves before pass runs, so whatever pass sets off already sees the new time.
 */
function wait(seconds: number) {
  time.now += seconds;
  pass(1);
}

beforeEach(async () => {
  tips = await openCampaign();
  GameConst.LEGION_ID = "legion";
  // The last one is long over.
  announce(0);
});

test("every evening's crusade is announced, and its end too", () => {
  const [opened, ended] = [hear(EventConfig.YZ_OPEN), hear(EventConfig.YZ_END)];
  for (const evening of [1, 2]) {
    announce(time.now + 100);
    wait(100);
    // The clock now stands exactly on actEndTime, which still belongs to the window: the dot is
    // lit and this evening's end has not been told.
    wait(1800);
    // The spies count across both evenings, so on the second one 2 openings and 1 end are expected
    // here.
    expect({
      opened: opened.mock.calls.length,
      ended: ended.mock.calls.length,
      isRed: isRedDot(RedDotConfig.YZ),
    }).toEqual({ opened: evening, ended: evening - 1, isRed: true });
    // One second past the end closes the window, puts out the dot and brings the end event.
    wait(1);
    expect({ ended: ended.mock.calls.length, isRed: isRedDot(RedDotConfig.YZ) }).toEqual({
      ended: evening,
      isRed: false,
    });
  }
});

test("an enemy whose time has come is asked for once", () => {
  const ask = vi.spyOn(FightAlienPto, "rpc_server_fight_alien_room_update_info").mockReturnValue();
  // Enemy 1 is due after 10 seconds and enemy 2 after 60. The two waits reach 20, so enemy 1 is
  // overdue at both and must still be asked for only once, while enemy 2 is not due yet.
  const monsterInfos = [10, 60].map((seconds, i) =>
    enemy(i + 1, { isDead: 1, recoverTime: time.now + seconds }),
  );
  FightAlienPto.rpc_client_fight_alien_room_info({ monsterInfos, nextWaveTime: 0 });
  wait(10);
  wait(10);
  expect(ask.mock.calls).toEqual([[1]]);
});

test("the room holds attacks back after a defeat, counts its players once, and is left at the end", async () => {
  const attack = vi.spyOn(FightAlienPto, "rpc_server_fight_alien_fight").mockReturnValue(true);
  const leave = vi.spyOn(FightAlienPto, "rpc_server_fight_alien_leave_room").mockReturnValue();
  const player = { uid: 1, name: "", avatar: "" };
  // The crusade runs from now on, but the player may attack only 20 seconds later.
  announce(time.now, time.now + 20);
  const view = await open(ViewConfig.YZ_PASS);
  FightAlienPto.rpc_client_fight_alien_room_info({
    monsterInfos: [enemy(1), enemy(2, { isDead: 1 })],
    nextWaveTime: 0,
  });
  FightAlienPto.rpc_client_fight_alien_room_player_info([player]);
  FightAlienPto.rpc_client_fight_alien_room_player_info([player]);
  // The same player arrives three times, twice in a whole list and once as a newcomer, and must
  // still make one figure.
  FightAlienPto.rpc_client_fight_alien_room_player_add(player);
  // Of the two enemies sent one is dead, which leaves 1; the 10 is not the length of that list.
  expect({
    left: wordsOf("lblLeft", view),
    wait: wordsOf("lblWait", view),
    crowd: view.seek("crowd")?.children.length,
  }).toEqual({ left: "剩余敌军 1/10", wait: "20", crowd: 1 });
  press("btnAttack");
  // This ends the cooldown: the press before it brings the tip, the press after it sends the
  // attack on enemy 1.
  wait(20);
  press("btnAttack");
  expect({ tips, attacks: attack.mock.calls }).toEqual({ tips: ["攻打正在冷却中"], attacks: [[1]] });
  // In all 1820 seconds have passed since the start, 20 beyond the end, so the view must have
  // closed and left the room once.
  wait(1800);
  expect({
    leaves: leave.mock.calls.length,
    isOpen: ViewManager.Instance.isOpen(ViewConfig.YZ_PASS),
  }).toEqual({ leaves: 1, isOpen: false });
});

test("a place finds its bracket", () => {
  const brackets = bracketsOf<CrusadeRewardRow>(TableConfig.INFO_YZ_PLAYER, ({ rankScope }) => rankScope);
  // Both ends of a bracket count: place 10 is still in bracket 5 and 11 opens bracket 6. Place 0,
  // which means unranked, and a place beyond the last bracket give -1.
  expect([0, 10, 11, 100, 10_000].map((place) => bracketOf(brackets, place))).toEqual([-1, 5, 6, 8, -1]);
});
