// Measures what the client must be fast at, each figure as a ratio to a baseline in the same run: every `*.bench.ts`.
import { readdirSync, rmSync } from "node:fs";
import { basename, resolve } from "node:path";
import process from "node:process";
import { pathToFileURL } from "node:url";
import { buildAlone, openAlone } from "./alone.mjs";
import { openBrowser } from "./browser.mjs";

const root = resolve(import.meta.dirname, "..");
const out = resolve(root, "node_modules/.bench");
/** How many pages measure a figure of the browser. */
const PAGES = 5;

const wanted = process.argv.slice(2);
const files = ["src", "art", "standin", "tests"]
  .flatMap((folder) =>
    readdirSync(resolve(root, folder), { recursive: true }).map((path) => resolve(root, folder, path)),
  )
  .filter(
    (path) => path.endsWith(".bench.ts") && (!wanted.length || wanted.some((word) => path.includes(word))),
  );
const input = Object.fromEntries(files.map((path) => [basename(path, ".bench.ts"), path]));

await buildAlone(input, out);

// Lets PixiJS load without a browser.
globalThis.navigator ??= { userAgent: "node" };

let browser;

/** The ratio as pages of the browser measure it: each compiles the code a little differently, so the middle one counts. */
async function runInBrowser(name) {
  browser ??= await openBrowser();
  const ratios = [];
  for (let i = 0; i < PAGES; i++) ratios.push(await runInPage(name));
  return ratios.sort((a, b) => a - b)[PAGES >> 1];
}

async function runInPage(name) {
  const page = await openAlone(browser, out);
  const ratio = await page.evaluate(async (path) => (await import(path)).default.run(), `/${name}.mjs`);
  await page.close();
  return ratio;
}

try {
  for (const name of Object.keys(input)) {
    const { default: bench } = await import(pathToFileURL(resolve(out, `${name}.mjs`)).href);
    const ratio = await (bench.browser ? runInBrowser(name) : bench.run());
    const missed = !(ratio <= bench.target);
    if (missed) process.exitCode = 1;
    console.log(`${ratio.toFixed(2)} of ${bench.target}  ${bench.name}${missed ? "  MISSED" : ""}`);
  }
} finally {
  await browser?.close();
  rmSync(out, { recursive: true, force: true });
}
