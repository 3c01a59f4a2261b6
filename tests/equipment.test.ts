import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

test("two quick taps buy one appraisal, and fragments become a treasure", async () => {
  await play.login("collector");
  await play.click("btnCulture");
  await play.click("lblName", "宝物");
  await play.click("caption", "鉴");
  await play.find("lblPromise", "再鉴定18次");
  const five = await play.find("btnAdvance");
  await play.touch(five);
  await play.touch(five);
  await play.click("hint");
  await play.find("lblPromise", "再鉴定13次");

  await play.click("caption", "宝", 0);
  await play.click("lblName", "青铜盾牌");
  await play.click("btnUp");
  await play.click("lblTips");
  await play.find("price", "20");
});
