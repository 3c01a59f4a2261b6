import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";
import { closeAll, grown } from "./setup/views";

let play: Play;
const crashes: string[] = [];
beforeAll(async () => {
  play = await Play.start();
  await play.login("veteran");
  await play.hurry(4);
  play.page.on("pageerror", (error) => crashes.push(String(error)));
});
afterAll(() => play.end());

const views = () => play.views();

/** How much there is of everything that costs. A view that comes and goes ends the guide that a long rest has begun. */
async function held() {
  await play.page.evaluate(async () => {
    await window.game!.open("BAG");
    window.game!.close("BAG");
  });
  // Only then does the next rest begin, which is counted, too.
  await play.gone("bag_view");
  await play.frames(5);
  return play.stats();
}

/** Starts a fight of this kind, and waits until all are out and it runs. */
async function fight(kind: number) {
  await play.execute(`fight ${kind} 100`);
  await expect.poll(views).toContain("BATTLE");
  await expect.poll(views).not.toContain("BATTLE_LOADING");
  const dropAll = await play.see("btnDropAll");
  if (dropAll) await play.touch(dropAll);
  await play.find("btnSpeedDown");
}

/** Waits until the fight is gone, and closes what it has opened. */
async function comeHome() {
  await expect.poll(async () => (await views()).join()).not.toMatch(/\bBATTLE|RECONNECT/);
  await closeAll(play);
  await play.find("btnPass");
}

const ending =
  (command: string, ...buttons: string[]) =>
  async () => {
    if (command) await play.execute(command);
    for (const button of buttons) await play.click(button);
  };

const error = (command: string, message: string) => async () => {
  await ending(command)();
  await play.find("desc", message);
  await expect.poll(views).toEqual(["SURE_TIP", "BATTLE", "MAIN"]);
  await play.click("btnSure");
};

/** The next fight of the chain fails on its way. */
const brokenChain = (fault: string, message: string) => async () => {
  await play.execute("fight lose");
  await play.find("btnNext");
  await play.execute(`fight fault ${fault}`);
  await play.click("btnNext");
  await error("", message)();
};

/** Kinds of fights, and how each ends. */
const FIGHTS: [kind: number, end: () => Promise<void>][] = [
  [1, ending("fight win", "btnExit")],
  [2, ending("", "btnClose", "btnSure")],
  [3, ending("", "btnClose", "btnSure", "btnNext")],
  [4, ending("fight lose", "btnNext")],
  [5, brokenChain("login", "战斗登录失败(-1)")],
  [6, error("fight fault cut", "受网络影响")],
  [7, error("drop connection", "受网络影响")],
  [8, ending("fight lose", "btnExit")],
  [9, error("fight fault close", "战斗服务器维护中(3)")],
  [10, ending("fight lose", "btnExit")],
  [11, ending("fight fault error")],
  [12, ending("", "btnClose", "btnSure", "btnExit")],
  [13, ending("fight lose", "btnExit")],
  [14, ending("fight fault garbage", "btnClose", "btnSure")],
  [15, ending("fight lose", "mask")],
  [5, brokenChain("auth", "战斗房间验证失败(-1)")],
  [5, brokenChain("refused", "受网络影响")],
  [5, brokenChain("rate", "战斗数据获取失败")],
  [5, ending("fight win", "btnExit")],
  [14, error("fight fault mute", "受网络影响")],
];

async function fightAll(fights: typeof FIGHTS) {
  for (const [kind, end] of fights) {
    await fight(kind);
    await end();
    await comeHome();
  }
}

test("after twenty fights, ended in every way, the player is at home and nothing is left of them", {
  timeout: 300_000,
}, async () => {
  // The first one brings what stays for good: the letters of the numbers, the waiting cover.
  await fightAll([FIGHTS[0]]);
  const before = await held();
  // An enemy of the crusade recovers for a while, and is watched until then.
  before.globalTimers += 1;
  // Pictures that stay may have come to lie on one more shared texture.
  before.textures += 1;
  await fightAll(FIGHTS);
  await expect.poll(async () => grown(before, await held())).toEqual([]);
  expect(crashes).toEqual([]);
});
