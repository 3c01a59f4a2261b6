// Brings what the browser tests need and this machine lacks: a browser, and Chinese letters for it.
import { execFileSync } from "node:child_process";
import { createRequire } from "node:module";
import { resolve } from "node:path";
import process from "node:process";
import { findBrowser } from "./browser.mjs";

/** What a command prints; nothing when it fails or is not there. */
function run(command, ...args) {
  try {
    return execFileSync(command, args, {
      encoding: "utf8",
      stdio: ["ignore", "pipe", "ignore"],
      env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
    });
  } catch {
    return "";
  }
}

// Only root may install packages, which Debian and its kin have: there, the letters too come as one.
if (process.getuid?.() === 0 && run("apt-get", "--version")) {
  const missing = findBrowser() ? [] : ["chromium"];
  // With those of another font, texts are wider than the screens' test lets them be.
  if (!run("fc-list", "Noto Sans CJK SC")) missing.push("fontconfig", "fonts-noto-cjk");
  if (missing.length) {
    console.log(`The browser tests need ${missing.join(", ")}: installing with apt-get…`);
    run("apt-get", "update");
    run("apt-get", "install", "-y", "--no-install-recommends", ...missing);
  }
}
if (!findBrowser()) {
  console.log("The browser tests need a browser: downloading one with Playwright…");
  const installer = resolve(
    createRequire(import.meta.url).resolve("playwright-core/package.json"),
    "../cli.js",
  );
  run(process.execPath, installer, "install", "--no-shell", "chromium");
}
if (!findBrowser()) {
  console.error("No browser could be brought: install Chromium or Chrome, or name one in CHROMIUM.");
  process.exit(1);
}
