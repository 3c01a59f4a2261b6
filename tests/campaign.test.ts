/*
 * Plays one campaign win from start to finish: fight the stage, collect the idle income, then
 * claim the chapter's reward. The steps share one player and depend on their order, as each click
 * needs the state that the one before it left. Waiting for nodes to appear or vanish keeps the
 * clicks in step with the delayed answers.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  await play.login("campaigner");
  // Answers take as long as on a phone.
  await play.execute("lag 700");
});
afterAll(() => play.end());

test("a player wins a chapter's last stage, and takes the idle income and the chapter's reward", async () => {
  await play.execute("set stage 109");
  await play.click("btnPass");
  await play.find("jinbi");
  expect((await play.stats()).drawCalls).toBeLessThanOrEqual(15);

  await play.click("btnBattle");
  await play.find("lblStage", "第6-30关");
  await play.click("btnFight");
  await play.find("lblLeftTime");
  await play.execute("fight win");
  await play.click("btnExit");

  // The next chapter tells its story, once.
  await play.find("lblChapter", "第七章");
  await play.gone("battle_loading_view");
  await play.click("btnGo");
  await play.gone("btnGo");

  await play.click("btnAward");
  await play.click("btnGet");
  await play.click("lblTips");
  await play.gone("lblTips");
  await play.find("lblEmpty");
  await play.click("btnClose");
  await play.gone("btnGet");

  await play.find("chapterLabel", "5-25");
  await play.click("btnChapterAward");
  await play.click("lblTips");
  // The label moving from 5-25 to 6-30 shows that the claim was counted and the next reward is on
  // offer.
  await play.find("chapterLabel", "6-30");
  expect(await play.see("lblChapter")).toBeUndefined();
});
