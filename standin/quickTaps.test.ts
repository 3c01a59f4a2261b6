/*
 * Plays the whole game with a finger that taps faster than the server answers, and checks what is
 * sent, paid and shown. One game serves all the tests, so before each of them the lag is cleared,
 * the player goes home and the list of requests is emptied. A test taps on a spot, lets game time
 * pass, then counts requests by name or looks at the open views, the topmost first. Goods and the
 * drum's state carry over, so tests that set the drum going end with stopForging.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { setHeight, shown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemId } from "@/home/items/ItemId";
import { ItemPto } from "@/home/items/ItemPto";
import type { ViewKey } from "../tests/setup/samples";
import { WholeGame } from "../tests/setup/WholeGame";

/** Seconds of a frame, that a finger lies on a button, and from its lifting to the next tap. */
const FRAME = 1 / 60;
const PRESS = 0.08;
const PAUSE = 0.06;
/** What all these levels and draws cost. */
const LEVELS = [103003, 103005, 104000, 106000];
const DRAWS = [103006, 103010, 105007, 112002, 112004, 112006, 112012, 112013];

vi.setConfig({ hookTimeout: 120_000, testTimeout: 120_000 });

let game: WholeGame;
let sent: string[];
beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  game = await WholeGame.start("quick");
  sent = game.hearRequests();
  game.tell(...[...LEVELS, ...DRAWS].map((item) => `add item ${item} 1000000`));
  await game.pass(2);
});
beforeEach(async () => {
  game.tell("lag");
  await game.goHome();
  // Emptied in place: the game goes on writing into this very array, and a new one would hear
  // nothing.
  sent.length = 0;
});

/**
 * Taps on the first button of this name in a view, again and again after a pause of so many seconds, and on this share of
 * its height.
 */
async function tap(key: ViewKey, button: string, times = 1, pause = PAUSE, share = 0.5) {
  const [node] = shown(button, ViewManager.Instance.getView(ViewConfig[key])!.node);
  const { x, y, width, height } = node.worldBox;
  // The spot is reckoned once, before the first tap. Later taps land there whatever has opened
  // since, as with a real finger, so they can hit another view's button.
  const point = { x: x + width / 2, y: y + height * share };
  for (let i = 0; i < times; i++) {
    engine.touches.begin(1, point);
    await game.pass(PRESS, FRAME);
    engine.touches.end(1, point);
    await game.pass(pause, FRAME);
  }
}

/** Lets the drum come to rest, with nothing left to decide. */
async function stopForging() {
  // Repeating has to stop first, or new boxes would come while the old ones are sold. The 3 s let
  // a box on its way arrive before mInfo is read.
  ForgeSettingPto.isRepeat = false;
  await game.pass(3);
  for (const { index } of MagicBoxPto.mInfo) MagicBoxPto.sellBox([index]);
  await game.pass(2);
}

const count = (request: string) => sent.filter((name) => name === request).length;

test.each<[ViewKey, button: string, request: string]>([
  ["MILITARY_VIEW", "btnUp", "rpc_server_building_upgrade"],
  ["SEAL_VIEW", "btnLevelUp", "rpc_server_jiangyin_upgrade"],
  ["TALENT_LEVEL", "btnBuy", "rpc_server_talent_upscore"],
  ["HORSE", "btnStrength", "rpc_server_horse_upgrade"],
])("ten quick taps raise something in %s by nine levels at least", async (key, button, request) => {
  await game.show(key);
  // Answers take 150 ms, but a tap follows every 140 ms (0.08 s of press and 0.06 s of pause). A
  // button that ignored taps until its answer came would lose every second one and raise about
  // five levels, not nine.
  game.tell("lag 150");
  await game.pass(1);
  await tap(key, button, 10);
  await game.pass(1);
  expect(count(request)).toBeGreaterThanOrEqual(9);
});

test.each([200, 300])(
  "whoever turns to the next building after quick taps does not raise it, with answers after %i ms",
  async (lag) => {
    await game.show("MILITARY_DETAIL_VIEW");
    game.tell(`lag ${lag}`);
    await game.pass(1);
    await tap("MILITARY_DETAIL_VIEW", "btnUp", 10);
    // Counted while the last answers are still under way: the final pause is 0.06 s, the lag at
    // least 0.2 s. No raise may follow once the next building is shown.
    const levels = count("rpc_server_building_upgrade");
    await tap("MILITARY_DETAIL_VIEW", "btnNext");
    await game.pass(2);
    // At least four raises must have gone out, or the equality below would also hold for taps that
    // did nothing.
    expect(levels).toBeGreaterThan(3);
    expect(count("rpc_server_building_upgrade")).toBe(levels);
  },
);

test.each<[ViewKey, button: string, request: string]>([
  ["RECRUIT_VIEW", "btn10", "rpc_server_recruit"],
  ["TREASURE_RECRUIT", "btnAdvance", "rpc_server_treasure_recruit"],
  ["WAR_DRAW", "btnRecurit", "rpc_server_zhanfa_draw"],
  ["TREWA_HUNT_VIEW", "btnAdvance", "rpc_server_trea_hunting_hunt"],
  ["WAR_SIMULATE_VIEW", "btnCommon", "rpc_server_war_simulate_simul"],
  ["GUY_HUNT", "btnHunt10", "rpc_server_guy_hunting_hunt"],
  ["ACT_TALENT", "btnAdvance", "rpc_server_draw_act_draw"],
  ["ACT_HORSE", "btnAdvance", "rpc_server_activity_horse_pick"],
])(
  "whoever taps on through a draw in %s sees what it has brought, and pays for no other one",
  async (key, button, request) => {
    const reveal = vi.spyOn(engine.touches.ground, "reveal");
    await game.show(key);
    await game.pass(1);
    // Taps every 0.3 s until reveal is called, but 40 times or 12 s at most. The spy only listens
    // and lets the real method run.
    for (let taps = 0; taps < 40 && !reveal.mock.calls.length; taps++) await tap(key, button, 1, 0.22);
    await tap(key, button, 3, 0.22);
    reveal.mockRestore();
    // Read after three more taps on the same spot: something other than the drawing view must
    // still be on top, so those taps have not closed it.
    const seen = game.views()[0];
    await game.pass(0.3, FRAME);
    await tap(key, button);
    await game.pass(0.5);
    expect({ draws: count(request), isSeen: seen !== key, view: game.views()[0] }).toEqual({
      draws: 1,
      isSeen: true,
      view: key,
    });
  },
);

test.each<[ViewKey, button: string]>([
  ["TRIAL_MINGJIANG", "btnSwap"],
  ["LEGION_BOSS", "btnAddBuff"],
  ["RECRUIT_BUY_VIEW", "btnBuy"],
])("whoever goes on tapping in %s after what costs nothing pays no yuanbao", async (key, button) => {
  await game.show(key);
  await game.pass(1);
  const before = ItemPto.getItemCounts(ItemId.yuanbao);
  await tap(key, button, 5, 0.6);
  expect(ItemPto.getItemCounts(ItemId.yuanbao)).toBe(before);
});

test.each<[ViewKey, request: string]>([
  ["TREASURE_RECRUIT", "rpc_server_treasure_recruit"],
  ["WAR_DRAW", "rpc_server_zhanfa_draw"],
])(
  "whoever goes on tapping on the free draw of %s pays for no other one on a tall phone",
  async (key, request) => {
    setHeight(1667);
    await game.show(key);
    await game.pass(1);
    await tap(key, "btnAd", 5, 0.62, 0.1);
    // Shows that the free draw was really taken; without this, a count of zero would prove
    // nothing.
    expect(sent).toContain("rpc_server_ads_finish");
    expect(count(request)).toBe(0);
  },
);

test("an offer comes to a busy player when he rests at home, not over what he has opened, and asks before he pays", async () => {
  await tap("MAIN", "btnChat");
  game.tell("push offer 10");
  await game.pass(3);
  expect(game.views()).toEqual(["CHAT", "MAIN"]);
  await game.goHome();
  expect(game.views()[0]).toBe("RCMD_VIEW");
  const before = ItemPto.getItemCounts(ItemId.yuanbao);
  // The first tap brings up the question; the two after it must not confirm it, so the yuanbao
  // stays the same.
  await tap("RCMD_VIEW", "btnClick", 3, 0.6);
  expect({ view: game.views()[0], left: ItemPto.getItemCounts(ItemId.yuanbao) }).toEqual({
    view: "SURE_TIP",
    left: before,
  });
});

test.each<[how: string, strike: () => unknown, offer: number, views: ViewKey[]]>([
  ["for a stroke", () => tap("MAIN", "btnBox"), 11, ["BOX_VS", "MAIN"]],
  ["by itself", () => ForgeSettingPto.sendBoxSetting({ qua: 99, openAmount: 1, extra: "" }), 12, ["MAIN"]],
])(
  "an offer that comes while the drum works %s waits until nothing is left to decide",
  async (_, strike, offer, views) => {
    await strike();
    await game.pass(2);
    game.tell(`push offer ${offer}`);
    await game.pass(5);
    expect(game.views()).toEqual(views);
    await stopForging();
    expect(game.views()[0]).toBe("RCMD_VIEW");
  },
);

test("an offer comes at once to whoever reads elsewhere while the drum forges by itself", async () => {
  ForgeSettingPto.sendBoxSetting({ qua: 99, openAmount: 1, extra: "" });
  await game.show("RECRUIT_VIEW");
  await game.pass(2);
  game.tell("push offer 8");
  await game.pass(0.5);
  // The drum must still be forging here, or the offer might have come merely because the work was
  // over.
  expect(ForgeSettingPto.isRepeat).toBe(true);
  expect(game.views()).toEqual(["RCMD_VIEW", "RECRUIT_VIEW", "MAIN"]);
  await stopForging();
});

test.each<[ViewKey, tick: string, button: string, request: string]>([
  ["RECRUIT_VIEW", "tgSkip", "btn10", "rpc_server_recruit"],
  ["WAR_DRAW", "btnAct", "btnRecurit", "rpc_server_zhanfa_draw"],
  ["TREWA_HUNT_VIEW", "btnTick", "btnAdvance", "rpc_server_trea_hunting_hunt"],
  ["ACT_TALENT", "btnTick", "btnAdvance", "rpc_server_draw_act_draw"],
  ["ACT_HORSE", "btnTick", "btnAdvance", "rpc_server_activity_horse_pick"],
])("whoever skips the shows of %s draws on as he taps", async (key, tick, button, request) => {
  await game.show(key);
  await game.pass(1);
  await tap(key, tick);
  await tap(key, button, 20, 0.27);
  // Going home and back clears away what the last draw has brought, so that the next tap reaches
  // the tick and undoes the first one.
  await game.goHome();
  await game.show(key);
  await game.pass(1);
  await tap(key, tick);
  // Every second or third tap closes what the one before has brought.
  expect(count(request)).toBeGreaterThan(5);
});
