import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

/** How long a slow machine may take, in milliseconds, and how often it is asked. */
const PATIENCE = { timeout: 30_000, interval: 100 };

let play: Play;
beforeAll(async () => {
  play = await Play.start();
});
afterAll(() => play.end());

/** All nodes with this name and these words that can be seen. */
async function all(name: string, text = "") {
  const nodes = await play.page.evaluate(() => window.game?.nodes() ?? []);
  return nodes.filter((node) => node.name === name && node.text.includes(text));
}

async function touch([x, y, width, height]: readonly number[]) {
  await play.page.mouse.click(x + width / 2, y + height / 2);
}

/** Presses the topmost of these nodes, or the one at this place, as soon as it stands still. */
async function press(name: string, text = "", place = -1) {
  let rect: readonly number[] = [];
  const standsStill = async () => {
    const before = rect.join();
    rect = (await all(name, text)).at(place)?.rect ?? [];
    return rect.length > 0 && rect.join() === before;
  };
  await expect.poll(standsStill, PATIENCE).toBe(true);
  await touch(rect);
}

async function write(name: string, words: string) {
  await press(name);
  await play.page.keyboard.type(words);
}

/** Closes one window after the other, until only the home screen is left. */
async function goHome() {
  const closeNext = async () => {
    const button = await play.see("btnClose");
    if (button) await touch(button.rect);
    return play.page.evaluate(() => window.game?.views());
  };
  await expect.poll(closeNext, PATIENCE).toEqual(["MAIN"]);
}

/** Opens what the player's own card leads to. */
async function openFromCard(caption: string) {
  await goHome();
  await press("btnHead");
  await press("label", caption);
}

/** Runs a command in the developer console. */
async function command(line: string) {
  await play.page.evaluate(() => window.game?.open("EXCUTE"));
  await write("editCmd", line);
  await press("btnRun");
  await goHome();
}

test("a player claims a mission, uses things, checks in and talks", async () => {
  await play.login("mid");
  // The notices open one after the other.
  await play.find("title", "公 告");
  await goHome();
  await play.find("lblProgress", "将印提升至2级");
  await press("missionBg");
  await play.find("lblProgress", "攻城掠地1次");

  // Two purses of a thousand coins.
  await press("btnBag");
  await press("lblCounts", "30");
  await press("btnPlus");
  await press("btnUse");
  await play.find("lblCounts", "2000");
  await press("lblTips");
  await goHome();

  await press("label", "签到");
  await press("btnSign");
  await press("lblTips");
  await goHome();

  // The chat opens at this level.
  await command("$set grade 14");
  await press("btnChat");
  await write("editBox", "各位主公好");
  await press("btnSend");
  await play.find("lblText", "各位主公好");
  const speaker = async () => (await play.see("lblName"))?.text;
  await expect.poll(speaker, PATIENCE).not.toContain("您");
});

test("a new avatar, a new name and silence are kept", async () => {
  await openFromCard("更换形象");
  const [before] = (await play.find("tick")).rect;
  await press("head_change_item", "", 1);
  await press("btnSure");
  await play.find("getLa", "穿戴中");
  const [chosen] = (await play.find("tick")).rect;
  expect(chosen).toBeGreaterThan(before);
  await openFromCard("改名");
  await write("edName", "二世");
  await press("btnSure");
  await play.find("playerName", "二世");
  await openFromCard("设 置");
  await press("btnMusic");
  await press("btnSound");

  await play.page.reload();
  await play.login("");
  await play.find("playerName", "二世");
  await openFromCard("设 置");
  await play.find("off");
  expect(await all("off")).toHaveLength(2);
  await openFromCard("更换形象");
  expect((await play.find("tick")).rect[0]).toBe(chosen);
});

test("a new day begins while the player is at home", async () => {
  await goHome();
  await command("$next day");
  await press("label", "签到");
  await play.find("btnSign");
});
