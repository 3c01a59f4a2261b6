/*
 * Holds the game to limits on network waits, files, bytes and draw calls. One session serves all
 * tests in order: the first leads the player home over a slow network, and the other two measure
 * the screen he has come to.
 */
import { gzipSync } from "node:zlib";
import { afterAll, beforeAll, expect, test } from "vitest";
import { FarNetwork } from "./setup/FarNetwork";
import { Play } from "./setup/play";
import type { ViewKey } from "./setup/samples";
import { closeAll, open } from "./setup/views";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

/** Whether the game has come to this mark on its way. */
const hasReached = (mark: string) =>
  play.page.evaluate((name) => performance.getEntriesByName(name, "mark").length > 0, mark);

/** Bytes, as they travel, of all that the page has asked for before this mark. */
async function bytesBefore(mark: string): Promise<number> {
  // What counts is when a file was asked for, not when it arrived. The navigation entry adds the
  // page itself.
  const files = await play.page.evaluate((name) => {
    const [{ startTime: end }] = performance.getEntriesByName(name, "mark");
    const entries = performance.getEntries().filter(({ entryType }) => /navigation|resource/.test(entryType));
    return entries.filter(({ startTime }) => startTime < end).map((entry) => entry.name);
  }, mark);
  // Fetched again from the test process and compressed here, so the sum does not depend on how the
  // server packs its answers.
  const bodies = await Promise.all(files.map(async (file) => (await fetch(file)).arrayBuffer()));
  return bodies.reduce((sum, body) => sum + gzipSync(body).length, 0);
}

test("a far player soon sees the launch screen, the login screen and home", async () => {
  const network = await FarNetwork.reload(play.page);
  await network.until(() => hasReached("launch screen"));
  const launch = network.waits;
  await network.until(async () => !!(await play.see("server_item")));
  const login = network.waits;
  // Both must run together: the login's requests are held until the network answers them, so a
  // login awaited alone would not get on.
  await Promise.all([play.login("limits"), network.until(() => hasReached("at home"))]);
  const { waits, files } = network;
  await network.end();
  const bytes = { launch: await bytesBefore("launch screen"), home: await bytesBefore("at home") };
  // The counter runs on from the launch, so home is a difference: 7 waits at the login screen and
  // 10 at home make 3.
  console.log({ waits: { launch, login, home: waits - login }, files, bytes });
  expect(launch).toBeLessThanOrEqual(3);
  expect(login).toBeLessThanOrEqual(8);
  expect(waits - login).toBeLessThanOrEqual(3);
  expect(files).toBeLessThanOrEqual(50);
  expect(bytes.launch).toBeLessThan(465_000);
  expect(bytes.home).toBeLessThan(900_000);
});

test("the home screen takes ten draw calls while nothing happens", async () => {
  const drawCalls = await play.page.evaluate(async () => {
    const seen = [];
    for (let i = 0; i < 100; i++) {
      await new Promise(requestAnimationFrame);
      seen.push(window.game!.stats().drawCalls);
    }
    return seen;
  });
  // The median, at index 50 of 100 sorted frames: a few frames that draw more do not fail the
  // test.
  expect(drawCalls.sort((a, b) => a - b)[drawCalls.length >> 1]).toBeLessThanOrEqual(10);
});

test("three hundred pictures need fewer than thirty draw calls", async () => {
  const windows: ViewKey[] = ["BAG", "ITEM_SELECT_USE_VIEW", "PLAYER_INFO", "SELF_INFO", "HEAD_CHANGE"];
  await open(play, ...windows);
  const pictures = async () => {
    const nodes = (await play.page.evaluate(() => window.game?.nodes())) ?? [];
    return nodes.filter(({ components }) => components.some((name) => /^Sprite/.test(name))).length;
  };
  // Without this many pictures on the screen the limit below would prove little.
  await expect.poll(pictures).toBeGreaterThan(300);
  expect((await play.stats()).drawCalls).toBeLessThan(30);
  await closeAll(play);
});
