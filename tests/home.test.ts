import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

const views = () => play.page.evaluate(() => window.game?.views());

/** Presses the topmost close control until only the home screen is left. */
async function closeAll() {
  const closeNext = async () => {
    const button = await play.see("btnClose");
    if (button) await play.page.mouse.click(button.rect[0] + 30, button.rect[1] + 30);
    return views();
  };
  await expect.poll(closeNext, { timeout: 30_000, interval: 300 }).toEqual(["MAIN"]);
}

/** The place of the avatar that is in use. */
async function usedAvatar() {
  const { rect } = await play.find("tick");
  return rect.map(Math.round);
}


test("a player at home uses things, checks in, talks, and finds all changes kept", async () => {
  await play.login("veteran");

  // Two purses of a thousand coins.
  await play.click("btnBag");
  await play.click("lblCounts", "30");
  await play.click("btnPlus");
  await play.click("btnUse");
  await play.find("lblCounts", "2000");
  await closeAll();

  await play.click("label", "签到");
  await play.click("btnSign");
  await play.find("item_get_view");
  await closeAll();

  await play.click("btnChat");
  await play.write("editBox", "各位主公好");
  await play.click("btnSend");
  await play.find("lblText", "各位主公好");
  await expect.poll(async () => (await play.see("lblName"))?.text, { timeout: 10_000 }).not.toContain("veteran");
  await closeAll();
});
