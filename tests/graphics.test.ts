import { afterAll, beforeAll, expect, test } from "vitest";
import type { Rect } from "@/engine/geometry";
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
    // Its pictures come when they are drawn.
    while (!widths.length) await new Promise(requestAnimationFrame);
    for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
    window.game!.close("BAG");
    return Math.max(...widths);
  });
  expect(widest).toBeLessThan(2048);
});

/** A part of the screen once nothing moves in it any more. */
async function stillPicture(part: Rect): Promise<Buffer> {
  let last: Buffer | undefined;
  for (;;) {
    const picture = await pictureOf(play.page, undefined, part);
    if (last?.equals(picture)) return picture;
    last = picture;
  }
}

test("the screen is as before when the graphics context has been lost and comes back", async () => {
  await play.page.evaluate((params) => window.game!.open("SURE_TIP", params), sampleOf("SURE_TIP"));
  // The dialog without its rim, behind which the home screen moves.
  const [x, y, width, height] = (await play.ready("sure_tip_view")).rect;
  const dialog = { x: x + 20, y: y + 8, width: width - 40, height: height - 28 };
  const before = await stillPicture(dialog);
  await play.page.evaluate(async () => {
    const canvas = document.querySelector("canvas")!;
    const loser = canvas.getContext("webgl2")!.getExtension("WEBGL_lose_context")!;
    const heard = (event: string) =>
      new Promise((done) => canvas.addEventListener(event, done, { once: true }));
    const [lost, restored] = [heard("webglcontextlost"), heard("webglcontextrestored")];
    loser.loseContext();
    await lost;
    for (let i = 0; i < 10; i++) await new Promise(requestAnimationFrame);
    loser.restoreContext();
    await restored;
  });
  await expect.poll(async () => before.equals(await pictureOf(play.page, undefined, dialog))).toBe(true);
});

/** A picture of a few bytes, whatever its width and height. */
function gif(edge: number): Buffer {
  const file = Buffer.from("R0lGODlhAQABAIAAAAAAAP///ywAAAAAAQABAAACAUwAOw==", "base64");
  for (const place of [6, 8]) file.writeUInt16LE(edge, place);
  return file;
}

test("a head from the web shows if it is small and no drawing, else everybody's does", async () => {
  const heads = "https://heads.test";
  const files: Record<string, string | Buffer> = {
    [`${heads}/huge.gif`]: gif(16_000),
    [`${heads}/small.gif`]: gif(96),
    [`${heads}/drawing.svg`]: '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"/>',
  };
  await play.page.route(`${heads}/*`, (route) => {
    const contentType = route.request().url().endsWith("svg") ? "image/svg+xml" : "image/gif";
    const headers = { "Access-Control-Allow-Origin": "*" };
    return route.fulfill({ contentType, headers, body: files[route.request().url()] });
  });
  const shown = async () => {
    const pictures = await play.page.evaluate(() => window.game!.pictures());
    return pictures.filter((path) => path.startsWith(heads) || path.endsWith("/user_default"));
  };
  const everybodys = ["common/atlas/generalHead/user_default"];
  for (const [address, head] of [
    [`${heads}/huge.gif`, everybodys],
    [`${heads}/small.gif`, [`${heads}/small.gif`]],
    [`${heads}/drawing.svg`, everybodys],
  ] as const) {
    await play.execute(`set avatar ${address}`);
    await expect.poll(shown).toEqual(head);
  }
});
