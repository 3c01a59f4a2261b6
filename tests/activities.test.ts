/*
 * Plays a guy hunt in the browser from the first press to the emptied score of the next round,
 * then ends the activity while it is open and expects only MAIN to be left.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start("?guide=0");
});
afterAll(() => play.end());

const views = () => play.views();

test("a guy hunt's board is cleared into its next round, and the activity ends under the player's eyes", async () => {
  await play.login("hunter");
  await play.execute("lag 700");
  await play.clickInMenu("名士寻访");
  // Only the third press has to be confirmed with btnSure.
  for (const isRest of [false, false, true]) {
    await play.click("btnHunt10");
    if (isRest) await play.click("btnSure");
    await play.click("lblTips");
  }
  await play.find("lblScore", "12/12");
  await play.click("btnBox");
  await play.click("lblTips");
  await play.click("btnNext");
  await play.find("lblScore", "0/12");
  expect(await play.seeAll("tile")).toHaveLength(25);

  await play.execute("end activity guy 1");
  await expect.poll(views).toEqual(["MAIN"]);
  expect(await play.see("label", "名士寻访")).toBeUndefined();
});
