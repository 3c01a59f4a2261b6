import { afterAll, beforeAll, expect, test } from "vitest";
import { VIEW_LAYER, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { Play } from "./setup/play";
import type { ViewKey } from "./setup/samples";
import { closeAll, grown, open } from "./setup/views";
import { answered, outdated, read } from "./setup/words";

/** How often all views open and close. */
const ROUNDS = 3;
/** Milliseconds by which the news is late: views open before it comes, but no test waits for that. */
const LAG = 2_000;
/** Milliseconds after which textures that nobody uses have been given up. */
const REST = 7_000;
/** How long a slow machine may take, in milliseconds, and how often it is asked. */
const PATIENCE = { timeout: 30_000, interval: 200 };

/** Views that rightly say something else when they are opened anew. */
const OWN_WAYS: Partial<Record<ViewKey, string>> = {
  CHAT: "others talk on",
  FRIEND_REC: "suggests others each time",
  PASS_CHALLENGE: "shows the stage that was the next one when it was opened",
  YZ_PASS: "others fight there as well, and the beaten recover",
  PASS_ONHOOK: "its income gathers by the minute",
  HORSE_SKILL_UP: "opens by itself for each horse whose skill rises",
  PAVILION_ADDITION_SEL_VIEW: "lets the last choice stand for a moment, then goes",
  MINE_COLLECT: "ends at midnight, with all that lies over it",
  SHOP_BUY: "ends at midnight, with all that lies over it",
  SURE_TIP: "whoever has a question asks it there",
  TREASURE_RESULT: "celebrates the star that was reached when it opened",
  PRIVATE_DETAIL_VIEW: "its text comes from the web",
  ITEM_GET_VIEW: "goes by itself, and takes what explains an item along",
  RECRUIT_RESULT_VIEW: "turns its cards one after another",
  LEGION_BRAWL_BATTLE: "leads back to the hall when its attack is over, which closes all dialogs",
  LEGION_CREATE_MENU: "only those see it who add nothing to any legion's force",
  LEGION_CREATE: "closes for whoever is in a legion, with all that lies over it",
  LEGION_LIST: "only those see it who add nothing to any legion's force",
  WEEKLY_RESULT: "turns its cards one after another",
};

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  await play.login("limits");
});
afterAll(() => play.end());

/** How much there is of everything that costs. */

/** Full screens and windows that can be open together, each once: full screens first, since they close the windows. */
function severalViews(): ViewKey[] {
  const entries = Object.entries(ViewConfig) as [ViewKey, ViewInfo][];
  const seen = new Set([ViewConfig.LOGIN, ViewConfig.MAIN].map(({ viewName }) => viewName));
  const fresh = entries.filter(([, { viewName, delayDestroy }]) => {
    const isNew = !seen.has(viewName) && !delayDestroy;
    seen.add(viewName);
    return isNew;
  });
  const on = (wanted: VIEW_LAYER) =>
    fresh.filter(([, { layer = VIEW_LAYER.CONTENT }]) => layer === wanted).map(([key]) => key);
  return [...on(VIEW_LAYER.CONTENT), ...on(VIEW_LAYER.DIALOG)];
}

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

test.each([
  ["over midnight", () => ["next day"], false],
  ["while the player's records change", changes, false],
  ["while the news is still on its way", changes, true],
])(
  "a view that is open %s says the same as when it is opened anew",
  // On a machine so busy that an answer takes a quarter of a minute, the client has given up waiting for it.
  { retry: 2, timeout: 400_000 },
  async (_, commands, isLate) => {
    const keys = severalViews().filter((key) => !(key in OWN_WAYS));
    const change = async () => {
      for (const command of commands()) await play.execute(command);
    };
    await closeAll(play);
    if (isLate) {
      await play.execute(`lag ${LAG}`);
      await change();
    }
    await open(play, ...keys);
    if (!isLate) {
      await answered(play);
      await change();
    }
    await answered(play);
    const stood = await read(play, keys);
    expect(stood.size).toBeGreaterThan(200);
    await closeAll(play);
    await open(play, ...keys);
    await answered(play);
    expect(outdated(stood, await read(play, keys))).toEqual([]);
  },
);

test("two hundred views leave nothing behind when they close", async () => {
  const keys = severalViews();
  const { tweens } = await play.stats();
  // Idle rows that wait for their next use stay after the first time.
  await open(play, ...keys);
  await closeAll(play);
  await expect.poll(async () => (await play.stats()).tweens, PATIENCE).toBeLessThanOrEqual(tweens);
  await play.page.waitForTimeout(REST);
  const before = await play.stats();
  // A picture that stays may come to lie on another shared texture than before.
  before.textures += 1;
  // Notices that scroll by at home come and go.
  before.nodes += 10;
  before.pictures += 3;
  before.textTextures += 10;
  for (let round = 0; round < ROUNDS; round++) {
    expect(await open(play, ...keys)).toBeGreaterThan(200);
    await closeAll(play);
  }
  await expect.poll(async () => grown(before, await play.stats()), PATIENCE).toEqual([]);
}, 240_000);
