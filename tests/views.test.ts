import { afterAll, beforeAll, expect, test } from "vitest";
import { VIEW_LAYER, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { Play } from "./setup/play";
import type { ViewKey } from "./setup/samples";
import { closeAll, grown, open } from "./setup/views";

/** How often all views open and close. */
const ROUNDS = 3;
/** Milliseconds after which textures that nobody uses have been given up. */
const REST = 7_000;
/** How long a slow machine may take, in milliseconds, and how often it is asked. */
const PATIENCE = { timeout: 30_000, interval: 200 };

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  await play.login("limits");
});
afterAll(() => play.end());

/** How much there is of everything that costs. */
const held = () => play.page.evaluate(() => window.game!.stats());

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

test("two hundred views leave nothing behind when they close", async () => {
  const keys = severalViews();
  const { tweens } = await held();
  // Idle rows that wait for their next use stay after the first time.
  await open(play, ...keys);
  await closeAll(play);
  await expect.poll(async () => (await held()).tweens, PATIENCE).toBeLessThanOrEqual(tweens);
  await play.page.waitForTimeout(REST);
  const before = await held();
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
  await expect.poll(async () => grown(before, await held()), PATIENCE).toEqual([]);
}, 240_000);
