import { writeFileSync } from "node:fs";
import { resolve } from "node:path";
import type { Page } from "playwright-core";
import type { ViewKey } from "../tests/setup/samples";

/** A view of which there is a picture, and what is wrong with it. */
export interface Screen {
  key: ViewKey;
  faults: string[];
}

/** Screens side by side and one below the other on a sheet, and the width of each. */
const COLUMNS = 8;
const ROWS = 4;
const WIDTH = 250;

const plain = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Puts all screens side by side, with their faults below them: one page to scroll, and as many pictures as it takes. */
export async function drawSheets(page: Page, folder: string, screens: Screen[]) {
  const cells = screens.map(
    ({ key, faults }) =>
      `<figure><a href="${key}.png"><img src="${key}.png"></a><figcaption>${key}<b>${faults.map(plain).join("<br>")}</b></figcaption></figure>`,
  );
  const file = resolve(folder, "all.html");
  writeFileSync(
    file,
    `<!doctype html><meta charset="utf-8"><style>
      body { margin: 0; background: #223; color: #fff; font: 14px sans-serif; display: grid; grid-template-columns: repeat(${COLUMNS}, ${WIDTH}px); }
      figure { margin: 4px; height: 500px; overflow: hidden; overflow-wrap: anywhere; }
      img { width: 100%; }
      b { display: block; font: 12px sans-serif; color: #f99; }
    </style>${cells.join("")}`,
  );
  await page.setViewportSize({ width: COLUMNS * WIDTH, height: ROWS * 508 });
  await page.goto(`file://${file}`);
  const sheets = Math.ceil(screens.length / COLUMNS / ROWS);
  for (let i = 0; i < sheets; i++) {
    await page.evaluate((share) => scrollTo(0, share * innerHeight), i);
    await page.screenshot({ path: resolve(folder, `all${i + 1}.png`) });
  }
}
