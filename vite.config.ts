import { resolve } from "node:path";
import { defineConfig } from "vite";
import { bundles } from "./tools/bundles.ts";
import { chunks } from "./tools/chunks.ts";
import { icons } from "./tools/icons.ts";
import { notices } from "./tools/notices.ts";
import { settings } from "./tools/settings.ts";
import { standin } from "./tools/standin.ts";

const port = Number(process.env.PORT ?? 5173);

export default defineConfig({
  plugins: [settings(), bundles(), icons(), notices(), standin()],
  resolve: { alias: { "@": resolve(import.meta.dirname, "src") } },
  // Prepared before the first page opens, so that no late one makes it load again.
  optimizeDeps: {
    include: ["pixi.js", "pixi-dragonbones-runtime", "qrcode-generator", "spark-md5"],
  },
  // For this machine alone, unless `--host` is given.
  server: { port },
  // What the stand-in says stays in sight.
  clearScreen: false,
  preview: { port },
  build: {
    target: "es2022",
    // Their notices have to go with each copy, and the files themselves have none.
    license: { fileName: "licenses.md" },
    chunkSizeWarningLimit: 4000,
    // Classes and members are looked up by name: views by their entry, procedures by their schema.
    rolldownOptions: { output: { keepNames: true, codeSplitting: { groups: chunks } } },
  },
});
