/*
 * Drives strokes and taps through the cases where a flick, a lost finger, a composing keyboard or
 * a closing fight could make the game misread them. The tests share one logged-in player, so those
 * after the first begin by closing the views that are still open. Places are worked out from a
 * node's rectangle on the page, as the strokes need points and not names.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";
import { closeAll } from "./setup/views";

let play: Play;
beforeAll(async () => {
  play = await Play.start("?guide=0");
  await play.login("veteran");
});
afterAll(() => play.end());

test("a flick throws a list, and the tap that follows presses a thing there without moving it", async () => {
  await play.click("btnBag");
  const middle = async () => {
    const { rect } = await play.ready("lblCounts", "320");
    return [rect[0] + rect[2] / 2, rect[1] + rect[3] / 2] as const;
  };
  const [x, y] = await middle();
  // The finger travels only 30 up but the list must move more than 60, so over half of the way has
  // to come from the throw.
  await play.fingers.stroke([x, y], [x, y - 30], 60);
  const thrown = await middle();
  expect(y - thrown[1]).toBeGreaterThan(60);
  // Two pixels aside still count as a tap: a third view opens, and the list stays where it
  // stopped.
  await play.fingers.stroke(thrown, [thrown[0] + 2, thrown[1]], 80);
  await expect.poll(() => play.views()).toHaveLength(3);
  expect(await middle()).toEqual(thrown);
});

test("what a lost finger lay on can be pressed by the next one", async () => {
  await closeAll(play);
  const { rect } = await play.ready("btnBag");
  const place = [rect[0] + rect[2] / 2, rect[1] + rect[3] / 2] as const;
  // Stopped in the capture phase at the window, this one pointerup does not reach listeners
  // further down or added later, so for them the finger never lifts.
  await play.page.evaluate(() => {
    const swallow = (event: Event) => event.stopImmediatePropagation();
    window.addEventListener("pointerup", swallow, { capture: true, once: true });
  });
  await play.fingers.stroke(place, place, 80);
  await play.frames(5);
  expect(await play.views()).toEqual(["MAIN"]);
  await play.fingers.stroke(place, place, 80);
  await expect.poll(() => play.views()).toContain("BAG");
});

test("a finger on a button means the words that the keyboard still composes, unless the player has yet to see them cut", async () => {
  await closeAll(play);
  const keyboard = await play.page.context().newCDPSession(play.page);
  const write = async (text: string) => {
    await play.click("edName");
    await play.page.keyboard.press("ControlOrMeta+a");
    const [selectionStart, selectionEnd] = [text.length, text.length];
    await keyboard.send("Input.imeSetComposition", { text, selectionStart, selectionEnd });
  };
  const confirm = async () => {
    const { rect } = await play.ready("btnSure");
    const place = [rect[0] + rect[2] / 2, rect[1] + rect[3] / 2] as const;
    await play.fingers.stroke(place, place, 80);
  };
  await play.page.evaluate(() => void window.game!.open("REVISE_NAME"));
  // Eleven signs are cut to the seven of "Zhao Zi", and the window stays open, so that the player
  // sees this before confirming again.
  await write("Zhao Zilong");
  await confirm();
  await play.find("edName", "Zhao Zi");
  await play.frames(5);
  expect(await play.views()).toContain("REVISE_NAME");
  await write("Zilong");
  await confirm();
  await play.find("playerName", "Zilong");
});

test("whoever deploys through the end of a fight sees what it has brought", async () => {
  await closeAll(play);
  await play.execute("fight 15 100");
  const [left, top, width, height] = (await play.find("spDropArea")).rect;
  // The whole map is his: each tap is far from the one before.
  const deploy = async (place: number) => {
    // Places 0, 1 and 2 fall at 20, 50 and 80 percent of the width, then it starts over.
    const spot = [left + width * (0.2 + 0.3 * (place % 3)), top + height / 2] as const;
    await play.fingers.stroke(spot, spot, 80);
  };
  const pace = (haste: number) =>
    play.page.evaluate((haste) => {
      window.haste = haste;
      return performance.now();
    }, haste);
  await deploy(0);
  // The game's time goes slowly, so that a machine that stands still for a moment makes no pause in which he looks up.
  await pace(0.25);
  await play.execute("fight win");
  for (let place = 1; !(await play.see("lblTotalScore")); place++) await deploy(place);
  const seen = await pace(0.25);
  // Taps go on for 600 milliseconds of the page's clock and the score must survive them, while the
  // single tap after the pause below has to close the fight.
  for (let place = 0; (await pace(0.25)) < seen + 600; place++) await deploy(place);
  expect(await play.see("lblTotalScore")).toBeDefined();
  await pace(1);
  await play.frames(12);
  await deploy(0);
  await expect.poll(() => play.views()).not.toContain("BATTLE");
});
