import { afterAll, beforeAll, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

test("a new player follows the finger through the first steps", async () => {
  await play.login("newcomer");
  await play.click("btnNext");
  // The drum forges a magical, and a general puts it on.
  await play.click("finger");
  await play.find("btnChange");
  // After a new login the finger finds it where it waits.
  await play.page.evaluate(() => localStorage.clear());
  await play.page.reload();
  await play.login("newcomer");
  await play.click("finger");
  await play.find("btnChange");
  await play.click("finger");
  // The mission is claimed, and the next one is there.
  await play.click("finger");
  await play.find("lblProgress", "为武将装备1件神兵");
  // The generals wait to be called.
  await play.click("finger");
  await play.find("lblDesc", "点将台");
  // The first draw is free; its card is put away, and the terrace is left.
  await play.click("btnNext");
  await play.click("finger");
  await play.find("lblTips");
  await play.click("finger");
  await play.find("lblDesc", "后免费");
  await play.click("finger");
  await play.find("lblDesc", "背包");
});
