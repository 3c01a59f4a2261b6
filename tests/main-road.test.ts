/*
 * Leads one player home and keeps him there while the server is killed and started again. The
 * second test goes on where the first has ended.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

test("a player reaches the home screen, though the server restarts on the way", async () => {
  await play.write("edUser", "tester");
  await play.click("server_item");
  await play.find("host_item");
  await play.killServer();
  await play.click("host_item");
  await play.startServer();
  await play.home();
});

test("a player at home goes on when the server restarts", async () => {
  await play.page.evaluate(() => {
    window.name = "the same page";
  });
  await play.killServer();
  // The client must have noticed the loss before the server comes back.
  await play.find("words", "游戏重连中...");
  await play.startServer();
  await play.home();
  expect(await play.page.evaluate(() => window.name)).toBe("the same page");
});
