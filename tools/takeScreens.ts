import { mkdirSync } from "node:fs";
import { resolve } from "node:path";
import type { Page } from "playwright-core";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Play, pictureOf } from "../tests/setup/play";
import { sampleOf, type ViewKey } from "../tests/setup/samples";
import { drawSheet, type Screen } from "./drawSheet";
import { layoutFaults } from "./layoutFaults";

const OUT = resolve(import.meta.dirname, "../screens");
/** What an opening view needs to come to rest: slow machines show few frames in that time. */
const SETTLE = { ms: 500, frames: 5 };
/** Milliseconds after which a view that does not open is given up. */
const PATIENCE = 10_000;
/** Players who look at the views side by side. */
const PLAYERS = 4;

/** The login is there before the others can be opened; home and covers lie below or above them all. */
const NOT_OPENED = new Set<ViewKey>(["LOGIN", "MAIN", "LOADING"]);

/** Takes pictures of these views, or of all; answers what is wrong with any of them. */
export async function takeScreens(names: string[]): Promise<string[]> {
  const known = Object.keys(ViewConfig) as ViewKey[];
  const wanted = known.filter((key) => !names.length || names.includes(key));
  mkdirSync(OUT, { recursive: true });

  const play = await Play.start();
  const screens: Screen[] = [];
  try {
    // All of them come at half the size, or it would take too long.
    if (names.length) await play.page.setViewportSize({ width: 750, height: 1340 });
    await play.find("server_item");
    if (wanted.includes("LOGIN")) screens.push(await look(play.page, "LOGIN", async () => {}));
    const queue = wanted.filter((key) => !NOT_OPENED.has(key));
    const players = [play];
    while (players.length < Math.min(PLAYERS, queue.length)) players.push(await play.another());
    await Promise.all(
      players.map(async ({ page }, i) => {
        await players[i].login(`screens${i}`);
        for (let key = queue.shift(); key; key = queue.shift()) screens.push(await openView(page, key));
      }),
    );
    screens.sort((a, b) => known.indexOf(a.key) - known.indexOf(b.key));
    await drawSheet(play.page, OUT, screens);
  } finally {
    await play.end();
  }
  console.log(`${screens.length} screens in ${OUT}`);
  const unknown = names.filter((name) => !(name in ViewConfig)).map((name) => `there is no view ${name}`);
  return [...unknown, ...screens.flatMap(({ key, faults }) => faults.map((fault) => `${key}: ${fault}`))];
}

/** Opens a view over the home screen, looks at it and closes it with all that it has opened. */
async function openView(page: Page, key: ViewKey): Promise<Screen> {
  const screen = await look(page, key, () =>
    page.evaluate(([key, params]) => window.game?.open(key, params), [key, sampleOf(key)] as const),
  );
  await page.evaluate(() => {
    for (const key of window.game?.views() ?? []) if (key !== "MAIN") window.game?.close(key);
  });
  return screen;
}

/** Takes the picture of a view and finds what is wrong with it; errors count from its opening on. */
async function look(page: Page, key: ViewKey, open: () => Promise<void>): Promise<Screen> {
  const faults: string[] = [];
  const onError = (error: Error) => faults.push(error.message);
  const onMessage = (message: { type(): string; text(): string }) => {
    if (message.type() === "error") faults.push(message.text());
  };
  page.on("pageerror", onError).on("console", onMessage);
  await within(open()).catch(onError);
  await page.evaluate(async ({ ms, frames }) => {
    const pause = new Promise((done) => setTimeout(done, ms));
    for (let i = 0; i < frames; i++) await new Promise(requestAnimationFrame);
    await pause;
  }, SETTLE);
  await pictureOf(page, resolve(OUT, `${key}.png`));
  const nodes = (await page.evaluate(() => window.game?.nodes())) ?? [];
  const name = ViewConfig[key].path.split("/").at(-1);
  const own = nodes.filter((node) => node.path.includes(`/${name}/`));
  faults.push(...layoutFaults(own, page.viewportSize()!));
  const cut = (await page.evaluate(() => window.cutTexts?.())) ?? [];
  faults.push(...cut.filter((text) => text.includes(`/${name}/`)).map((text) => `${text} is cut`));
  page.off("pageerror", onError).off("console", onMessage);
  return { key, faults };
}

/** Fails when the work takes longer than anybody would wait. */
function within(work: Promise<unknown>): Promise<unknown> {
  const late = new Promise((_, reject) => setTimeout(() => reject(new Error("does not open")), PATIENCE));
  return Promise.race([work, late]);
}
