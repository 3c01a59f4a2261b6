/*
 * Checks that the client's mission progress agrees with the server's after the same deeds. One
 * player serves the whole file: what the server sends him goes straight into the client's
 * handlers, so a request moves both counts. The setup logs him in, notes late subscriptions and
 * hands out items; the tests then build on the state that earlier ones leave behind.
 */
import { beforeAll, describe, expect, test, vi } from "vitest";
import "@/features";
import { EventManager } from "@/foundation/service/EventManager";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { MissionObj } from "@/home/missions/MissionObj";
import { MissionPto } from "@/home/missions/MissionPto";
import type { MissionGoal, MissionRow } from "@/home/missions/missionRow";
import { HorsePto } from "@/horses/HorsePto";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { hearRequests } from "@/startup/rpc/testing";
import { clock } from "./clock";
import { progressOf } from "./deeds";
import { features, settle } from "./feature";
import "./main";
import { forgeLevel } from "./server/forge/level";
import { give } from "./server/home/items";
import { gainExp } from "./server/home/player";
import { climbTo, ladder } from "./server/pvp/ladder";
import { table } from "./tables";
import { enter } from "./testing";

const missions = table<MissionRow>("info_mission");
const SHIELD = 220101;

// The client's state classes hear all that the stand-in says to this player.
const { player, ask } = enter("middling");
/**
 * The arguments are cloned, as a real connection would do, so that client and server never share
 * an object. Calls without a handler are dropped.
 */
const hear = (name: string, ...args: unknown[]) =>
  NetworkManager.getDispatch(NetName.DEFAULT).getFunction(name)?.(...structuredClone(args));

/** The state classes that have subscribed to something because of what the login has told. */
const late: string[] = [];

beforeAll(async () => {
  await openEmptyScene();
  // Watches from here on, after the imports have run their static blocks, so what it records was
  // subscribed during the login and the requests below.
  const on = vi.spyOn(EventManager.Instance, "on");
  hearRequests();
  vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(undefined as never);
  Object.assign(player.peer!, { send: hear });
  for (const feature of features) feature.login?.(player);
  for (const subject of ["mbox_grade", "horse_list", "horse_hook_info"]) ask(`rpc_server_${subject}`);
  // An owner that is a function is a class itself; subscriptions by instances are expected at this
  // point and are left out.
  for (const [event, , owner] of on.mock.calls)
    if (owner instanceof Function) late.push(`${owner.name}: ${event}`);
  on.mockRestore();
  for (const itemId of [103000, 105007, 105101, 106001, 103001, 103006]) give(player, itemId, 1_000);
});

/**
 * What the box yields depends on chance, so one round might miss the wanted quality or item;
 * twenty rounds make a hit likely.
 */
function forge() {
  for (let i = 0; i < 20; i++) {
    ask("rpc_server_mbox_open", 1);
    ask("rpc_server_mbox_swap", 1);
    ask("rpc_server_mbox_sell", [1]);
  }
}

function forgeFinely() {
  // Set before forging, since the deed asks for quality 3 and not 2.
  player.get(forgeLevel).grade = 30;
  forge();
}

/**
 * The experience is given directly and not through a request, so the settling is called here as
 * well.
 */
function rise() {
  gainExp(player, 1_000);
  settle(player);
}

function climb() {
  climbTo(player, 90);
  ask("rpc_server_match_fight_list");
}

// biome-ignore format: a table
const DEEDS: [template: string, goal: Partial<MissionGoal>, deed: () => void][] = [
  ["GeneralLevelCnt", { level: 13 }, rise],
  ["MagicalAdd", {}, forge],
  ["SellMagical", {}, forge],
  ["SellGold", { itemId: 101001 }, forge],
  ["ItemCollect", { itemId: 101001 }, forge],
  ["GetMagicalOrGeneral", { quality: 2 }, forge],
  ["MagicBoxBuy", {}, () => ask("rpc_server_mbox_upstage")],
  ["MagicalOrGeneral", { quality: 3 }, forgeFinely],
  ["TalentDrawTotal", {}, () => ask("rpc_server_talent_draw", 1)],
  ["TreasureCompose", {}, () => ask("rpc_server_treasure_compose", SHIELD)],
  ["TreasureLvCnt", { level: 1 }, () => ask("rpc_server_treasure_up_star", SHIELD)],
  ["TreasureRecruit", {}, () => ask("rpc_server_treasure_recruit", 5)],
  ["TreasureRecruitTotal", {}, () => ask("rpc_server_treasure_recruit", 1)],
  ["ZhanfaDraw", {}, () => ask("rpc_server_zhanfa_draw", 1)],
  ["ZhanfaDrawTotal", {}, () => ask("rpc_server_zhanfa_draw", 1)],
  ["JiangyinOpenRune", {}, () => ask("rpc_server_jiangyin_use", 1)],
  ["HorseCatch", {}, () => ask("rpc_server_horse_catch")],
  ["HorseOnhook", {}, () => ask("rpc_server_horse_on_hook", 1, [HorsePto.getAllHorse()[0].hid])],
  ["HorseRefresh", {}, () => ask("rpc_server_horse_catch_list_refresh", 1)],
  ["FriendAdd", {}, () => ask("rpc_server_friend_apply", 7)],
  ["PvpMatchTotalRank", { amount: 100 }, climb],
];

// In this order: a star needs a composed treasure, and a patrol a horse.
describe("one player's deeds", { shuffle: false }, () => {
  test.each(DEEDS)("client and server count %s alike", (name, goal, deed) => {
    // The amount of a million keeps a mission from completing in the middle of the comparison,
    // unless the goal brings its own amount, as the ladder's 100 does.
    const row = { ...missions.xs1001, template: `${name}Template`, extraData: { amount: 1e6, ...goal } };
    // The row goes into the shared table under its short name, by which the server's count is then
    // looked up.
    missions[name] = row;
    const before = progressOf(player, name, 0);
    // Created before the deed and started from the server's count, so that both sides count the
    // same events from the same number.
    const mission = new MissionObj({ id: name, state: 2, progress: before }, row);
    deed();
    pass(0.1);
    const after = progressOf(player, name, 0);
    // Without this check the test would also pass if neither side had counted anything.
    expect(after).toBeGreaterThan(before);
    // A mission that can be collected is compared by its full amount, not by the progress it
    // shows.
    expect(mission.isCanReceive ? row.extraData.amount : mission.getShowProgress()).toBe(after);
    mission.destroy();
  });
});

// The rank decides the rival's strength: the first is far too strong for this player, and one in
// the trillions far too weak.
test.each([
  ["lost", 1],
  ["won", 10 ** 13],
])("a skipped challenge that is %s counts once on the screen, as it does for the server", (_how, rank) => {
  player.get(ladder).rivals = [rank];
  const counted = () => progressOf(player, "wk1009", 0);
  // Read anew for each row, because the count left by the first challenge is still there in the
  // second.
  const before = counted();
  ask("rpc_server_match_fight", rank, 1);
  pass(0.1);
  const shown = MissionPto.getMissionObj("wk1009")?.getShowProgress();
  expect({ shown, counted: counted() }).toEqual({ shown: before + 1, counted: before + 1 });
});

test("state classes listen from their static blocks, not from their first record on", () => {
  // The list was filled during the setup; a failure names the class and the event it subscribed to
  // too late.
  expect(late).toEqual([]);
});

test("each day on which the player is here counts once", () => {
  const days = () => ["dl1001", "zh1007"].map((id) => progressOf(player, id, 0));
  // The login in the setup has already counted the first day.
  expect(days()).toEqual([1, 1]);
  // The clock moves first, so that the hooks below run on the new date, and all features change
  // day before any of them logs in.
  clock.toNextDay();
  for (const feature of features) feature.nextDay?.(player);
  for (const feature of features) feature.login?.(player);
  // The daily count starts again and is back at 1, while the lasting one goes on to 2.
  expect(days()).toEqual([1, 2]);
});
