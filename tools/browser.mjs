import { execFileSync } from "node:child_process";
import process from "node:process";
import { chromium } from "playwright-core";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

/** The browser on this machine, or one line that says how to get one. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execFileSync("which", [name], { encoding: "utf8", stdio: ["ignore", "pipe", "ignore"] }).trim();
    } catch {}
  }
  throw new Error(
    "No browser found: install one (apt-get install chromium fonts-noto-cjk) or name it in CHROMIUM.",
  );
}

/** Starts it without a window, with drawing done by the processor: the same pictures on every machine. */
export function openBrowser() {
  return chromium.launch({
    executablePath: findBrowser(),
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
