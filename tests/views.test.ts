import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";
import { severalViews } from "./setup/severalViews";
import { closeAll, grown, open, pass } from "./setup/views";

/** How often all views open and close. */
const ROUNDS = 3;
/** Seconds after which textures that nobody uses have been given up. */
const REST = 7;

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  await play.login("limits");
});
afterAll(() => play.end());

/** Closes everything and waits until home is bare, and what it needs no more is gone. */
async function settle() {
  await closeAll(play);
  await expect.poll(() => play.views(), { timeout: 60_000 }).toEqual(["MAIN"]);
  await pass(play, REST);
  return { ...(await play.stats()), held: await play.page.evaluate(() => window.game!.pictures()) };
}

// All else that a view could leave behind is counted without a browser: standin/views.test.ts.
test("two hundred views give back their textures when they close", async () => {
  const keys = severalViews();
  // Pictures of what is only hidden stay after the first time.
  await open(play, ...keys);
  const before = await settle();
  for (let round = 0; round < ROUNDS; round++) {
    expect(await open(play, ...keys)).toBeGreaterThan(200);
    await closeAll(play);
  }
  const after = await settle();
  // A picture that stays may come to lie on another shared texture than before.
  before.textures += 1;
  // Notices that scroll by at home come and go.
  before.pictures += 3;
  before.textTextures += 10;
  const growth = grown(before, after, ["textures", "pictures", "textTextures"]);
  const pictures = growth.length ? after.held.filter((path) => !before.held.includes(path)) : [];
  expect({ growth, pictures }).toEqual({ growth: [], pictures: [] });
}, 600_000);
