/*
 * Checks what the battle map draws: the colours of shaded pixels, and the draw calls and texture
 * uploads of a fight of two hundred. For the first two tests the module setup/mapPage is built
 * into a folder of its own and opened once in a page, which they share through call(). The last
 * test starts a whole game through Play instead, to count the draw calls with the display on top.
 */
import { rmSync } from "node:fs";
import { resolve } from "node:path";
import type { Browser, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { record } from "../standin/battle/sim/record";
import { table } from "../standin/tables";
import { buildAlone, openAlone } from "../tools/alone.mjs";
import { openBrowser } from "../tools/browser.mjs";
import type * as MapPage from "./setup/mapPage";
import { Play } from "./setup/play";

/**
 * The process id keeps runs at the same time out of each other's folder.
 */
const out = resolve(import.meta.dirname, `../node_modules/.map-page-${process.pid}`);
const TABLES = `info_battle_misc info_buffs info_building info_building_res info_character info_general_head
  info_general_res info_general_star info_generals info_quality_config info_skill`.split(/\s+/);

let browser: Browser;
let page: Page;
beforeAll(async () => {
  await buildAlone({ map: resolve(import.meta.dirname, "setup/mapPage.ts") }, out);
  browser = await openBrowser();
  page = await openAlone(browser, out);
  await call("open");
});
afterAll(async () => {
  await browser.close();
  rmSync(out, { recursive: true, force: true });
});

/** Calls a function of the page's module. */
function call<Name extends keyof typeof MapPage>(name: Name, ...args: Parameters<(typeof MapPage)[Name]>) {
  // The call travels as source text, so arguments must survive JSON. The browser loads a module
  // once per address, so later calls meet the same instance that open() has prepared.
  const code = `import("/map.mjs").then((map) => map.${name}(...${JSON.stringify(args)}))`;
  return page.evaluate<Awaited<ReturnType<(typeof MapPage)[Name]>>>(code);
}

test("flash, dissolve and added light reach the pixels", async () => {
  // A precision of -1 allows a difference of less than 10 / 2 = 5, so 32 accepts values between 27
  // and 37.
  const near = (colour: number[]) => colour.map((value) => expect.closeTo(value, -1));
  expect(await call("shadedPixel", 0x200000, "flash", 0)).toEqual(near([32, 0, 0]));
  expect(await call("shadedPixel", 0x200000, "flash", 1)).toEqual(near([87, 41, 41]));
  const [red, green, blue] = await call("shadedPixel", 0x200000, "dissolve", 1);
  expect(green).toBeGreaterThan(128);
  // The dissolve's colour comes back with the pixel's own blue, 0x20 = 32, on top: the light is
  // added to the pixel, not blended with it.
  expect(await call("shadedPixel", 0x000020, "light", 1)).toEqual(near([red, green, blue + 32]));
});

test("the map of a fight of two hundred takes five draw calls at most, and sends no texture", async () => {
  const generals = (...gids: number[]) => gids.map((gTmpId) => ({ gTmpId, star: 30 }));
  const soldiers = [102, 104, 105, 107].map((sid) => ({ sid, cnt: 38, grade: 1 }));
  const army = { name: "", grade: 80, force: 1e5 };
  const fight = record(
    { ...army, soldiers, generals: generals(201008, 202012, 203009, 204008) },
    { ...army, generals: generals(201012, 202008, 203012, 204009) },
    25,
  );
  const seen = await call("measure", fight, Object.fromEntries(TABLES.map((name) => [name, table(name)])));
  expect(seen.fighters).toBeGreaterThanOrEqual(200);
  // A map that draws nothing would keep the upper limit, too.
  expect(seen.drawCalls).toBeGreaterThan(0);
  expect(seen.drawCalls).toBeLessThanOrEqual(5);
  expect(seen.uploads).toBe(0);
});

test("with the heads-up display such a fight takes fifteen at most", async () => {
  // This game belongs to the one test, so it is ended in the finally block, even when a check
  // fails.
  const play = await Play.start();
  try {
    await play.login("crowd");
    await play.execute("fight crowd");
    await play.click("btnDropAll");
    await play.find("label_normal_hurt");
    expect(
      [...(await play.seeAll("spHead")), ...(await play.seeAll("spBuilding"))].length,
    ).toBeGreaterThanOrEqual(200);
    const { drawCalls } = await play.stats();
    expect(drawCalls).toBeLessThanOrEqual(15);
  } finally {
    await play.end();
  }
});
