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
  await play.fingers.stroke([x, y], [x, y - 30], 60);
  const thrown = await middle();
  expect(y - thrown[1]).toBeGreaterThan(60);
  await play.fingers.stroke(thrown, [thrown[0] + 2, thrown[1]], 80);
  await expect.poll(() => play.views()).toHaveLength(3);
  expect(await middle()).toEqual(thrown);
});

test("what a lost finger lay on can be pressed by the next one", async () => {
  await closeAll(play);
  const { rect } = await play.ready("btnBag");
  const place = [rect[0] + rect[2] / 2, rect[1] + rect[3] / 2] as const;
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
