/*
 * Lets the forge run by itself with its filters set until it offers a better piece, then wears
 * that piece and compares the force before and after. The force is read before the forge is set
 * up, since it is the measure for the last check.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

test("the forge works by itself until a stronger piece stops it, which raises the force", async () => {
  await play.login("smith");
  await play.execute("lag 700");
  await play.execute("forge level 20");
  const force = async () => Number.parseFloat((await play.find("attack")).text);
  const before = await force();

  await play.click("btnSetUp");
  await play.click("btnSelect", "", 0);
  await play.click("lblName", "紫色以上");
  for (const name of ["btnForceTaick", "btnNumTick", "btnStart"]) await play.click(name);

  await play.find("better");
  await play.click("btnChange");
  await play.find("selfBetter");
  expect(await play.see("new")).toBeUndefined();
  await play.click("btnOut");
  await expect.poll(force).toBeGreaterThan(before);
});
