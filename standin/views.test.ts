import { beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { Node } from "@/engine/Node";
import { VIEW_LAYER, ViewConfig, type ViewEntry } from "@/foundation/config/ViewConfig";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { ViewKey } from "../tests/setup/samples";
import { severalViews } from "../tests/setup/severalViews";
import { grown } from "../tests/setup/views";
import { WholeGame } from "../tests/setup/WholeGame";
import { outdated, read } from "../tests/setup/words";

/** Views that rightly say something else when they are opened anew. */
const OWN_WAYS: Partial<Record<ViewKey, string>> = {
  CHAT: "others talk on",
  FRIEND_REC: "suggests others each time",
  PASS_CHALLENGE: "shows the stage that was the next one when it was opened",
  PASS_ONHOOK: "its income gathers by the minute",
  YZ_PASS: "others fight there as well, and the beaten recover",
  HORSE_SKILL_UP: "opens by itself for each horse whose skill rises",
  TREASURE_RESULT: "celebrates the star that was reached when it opened",
  SURE_TIP: "whoever has a question asks it there",
  LEGION_BRAWL_BATTLE: "leads back to the hall when its attack is over, which closes all dialogs",
  LEGION_CREATE_MENU: "only those see it who add nothing to any legion's force",
  LEGION_LIST: "only those see it who add nothing to any legion's force",
};

/** Views that go by themselves: after a while, when nothing is left to choose, for whoever is in a legion. */
const FLEETING: ViewKey[] = [
  "ITEM_GET_VIEW",
  "ITEM_COMMON_TIPS",
  "PAVILION_ADDITION_SEL_VIEW",
  "LEGION_CREATE",
];

/** What the console calls the activities and offers that come and go. */
const ACTIVITIES = ["guy", "treasure", "war", "forge", "token", "horse", "prayer", "seal"];
const OFFERS = ["discount", "daily", "target", "startup", "amount", "days"];

/** Seconds after which a closed view that waited for its next opening has gone, too. */
const WAIT = 7;

// Some thirty thousand nodes come and go in each test, also on a busy machine.
vi.setConfig({ hookTimeout: 600_000, testTimeout: 600_000 });

let game: WholeGame;
beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  game = await WholeGame.start("limits");
});
beforeEach(() => game.goHome());

let rounds = 0;

/** Console commands that change nearly all that the player owns, each time to something else. */
function changes(): string[] {
  const by = ++rounds;
  const items = [
    101000, 101001, 101003, 103000, 103003, 103004, 103017, 103108, 105131, 105953, 108001, 108008, 200004,
    200201, 214006,
  ];
  const generals = { 201001: 17, 202001: 15 };
  const buildings = { 1000: 25, 1001: 41, 1002: 40, 1003: 18 };
  return [
    ...items.map((id) => `add item ${id} ${by}`),
    ...Object.entries(generals).map(([id, star]) => `set star ${id} ${star + by}`),
    ...Object.entries(buildings).map(([id, level]) => `set building ${id} ${level + 4 * by}`),
    `seal stage 2 ${18 + by}`,
    `set grade ${100 + by}`,
    `set stage ${160 + by}`,
    ...["horses", "tactics", "treasures"].map((kind) => `raise ${kind} ${by}`),
    "horse patrol 2",
    "forge general",
  ];
}

/** From now on the network swallows what the server says; the next connection is a new one. */
const DEAF = "stay silent 60";

const AFTER_OUTAGE = severalViews().filter((key) => (ViewConfig[key] as ViewEntry).closesAfterOutage);
/** What these are for may be over by then: an offer, a choice or the work of that day, an activity in its last hours. */
const AT_MIDNIGHT: ViewKey[] = [
  "BOX_LV",
  "SHOP_BUY",
  "RCMD_VIEW",
  "MINE_COLLECT",
  "MILLION_FORGE_MENU",
  "WEEKLY_ACT_RANK",
  "PAVILION_ADDITION_SWAP_VIEW",
];

/** Opens these views, lets something happen, and compares them with what is opened anew; `mayEnd` may be gone by then. */
async function compare(keys: ViewKey[], before: string[], meanwhile: string[], mayEnd: ViewKey[]) {
  // Each ends for itself: what lies over it here has nothing to do with it.
  const closeOthers = vi.spyOn(ViewManager.Instance, "closeDependents").mockReturnValue();
  const compared = keys.filter((key) => !(key in OWN_WAYS));
  game.tell(...before);
  await game.show(...compared);
  await game.pass(1);
  const opened = read(game, compared);
  game.tell(...meanwhile);
  await game.pass(10);
  game.tell("lag");
  await game.pass(3);
  const stood = read(game, compared);
  const mayGo = [...FLEETING, ...mayEnd];
  const gone = [...opened.keys()].filter((key) => !stood.has(key) && !mayGo.includes(key));
  await game.goHome();
  await game.show(...compared);
  await game.pass(3);
  closeOthers.mockRestore();
  expect(stood.size).toBeGreaterThan(0.8 * keys.length);
  expect({ gone, outdated: outdated(stood, read(game, compared)) }).toEqual({ gone: [], outdated: [] });
}

/** Shows a view and closes it; answers what there is more of afterwards, and the nodes that it has left. */
async function leavings(key: ViewKey): Promise<string[]> {
  const added = vi.spyOn(Node.prototype, "addChild");
  const before = game.stats();
  await game.show(key);
  await game.pass(0.5);
  await game.goHome();
  for (let second = 0; second < WAIT && grown(before, game.stats()).length; second++) await game.pass(1);
  const nodes = new Set(added.mock.calls.map(([node]) => node).filter(({ isValid }) => isValid));
  added.mockRestore();
  const tops = [...nodes].filter(({ parent }) => !parent || !nodes.has(parent));
  return grown(before, game.stats()).map((growth) => `${key}: ${growth} (${tops.map(({ path }) => path)})`);
}

/** What all views leave behind when they close, and the errors that they raise. */
async function allLeavings() {
  const errors = vi.mocked(console.error).mockClear();
  const keys = severalViews();
  // What is made once and kept is there after the first time.
  await game.show(...keys);
  await game.goHome();
  await game.pass(WAIT);
  const left: string[] = [];
  for (const key of keys) {
    // The world goes on meanwhile: only what a view leaves each time is its own.
    if ((await leavings(key)).length) left.push(...(await leavings(key)));
  }
  return { left, raised: errors.mock.calls.map((words) => words.join(" ")) };
}

const NOTHING = { left: [], raised: [] };

// In this order: the first need a player who has asked for nothing before, and the last one ends all activities.
describe("all views", { shuffle: false }, () => {
  // A window may ask for what the screen below needs, too.
  test.each([
    ["window", VIEW_LAYER.DIALOG],
    ["full screen", VIEW_LAYER.CONTENT],
  ])("a %s that opens as the connection is lost asks again for what it shows", (_, layer) =>
    compare(severalViews([layer]), [DEAF], ["drop connection"], AFTER_OUTAGE),
  );

  test.each<[when: string, before: () => string[], meanwhile: () => string[], mayEnd: ViewKey[]]>([
    ["while the player's records change", () => [], changes, []],
    ["while the news is still on its way", () => ["lag 2000", ...changes()], () => [], []],
    ["over a lost connection", () => [], () => [DEAF, ...changes(), "drop connection"], AFTER_OUTAGE],
    ["over midnight", () => [], () => ["next day"], AT_MIDNIGHT],
  ])("a view that is open %s says the same as when it is opened anew", (_, before, meanwhile, mayEnd) =>
    compare(severalViews(), before(), meanwhile(), mayEnd),
  );

  test("a view leaves nothing behind when it closes", async () => {
    expect(await allLeavings()).toEqual(NOTHING);
  });

  test("a view that is opened when what it is for is over leaves nothing behind either", async () => {
    game.tell(
      ...ACTIVITIES.map((name) => `end activity ${name}`),
      ...OFFERS.map((name) => `end offer ${name}`),
      ...["end invasion", "end crusade", "match phase 0", "legion battle over", "legion brawl over"],
    );
    await game.pass(3);
    expect(await allLeavings()).toEqual(NOTHING);
  });
});
