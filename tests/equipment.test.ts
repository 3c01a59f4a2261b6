/*
 * Checks that appraisals are counted correctly, once under delayed answers and once when the means
 * run out midway. Each test logs in its own player, so neither depends on what the other has
 * spent.
 */
import { afterAll, beforeAll, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

test("two quick taps buy one appraisal, and fragments become a treasure", async () => {
  await play.login("collector");
  await play.execute("lag 700");
  await play.click("btnCulture");
  await play.click("lblName", "宝物");
  await play.click("caption", "鉴");
  await play.find("lblPromise", "再鉴定18次");
  // The button is looked up once, so that the second tap can land while the first answer is still
  // on its way. One purchase of five takes 18 to 13; two would leave 8.
  const five = await play.ready("btnAdvance");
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

test("bonds that could rise before the login show their dot, and a stone that is lacking is bought on the way", async () => {
  const other = await play.another();
  await other.login("patron");
  await other.click("btnCulture");
  await other.click("lblName", "宝物");
  await other.find("collectRed");

  await other.click("caption", "鉴");
  // Each purchase takes five off: 13, 8, then 3 once the lacking stone is bought.
  for (const left of [13, 8]) {
    await other.click("btnAdvance");
    await other.find("lblPromise", `再鉴定${left}次`);
    await other.click("hint");
    await other.gone("hint");
  }
  await other.click("btnAdvance");
  await other.click("btnSure");
  await other.find("lblPromise", "再鉴定3次");
  await other.find("count", "2700");
});
