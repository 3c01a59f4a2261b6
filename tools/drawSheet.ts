import { writeFileSync } from "node:fs";
import { resolve } from "node:path";
import type { Page } from "playwright-core";
import type { ViewKey } from "../tests/setup/samples";

/** A view of which there is a picture, and what is wrong with it. */
export interface Screen {
  key: ViewKey;
  faults: string[];
}

/** Screens side by side on the sheet, the width that each takes, and the room for its name and faults. */
const COLUMNS = 16;
const WIDTH = 160;
const CAPTION = 44;

const plain = (text: string) => text.replace(/[&<]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Puts all screens side by side, with their faults below them: a page whose pictures open, and one picture of it. */
export async function drawSheet(page: Page, folder: string, screens: Screen[], shape: number) {
  const height = Math.round(WIDTH * shape) + CAPTION;
  const cells = screens.map(
    ({ key, faults }) =>
      `<figure><a href="${key}.png"><img src="${key}.png"></a><figcaption>${key}<b>${faults.map(plain).join("<br>")}</b></figcaption></figure>`,
  );
  const file = resolve(folder, "all.html");
  writeFileSync(
    file,
    `<!doctype html><meta charset="utf-8"><style>
      body { margin: 0; background: #223; color: #fff; font: 11px sans-serif; display: grid; grid-template-columns: repeat(${COLUMNS}, ${WIDTH}px); }
      figure { margin: 4px; height: ${height - 8}px; overflow: hidden; overflow-wrap: anywhere; }
      img { width: 100%; }
      b { display: block; font: 10px sans-serif; color: #f99; }
    </style>${cells.join("")}`,
  );
  await page.setViewportSize({ width: COLUMNS * WIDTH, height });
  await page.goto(`file://${file}`);
  await page.screenshot({ path: resolve(folder, "all.png"), fullPage: true });
}
