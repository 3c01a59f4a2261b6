/**
 * Contact sheets of drawn pictures, to look at: `node art/sheet.mjs` draws every sheet of art/sheet/sheets.ts,
 * `node art/sheet.mjs kit` one of them, `node art/sheet.mjs res/ui/items/item_2 …` the pictures of these paths.
 * The files land in screens/art/.
 */
import { existsSync, mkdirSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";
import { chromium } from "playwright-core";
import { createServer } from "vite";

const root = resolve(import.meta.dirname, "..");
const out = join(root, "screens/art");
mkdirSync(out, { recursive: true });

const server = await createServer({
  root,
  // The game's own servers stay at home.
  mode: "test",
  cacheDir: join(tmpdir(), `art-sheet-${process.pid}`),
  logLevel: "error",
  server: { port: 0, host: "127.0.0.1", hmr: false, watch: null },
});
await server.listen();
const address = `http://127.0.0.1:${server.httpServer.address().port}/art/sheet`;

const executablePath = ["/usr/bin/chromium", "/usr/bin/google-chrome"].find(existsSync);
const browser = await chromium.launch({ executablePath });
try {
  const page = await browser.newPage();
  page.on("pageerror", (error) => console.error(error.message));
  page.on("console", (message) => console.log(message.text()));
  await page.route(address, (route) => route.fulfill({ contentType: "text/html", body: "<!doctype html>" }));
  await page.goto(address);
  const sheets = await page.evaluate(async (wanted) => {
    const { drawSheets } = await import("/art/sheet/sheets.ts");
    await (await import("/art/index.ts")).fetchArt();
    return drawSheets(wanted);
  }, process.argv.slice(2));
  for (const [name, address] of Object.entries(sheets)) {
    const file = join(out, `${name}.png`);
    writeFileSync(file, Buffer.from(address.split(",")[1], "base64"));
    console.log(file);
  }
} finally {
  await browser.close();
  await server.close();
}
