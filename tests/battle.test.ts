/*
 * Fights in the browser as a player would: a stage won by hand, which the next one follows, and a
 * fight that runs on while the page is hidden. Both tests share one game and login, and the first
 * ends at MAIN, where the second starts its own fight. The list of errors is shared as well and
 * never emptied, so an error in the first test also fails the second.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { RATE } from "../standin/battle/sim/Field";
import { Play } from "./setup/play";

let play: Play;
const errors: string[] = [];
beforeAll(async () => {
  // The player deploys by hand.
  play = await Play.start("", 'localStorage.setItem("unity_auto_drop_soldier", "0")');
  await play.login("fighter");
  play.page.on("console", (line) => line.type() === "error" && errors.push(line.text()));
  play.page.on("pageerror", (error) => errors.push(String(error)));
});
afterAll(() => play.end());

const views = () => play.views();
const atHome = () => expect.poll(views).toEqual(["MAIN"]);
const inFight = () => expect.poll(views).toEqual(["BATTLE", "MAIN"]);
const soldiersLeft = async () => Number.parseInt((await play.find("leftCount")).text, 10);
const secondsLeft = async () => {
  // "1:30" becomes 60 * 1 + 30 = 90.
  const [minutes, seconds] = (await play.find("lblLeftTime")).text.split(":").map(Number);
  return 60 * minutes + seconds;
};

function hide(hidden: boolean) {
  return play.page.evaluate((value) => {
    // An own property covers the browser's getter, and has to be configurable so that the next
    // call can define it again. Setting it fires no event, hence the one sent by hand.
    Object.defineProperty(document, "hidden", { value, configurable: true });
    document.dispatchEvent(new Event("visibilitychange"));
  }, hidden);
}

test("a stage is deployed by touch, by holding and all at once, won, and the next, which follows by itself, left", async () => {
  await play.click("btnPass");
  await play.click("btnBattle");
  await play.click("btnFight");
  await inFight();
  const stage = (await play.find("lblLayer")).text;
  const [x, y, width, height] = (await play.find("spDropArea")).rect;
  const all = await soldiersLeft();

  // This touch lies 20 outside the edge of the drop area, the next one inside it.
  await play.tap(x + width / 2, y - 20);
  await play.tap(x + width / 4, y + height / 2);
  await play.find("barEnergy");
  await play.click("leftCount");
  const finger = play.fingers.down([x + width / 2, y + height / 2]);
  // The 1 leaves room for the soldier of the touch before, so holding has to deploy at least one
  // more.
  await expect.poll(soldiersLeft).toBeLessThan(all - 1);
  await play.fingers.up(finger);
  await play.click("btnDropAll");
  await expect.poll(soldiersLeft).toBe(0);

  await play.click("btnSpeedDown");
  await play.click("btnSpeedUp");
  const { drawCalls } = await play.stats();
  expect(drawCalls).toBeLessThanOrEqual(15);
  await play.execute("fight win");
  await play.find("nextTime", "秒后自动挑战");
  await play.find("spDropArea");
  await inFight();
  expect((await play.find("lblLayer")).text).not.toBe(stage);
  await play.click("btnClose");
  await atHome();
  expect(errors).toEqual([]);
});

test("a fight goes on in the background and is caught up with; its defeat shows ways to grow", async () => {
  // The wait begins before the fight does, because a socket that opens earlier than the listener
  // would be missed. It is awaited only further down.
  const battle = play.page.waitForEvent("websocket", (socket) => socket.url().endsWith("/battle"));
  await play.execute("fight 14 400");
  await play.find("btnSpeedDown");
  await hide(true);
  const before = await secondsLeft();
  let frames = 0;
  (await battle).on("framereceived", () => frames++);
  await expect.poll(() => frames).toBeGreaterThan(5 * RATE);
  // Frames have arrived, yet the clock on the screen stands still while the page is hidden. Once
  // shown, it has to jump: from 90 to 86 or less.
  expect(await secondsLeft()).toBe(before);
  await hide(false);
  expect(await secondsLeft()).toBeLessThan(before - 3);
  await play.execute("fight lose");
  await play.click("lblName", "武将");
  await expect
    .poll(async () => (await views()).length === 2 && !(await views()).includes("BATTLE"))
    .toBe(true);
  expect(errors).toEqual([]);
});
