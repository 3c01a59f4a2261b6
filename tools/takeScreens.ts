import { mkdirSync, writeFileSync } from "node:fs";
import { resolve } from "node:path";
import type { Page } from "playwright-core";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Play } from "../tests/setup/play";
import { layoutFaults } from "./layoutFaults";

const OUT = resolve(import.meta.dirname, "../screens");
/** Milliseconds that an opening view moves. */
const SETTLE = 700;
/** Milliseconds after which a view that does not open is given up. */
const PATIENCE = 10_000;
/** Columns and width of a picture on the sheet of all. */
const SHEET = { columns: 12, width: 180 };

const samples = import.meta.glob<{ default: unknown }>("../assets/**/*.sample.ts", { eager: true });

type Key = keyof typeof ViewConfig;
/** Covers that stand over others or end the game are no screens to look at. */
const NO_SCREENS = new Set<Key>(["MAIN", "LOADING"]);

/** What the view is shown with: the sample beside its layout, if there is one. */
function sampleOf(key: Key): unknown {
  const { path } = ViewConfig[key];
  const file = Object.keys(samples).find((name) => name.endsWith(`/${path}.sample.ts`));
  return file && samples[file].default;
}

/** Takes pictures of these views, or of all; answers what is wrong with any of them. */
export async function takeScreens(names: string[]): Promise<string[]> {
  const known = Object.keys(ViewConfig) as Key[];
  const faults = names
    .filter((name) => !known.includes(name as Key))
    .map((name) => `there is no view ${name}`);
  const keys = known.filter((key) => (names.length ? names.includes(key) : !NO_SCREENS.has(key)));
  mkdirSync(OUT, { recursive: true });

  const play = await Play.start();
  const { page } = play;
  let errors: string[] = [];
  page.on("pageerror", (error) => errors.push(error.message));
  page.on("console", (message) => {
    if (message.type() === "error") errors.push(message.text());
  });
  try {
    await play.login("screens");
    for (const key of keys) {
      errors = [];
      const opening = page.evaluate(([key, params]) => window.game?.open(key as Key, params), [
        key,
        sampleOf(key),
      ] as const);
      await within(opening).catch((error: Error) => errors.push(error.message));
      await page.waitForTimeout(SETTLE);
      await page.screenshot({ path: resolve(OUT, `${key}.png`) });
      const nodes = (await page.evaluate(() => window.game?.nodes())) ?? [];
      const name = ViewConfig[key].path.split("/").at(-1);
      const own = nodes.filter((node) => node.path.includes(`/${name}/`));
      errors.push(...layoutFaults(own, page.viewportSize()!));
      faults.push(...errors.map((error) => `${key}: ${error}`));
      await page.evaluate((key) => window.game?.close(key), key);
      await page.waitForTimeout(200);
    }
    await writeSheet(page, keys);
  } finally {
    await play.end();
  }
  console.log(`${keys.length} screens in ${OUT}`);
  return faults;
}

/** Fails when the work takes longer than anybody would wait. */
function within(work: Promise<unknown>): Promise<unknown> {
  const late = new Promise((_, reject) => setTimeout(() => reject(new Error("does not open")), PATIENCE));
  return Promise.race([work, late]);
}

/** One picture with all screens side by side. */
async function writeSheet(page: Page, keys: Key[]) {
  const { columns, width } = SHEET;
  await page.setViewportSize({ width: columns * (width + 8), height: 800 });
  const cells = keys.map(
    (key) => `<figure><img src="file://${OUT}/${key}.png"><figcaption>${key}</figcaption></figure>`,
  );
  const file = resolve(OUT, "all.html");
  writeFileSync(
    file,
    `<style>body{margin:0;background:#223;color:#fff;font:11px sans-serif;display:flex;flex-wrap:wrap}
     figure{margin:4px;width:${width}px}img{width:100%}figcaption{overflow:hidden}</style>${cells.join("")}`,
  );
  await page.goto(`file://${file}`);
  await page.screenshot({ path: resolve(OUT, "all.png"), fullPage: true });
}
