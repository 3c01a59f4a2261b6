import { beforeAll, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { Stage } from "@/foundation/unlock/Stage";
import { LegionBattlePto } from "./LegionBattlePto";
import { LegionBrawlPto } from "./LegionBrawlPto";
import { LegionPto } from "./LegionPto";

let now = 1000;
const heard: string[] = [];

const join = (legionId: string) =>
  LegionPto.rpc_client_legion_my_status({ legionId, pos: 3, signCnt: 0, icon: "" });
const isRed = (path: string) => RedDotManager.Instance.isRedDot(path);

function passTo(time: number) {
  now = time;
  GlobalSchedule.Instance.update(1);
}

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  await TableManager.Instance.init();
  for (const key of ["grade", "mainMission", "worldDay"] as const) PlayerProgress[key] = () => 999;
  ServerTime.now = () => now;
  GlobalSchedule.Instance.now = () => now * 1000;
  LegionBrawlPto.rpc_server_legion_brawl_turn_info = vi.fn();
  const { LEGION_BATTLE_SHOW, LEGION_RED_PACKET_UPDATE, LEGION_HELP_INFO_UPDATE } = EventConfig;
  for (const event of [LEGION_BATTLE_SHOW, LEGION_RED_PACKET_UPDATE, LEGION_HELP_INFO_UPDATE])
    EventManager.Instance.on(event, () => heard.push(event), {});
});

test("red packets and calls for help last until they are over or the player leaves", () => {
  const packet = { packId: 1, uid: 2, name: "", avatar: "" };
  LegionPto.rpc_client_legion_redpack_list(1, [packet]);
  expect([LegionPto.inLegion(), isRed(RedDotConfig.LEGION_RED_PACKET)]).toEqual([false, false]);
  join("a");
  expect([LegionPto.hasRedPacket(), isRed(RedDotConfig.LEGION_RED_PACKET)]).toEqual([true, true]);

  LegionPto.rpc_client_legion_help_info([
    { uid: 2, endTime: 1010 },
    { uid: 3, endTime: 1020 },
  ]);
  passTo(1010);
  expect(LegionPto.hesHelpInfo()).toBe(true);
  passTo(1020);
  expect([LegionPto.hesHelpInfo(), isRed(RedDotConfig.LEGION_HELP)]).toEqual([false, false]);

  join("");
  expect([LegionPto.hasRedPacket(), isRed(RedDotConfig.LEGION_RED_PACKET)]).toEqual([false, false]);
});

test("the battle shows from the signing up to the second fight's end, with the end of the running fight", () => {
  join("a");
  const [signStart, signEnd, groupStart, groupEnd] = [2000, 2100, 2100, 2200];
  const [fightingStart, fightingEnd, group2Start, group2End] = [2200, 2300, 2300, 2400];
  const stateTime = { signStart, signEnd, groupStart, groupEnd, fightingStart, fightingEnd, group2Start };
  LegionBattlePto.rpc_client_legion_battle_turn({
    state: 1,
    turn: 1,
    stateTime: { ...stateTime, group2End, fighting2Start: 2400, fighting2End: 2500 },
  });
  const seen = [1999, 2050, 2250, 2350, 2450, 2501].map((time) => {
    heard.length = 0;
    passTo(time);
    return [LegionBattlePto.isShow(), LegionBattlePto.endTime, heard.length];
  });
  expect(seen).toEqual([
    [false, 0, 0],
    [true, 0, 1],
    [true, 2300, 1],
    [true, 0, 1],
    [true, 2500, 1],
    [false, 0, 1],
  ]);
});

test("the brawl's screen opens only for the answer that was asked to open it", () => {
  const opened: string[] = [];
  Stage.views = {
    showView: (view: ViewInfo) => opened.push(view.viewName),
  } as unknown as typeof Stage.views;
  const rank = { canJoin: 1, rankNo: 0, legionRankNo: 0 };
  LegionBrawlPto.rpc_client_legion_brawl_user_rank(0, rank);
  LegionBrawlPto.rpc_client_legion_brawl_user_rank(1, rank);
  LegionBrawlPto.rpc_client_legion_brawl_user_info(1, { score: 0, tili: 1, enemyLid: "b" });
  LegionBrawlPto.rpc_client_legion_brawl_user_rank(1, rank);
  expect(opened).toEqual(["LegionBrawlView", "LegionBrawlBattleView"]);
});
