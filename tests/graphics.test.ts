/*
 * Checks on a real canvas how pictures reach the graphics card, how the display follows the
 * window, how a lost context recovers and which heads from the web are shown. The tests look from
 * outside: they wrap browser functions inside the page, compare screenshots or ask window.game
 * what is drawn. Those that resize a window or lose a context use a player of their own and close
 * its page, so that the shared one stays as it was.
 */
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import type { Rect } from "@/engine/geometry";
import { Play, pictureOf } from "./setup/play";
import { open } from "./setup/views";

let play: Play;
beforeAll(async () => {
  play = await Play.start();
  await play.login("graphics");
});
afterAll(() => play.end());

test("the graphics card gets each picture alone, and no canvas is kept beside it", async () => {
  const { sent, kept } = await play.page.evaluate(async () => {
    const canvases = new Set<HTMLCanvasElement>();
    const sent: number[] = [];
    const gl = WebGL2RenderingContext.prototype;
    const send = gl.texSubImage2D;
    gl.texSubImage2D = function (this: WebGL2RenderingContext, ...args: unknown[]) {
      const canvas = args.at(-1) as HTMLCanvasElement;
      canvases.add(canvas);
      sent.push(canvas.width);
      Reflect.apply(send, this, args);
    };
    await window.game!.open("BAG");
    // Its pictures come when they are drawn.
    while (!sent.length) await new Promise(requestAnimationFrame);
    for (let i = 0; i < 3; i++) await new Promise(requestAnimationFrame);
    gl.texSubImage2D = send;
    window.game!.close("BAG");
    // The canvases' widths are read only now, after the bag is closed: one that was shrunk after
    // its upload passes, one still 1024 wide does not. The loop above makes sure of at least one
    // entry, as Math.max of nothing is -Infinity and would pass.
    return { sent: Math.max(...sent), kept: Math.max(...[...canvases].map(({ width }) => width)) };
  });
  expect(sent).toBeLessThan(1024);
  // Texts wait on small ones for the next words.
  expect(kept).toBeLessThan(1024);
});

test("the picture follows the window: at once, to a display with other pixels, and after writing", async () => {
  const player = await play.another();
  const { page } = player;
  const size = () => page.evaluate(() => document.querySelector("canvas")!.getBoundingClientRect().height);
  await player.login("window");
  // Another width or height of the canvas empties it, and the display shows it as it is after the observers.
  await page.evaluate(() => {
    const canvas = document.querySelector("canvas")!;
    const gl = canvas.getContext("webgl2")!;
    const { set, get } = Object.getOwnPropertyDescriptor(HTMLCanvasElement.prototype, "width")!;
    let isEmpty = false;
    // The canvas gets a width of its own that hides the prototype's but still calls it, so
    // assignments are noticed while the canvas resizes as before.
    Object.defineProperty(canvas, "width", {
      get,
      set(width) {
        set!.call(canvas, width);
        isEmpty = true;
      },
    });
    const { clear } = gl;
    gl.clear = (mask) => {
      isEmpty = false;
      clear.call(gl, mask);
    };
    // Observers are told in the order of their making, so this late one sees the canvas as earlier
    // ones left it: "false" means that it was cleared for a new frame after its width was last
    // set.
    new ResizeObserver(() => canvas.setAttribute("data-empty", `${isEmpty}`)).observe(document.body);
  });
  await page.setViewportSize({ width: 375, height: 600 });
  await expect.poll(size).toBe(600);
  expect(await page.getAttribute("canvas", "data-empty")).toBe("false");

  const session = await page.context().newCDPSession(page);
  const display = { width: 375, height: 600, deviceScaleFactor: 2, mobile: false };
  await session.send("Emulation.setDeviceMetricsOverride", display);
  // The window keeps its 375 by 600, so only the pixel ratio has changed: 600 times 2 gives 1200
  // canvas pixels.
  await expect.poll(() => page.evaluate(() => document.querySelector("canvas")!.height)).toBe(1200);

  await open(player, "CHAT");
  await player.click("editBox");
  // While the box is being written in, a lower window must not shrink the picture: it stays at 600
  // and becomes 500 once the chat is closed.
  await session.send("Emulation.setDeviceMetricsOverride", { ...display, height: 500 });
  await player.frames(3);
  expect(await size()).toBe(600);
  await player.click("btnClose");
  await expect.poll(size).toBe(500);
  await page.close();
});

/** A part of the screen once nothing moves in it any more. */
async function stillPicture(page: Page, part: Rect): Promise<Buffer> {
  // Two equal pictures in a row end the loop; a part that never rests would keep it running until
  // the test times out.
  let last: Buffer | undefined;
  for (;;) {
    const picture = await pictureOf(page, undefined, part);
    if (last?.equals(picture)) return picture;
    last = picture;
  }
}

const places: [place: string, node: string, go: (player: Play) => Promise<unknown>][] = [
  ["a dialog over home", "sure_tip_view", (player) => open(player, "SURE_TIP")],
  ["a full screen", "btnClose", (player) => open(player, "GENERAL")],
  ["a fight", "btnClose", (player) => player.execute("fight crowd").then(() => player.find("spDropArea"))],
];
test.each(places)(
  "%s is as before when the graphics context has been lost and comes back",
  async (...place) => {
    const [name, node, go] = place;
    const player = await play.another();
    const { page } = player;
    await player.login(name);
    await go(player);
    // Around it the game moves.
    const [x, y, width, height] = (await player.ready(node)).rect;
    // The middle half in each direction, from 100 to 300 of a node 400 wide, leaves out its edges
    // and what moves around it.
    const middle = { x: x + width / 4, y: y + height / 4, width: width / 2, height: height / 2 };
    const before = await stillPicture(page, middle);
    await page.evaluate(async () => {
      const canvas = document.querySelector("canvas")!;
      const loser = canvas.getContext("webgl2")!.getExtension("WEBGL_lose_context")!;
      const heard = (event: string) =>
        new Promise((done) => canvas.addEventListener(event, done, { once: true }));
      // Both promises are made before the context is lost, so that neither event can be missed.
      const [lost, restored] = [heard("webglcontextlost"), heard("webglcontextrestored")];
      loser.loseContext();
      await lost;
      for (let i = 0; i < 10; i++) await new Promise(requestAnimationFrame);
      loser.restoreContext();
      await restored;
    });
    await expect.poll(async () => before.equals(await pictureOf(page, undefined, middle))).toBe(true);
    await page.close();
  },
);

/** A picture of a few bytes, whatever its width and height. */
function gif(edge: number): Buffer {
  const file = Buffer.from("R0lGODlhAQABAIAAAAAAAP///ywAAAAAAQABAAACAUwAOw==", "base64");
  // GIF keeps its width and height as 16-bit little-endian numbers at bytes 6 and 8, so 16,000 by
  // 16,000 can be claimed without a single byte more.
  for (const place of [6, 8]) file.writeUInt16LE(edge, place);
  return file;
}

test("a head from the web shows if it is small and no drawing, else everybody's does", async () => {
  const heads = "https://heads.test";
  const files: Record<string, string | Buffer> = {
    [`${heads}/huge.gif`]: gif(16_000),
    [`${heads}/small.gif`]: gif(96),
    [`${heads}/large.gif`]: gif(1000),
    [`${heads}/drawing.svg`]: '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"/>',
  };
  await play.page.route(`${heads}/*`, (route) => {
    const contentType = route.request().url().endsWith("svg") ? "image/svg+xml" : "image/gif";
    const headers = { "Access-Control-Allow-Origin": "*" };
    return route.fulfill({ contentType, headers, body: files[route.request().url()] });
  });
  const unpacked = await play.page.evaluateHandle(() => {
    const unpacked: ImageBitmap[] = [];
    const unpack = window.createImageBitmap;
    // Collects the bitmaps that the page unpacks from here on, so that their widths can be read at
    // the end; a closed one would count as 0.
    window.createImageBitmap = async (...args: unknown[]) => {
      const bitmap: ImageBitmap = await Reflect.apply(unpack, window, args);
      unpacked.push(bitmap);
      return bitmap;
    };
    return unpacked;
  });
  const shown = async () => {
    const pictures = await play.page.evaluate(() => window.game!.pictures());
    return pictures.filter((path) => path.startsWith(heads) || path.endsWith("/user_default"));
  };
  const everybodys = ["common/atlas/generalHead/user_default"];
  // The order makes changes visible: after small.gif the drawing has to bring everybody's head
  // back, and large.gif has to replace that again.
  for (const [address, head] of [
    [`${heads}/huge.gif`, everybodys],
    [`${heads}/small.gif`, [`${heads}/small.gif`]],
    [`${heads}/drawing.svg`, everybodys],
    [`${heads}/large.gif`, [`${heads}/large.gif`]],
  ] as const) {
    await play.execute(`set avatar ${address}`);
    await expect.poll(shown).toEqual(head);
  }
  // They are kept to be drawn anew, so none is larger than any display shows it.
  const kept = await unpacked.evaluate((all) => Math.max(...all.map(({ width }) => width)));
  expect(kept).toBe(256);
});
