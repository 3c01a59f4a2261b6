import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { resolve } from "node:path";
import type { Plugin } from "vite";

/**
 * Serves the glyphs that `art/` draws things with: of the 4,000 in the package only those whose names stand
 * between quotes in `art/thing/glyphs.ts`.
 */
export function icons(): Plugin {
  return {
    name: "icons",
    resolveId: (id) => (id === "virtual:icons" ? "\0virtual:icons" : undefined),
    load(id) {
      if (id !== "\0virtual:icons") return undefined;
      const require = createRequire(import.meta.url);
      const all = require("@iconify-json/game-icons/icons.json").icons as Record<string, { body: string }>;
      const list = resolve(import.meta.dirname, "../art/thing/glyphs.ts");
      this.addWatchFile(list);
      const wanted = new Set(readFileSync(list, "utf8").match(/[a-z0-9]+(-[a-z0-9]+)*/g));
      const chosen = Object.entries(all).filter(([name]) => wanted.has(name));
      return `export default ${JSON.stringify(Object.fromEntries(chosen.map(([name, { body }]) => [name, body])))}`;
    },
  };
}
