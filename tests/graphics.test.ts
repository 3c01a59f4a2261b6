import { afterAll, beforeAll, expect, test } from "vitest";
import { Play, pictureOf } from "./setup/play";
import { sampleOf } from "./setup/samples";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  await play.login("graphics");
});
afterAll(() => play.end());

test("pictures that join a shared texture send their own rectangles, not the texture", async () => {
  const widest = await play.page.evaluate(async () => {
    const widths: number[] = [];
    const gl = WebGL2RenderingContext.prototype;
    const send = gl.texSubImage2D;
    gl.texSubImage2D = function (this: WebGL2RenderingContext, ...args: unknown[]) {
      widths.push((args.at(-1) as HTMLCanvasElement).width);
      Reflect.apply(send, this, args);
    };
    await window.game!.open("BAG");
    for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
    window.game!.close("BAG");
    return Math.max(...widths);
  });
  expect(widest).toBeGreaterThan(0);
  expect(widest).toBeLessThan(2048);
});

test("the screen is as before when the graphics context has been lost and comes back", async () => {
  await play.page.evaluate((params) => window.game!.open("SURE_TIP", params), sampleOf("SURE_TIP"));
  await play.page.waitForTimeout(1000);
  // The dialog without its rim, behind which the home screen moves.
  const [x, y, width, height] = (await play.find("sure_tip_view")).rect;
  const dialog = { x: x + 20, y: y + 8, width: width - 40, height: height - 28 };
  const before = await pictureOf(play.page, undefined, dialog);
  await play.page.evaluate(async () => {
    const canvas = document.querySelector("canvas")!;
    const loser = canvas.getContext("webgl2")!.getExtension("WEBGL_lose_context")!;
    loser.loseContext();
    await new Promise((done) => setTimeout(done, 1500));
    loser.restoreContext();
    await new Promise((done) => canvas.addEventListener("webglcontextrestored", done));
  });
  expect(before.equals(await pictureOf(play.page, undefined, dialog))).toBe(true);
});
