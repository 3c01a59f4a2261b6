import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  // A small picture is drawn four times as fast.
  await play.page.setViewportSize({ width: 375, height: 670 });
});
afterAll(() => play.end());

/** Closes one window after the other, until only the home screen is left. */
async function goHome() {
  const closeNext = async () => {
    // It may close by itself meanwhile: no waiting for it.
    const button = await play.see("btnClose");
    if (button) await play.touch(button);
    return play.views();
  };
  await expect.poll(closeNext).toEqual(["MAIN"]);
}

/** Opens what the player's own card leads to. */
async function openFromCard(caption: string) {
  await goHome();
  await play.click("btnHead");
  await play.click("label", caption);
}

/** Runs a command in the developer console. */
async function command(line: string) {
  await play.page.evaluate(() => window.game?.open("EXCUTE"));
  await play.write("editCmd", line);
  await play.click("btnRun");
  await goHome();
}

test("a player claims a mission, uses things, checks in and talks", async () => {
  await play.login("mid");
  // The notices open one after the other.
  await play.find("title", "公 告");
  await goHome();
  await play.find("lblProgress", "将印提升至2级");
  await play.click("missionBg");
  await play.find("lblProgress", "出售30件神兵");

  // Two purses of a thousand coins.
  await play.click("btnBag");
  await play.click("lblCounts", "30");
  await play.find("item_use_view");
  await play.click("btnAdd");
  await play.click("btnUse");
  await play.find("lblCounts", "2000");
  await play.click("lblTips");
  await goHome();

  await play.click("label", "签到");
  await play.click("btnSign");
  await play.click("lblTips");
  await goHome();

  // The chat opens at this level.
  await command("$set grade 14");
  await play.click("btnChat");
  await play.write("editBox", "各位主公好");
  await play.click("btnSend");
  await play.find("lblText", "各位主公好");
  const speaker = async () => (await play.see("lblName"))?.text;
  await expect.poll(speaker).not.toContain("您");
});

test("a new avatar, a new name and silence are kept", async () => {
  await openFromCard("更换形象");
  const [before] = (await play.find("tick")).rect;
  await play.click("head_change_item", "", 1);
  await play.click("btnSure");
  await play.find("getLa", "穿戴中");
  const [chosen] = (await play.find("tick")).rect;
  expect(chosen).toBeGreaterThan(before);
  await openFromCard("改名");
  // Whoever writes a sign that no name may hold sees that before he pays.
  await play.write("edName", "二世");
  await play.page.keyboard.press("ArrowLeft");
  await play.page.keyboard.type("★☆");
  await expect.poll(() => play.page.locator("input").inputValue()).toMatch(/二\*\*世$/);
  for (let i = 0; i < 2; i++) await play.page.keyboard.press("Backspace");
  await play.click("btnSure");
  await play.find("playerName", "二世");
  await openFromCard("设 置");
  await play.click("btnMusic");
  await play.click("btnSound");

  await play.page.reload();
  await play.login("");
  await play.find("playerName", "二世");
  await openFromCard("设 置");
  await play.find("off");
  expect(await play.seeAll("off")).toHaveLength(2);
  await openFromCard("更换形象");
  // The window still slides in.
  await expect.poll(async () => (await play.find("tick")).rect[0]).toBe(chosen);
});

test("a new day begins while the player is at home", async () => {
  await goHome();
  await command("$next day");
  await play.click("label", "签到");
  await play.find("btnSign");
});
