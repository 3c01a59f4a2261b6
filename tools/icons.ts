import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { resolve } from "node:path";
import type { Plugin } from "vite";
import { roundPath } from "./roundPath.ts";

const ONE = "virtual:icon/";
/** Their licence wants this said with each copy. */
const CREDITS =
  "Icons by Lorc, Delapouite and contributors, https://game-icons.net, CC BY 3.0, changed for this game.\n";

/**
 * Serves the outlines of the glyphs that `art/` draws things with. `virtual:icons` has those of the package's 4,000 that
 * `art/thing/glyphs.ts` names; `virtual:icon/NAME` is a single one, which travels with the feature that imports it.
 */
export function icons(): Plugin {
  const all = (): Record<string, { body: string }> =>
    createRequire(import.meta.url)("@iconify-json/game-icons/icons.json").icons;

  function outline(name: string): string {
    const path = / d="([^"]*)"/.exec(all()[name]?.body ?? "")?.[1];
    if (!path) throw new Error(`there is no glyph "${name}"`);
    return roundPath(path);
  }

  return {
    name: "icons",
    resolveId: (id) => (id === "virtual:icons" || id.startsWith(ONE) ? `\0${id}` : undefined),
    load(id) {
      if (id.startsWith(`\0${ONE}`)) return `export default "${outline(id.slice(ONE.length + 1))}"`;
      if (id !== "\0virtual:icons") return undefined;
      const list = resolve(import.meta.dirname, "../art/thing/glyphs.ts");
      this.addWatchFile(list);
      const words = new Set(readFileSync(list, "utf8").match(/[a-z0-9]+(-[a-z0-9]+)*/g));
      const chosen = [...words].filter((name) => Object.hasOwn(all(), name));
      return `export default ${JSON.stringify(Object.fromEntries(chosen.map((name) => [name, outline(name)])))}`;
    },
    generateBundle() {
      this.emitFile({ type: "asset", fileName: "icons.txt", source: CREDITS });
    },
  };
}
