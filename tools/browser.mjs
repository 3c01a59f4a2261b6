import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";
import process from "node:process";
import { chromium } from "playwright-core";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

/** The browser that CHROMIUM names, else one on this machine, else the one that Playwright has brought. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execFileSync("which", [name], { encoding: "utf8", stdio: ["ignore", "pipe", "ignore"] }).trim();
    } catch {}
  }
  const brought = chromium.executablePath();
  return existsSync(brought) ? brought : undefined;
}

/** Starts it without a window, with drawing done by the processor: the same pictures on every machine. */
export async function openBrowser() {
  const executablePath = findBrowser();
  if (!executablePath) throw new Error("No browser found: node tools/bring-browser.mjs brings one.");
  return chromium.launch({
    executablePath,
    // A busy machine may take its time.
    timeout: 120_000,
    args: [
      "--use-gl=angle",
      "--use-angle=swiftshader",
      "--enable-unsafe-swiftshader",
      // Through the emulated graphics card the art would take twice as long.
      "--disable-accelerated-2d-canvas",
      "--disable-gpu-compositing",
      "--autoplay-policy=no-user-gesture-required",
    ],
  });
}
