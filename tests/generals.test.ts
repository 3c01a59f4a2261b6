/*
 * Recruits ten generals, puts one of them in the team and raises another by a star. Each step uses
 * what the one before left on the screen, so their order matters.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start("?guide=0");
});
afterAll(() => play.end());

const force = async () => Number((await play.find("lblForce")).text);

test("ten are recruited, a newcomer joins the team, and a star raises the force", async () => {
  await play.login("newcomer");
  await play.execute("lag 700");
  await play.click("label", "点将");
  await play.click("btn10");
  await play.find("btnRecruit1");
  expect(await play.seeAll("namePlate")).toHaveLength(10);
  await play.click("lblTips");
  await play.find("lblProgress", "10/30");
  await play.click("btnClose");

  // The fan's place goes to the best of the newcomers.
  await play.click("btnCard", "", 3);
  await play.find("lblGeneral", "荀彧");
  await play.click("btnChange");
  // Only names inside general_change_item count, since lblName alone may match elsewhere; the last
  // of them is the newcomer who is then clicked and expected in the team.
  const { text: newcomer } = (
    await play.find("general_change_item").then(() => play.seeAll("lblName"))
  ).findLast(({ path }) => path.includes("general_change_item"))!;
  await play.click("lblName", newcomer);
  await play.click("btnSure");
  await play.find("lblGeneral", newcomer);

  await play.click("typeImg", "", 0);
  await play.find("lblGeneral", "许褚");
  // The force is read after the switch to this general, so that the comparison is not between two
  // different ones.
  const before = await force();
  await play.click("btnStarUp");
  await play.click("lblTips");
  await expect.poll(force).toBeGreaterThan(before);
});
