import { readdirSync, readFileSync } from "node:fs";
import { basename, join, relative, resolve } from "node:path";
import type { Plugin } from "vite";
import { foldersAhead } from "./chunks.ts";

/** File endings of assets, longest first, and the kind of asset that each one is. */
const KINDS: [ending: string, kind: string, query: string][] = [
  [".prefab.ts", "prefab", ""],
  [".skeleton.json", "skeleton", ""],
  [".json", "json", ""],
  [".txt", "text", "?raw"],
  [".mp3", "sound", "?url"],
  [".ogg", "sound", "?url"],
];

const PICTURE = /\.(png|jpg|webp)$/;

/** The folder whose layouts load together: the first two steps of the path within the bundle. */
const folderOf = (path: string) => path.split("/").slice(0, -1).slice(0, 2).join("/");

/** All but what other programs hide there, like `.DS_Store`. */
function filesBelow(folder: string): string[] {
  return readdirSync(folder, { withFileTypes: true })
    .filter(({ name }) => !name.startsWith("."))
    .flatMap((entry) =>
      entry.isDirectory() ? filesBelow(join(folder, entry.name)) : [join(folder, entry.name)],
    )
    .sort();
}

/**
 * Turns each folder of `assets/` into a bundle of lazily loaded modules: one for each folder of layouts, with the code
 * of their views, and one for all other files. `virtual:bundles` maps the name of a bundle to their loaders, and each maps
 * "kind:path" to the asset. Which modules travel in one file says `chunks.ts`. Pictures have addresses from the start, so
 * that none waits for its bundle.
 */
export function bundles(): Plugin {
  const root = resolve(import.meta.dirname, "../assets");
  let editing = false;
  const names = () =>
    readdirSync(root, { withFileTypes: true })
      .filter((entry) => entry.isDirectory())
      .map((entry) => entry.name);

  function pictureSource(): string {
    const files = filesBelow(root).filter((file) => PICTURE.test(file));
    const imports = files.map((file, i) => `import p${i} from ${JSON.stringify(`${file}?url`)};`);
    const rows = files.map(
      (file, i) => `${JSON.stringify(relative(root, file).replace(PICTURE, ""))}: p${i}`,
    );
    return `${imports.join("\n")}\nexport const pictures = { ${rows.join(", ")} };`;
  }

  /** In the order in which they are fetched ahead, after those of the way in. */
  function layoutFolders(name: string): string[] {
    const layouts = filesBelow(join(root, name)).filter((file) => file.endsWith(".prefab.ts"));
    const folders = new Set(layouts.map((file) => folderOf(relative(join(root, name), file))));
    const place = (folder: string) => foldersAhead.indexOf(basename(folder));
    return [...folders].sort((a, b) => place(a) - place(b));
  }

  function partSource(part: string, name: string, folder: string): string {
    const imports: string[] = [];
    const rows: string[] = [];
    for (const file of filesBelow(join(root, name))) {
      const kind = KINDS.find(([ending]) => file.endsWith(ending));
      if (!kind || (kind[1] === "prefab") !== (part === "layouts")) continue;
      const path = relative(join(root, name), file).slice(0, -kind[0].length);
      if (part === "layouts" && folderOf(path) !== folder) continue;
      const key = JSON.stringify(`${kind[1]}:${path}`);
      if (kind[1] === "json" || kind[1] === "skeleton") {
        // A text that is parsed at the first use: a broken table costs that table alone.
        rows.push(`${key}: ${JSON.stringify(readFileSync(file, "utf8"))}`);
        continue;
      }
      const source = JSON.stringify(file + kind[2]);
      // While somebody edits, a file that does not compile costs itself alone, not its whole bundle.
      imports.push(
        editing
          ? `const a${imports.length} = import(${source}).then((m) => m.default, (error) => console.error("[assets]", ${key}, error));`
          : `import a${imports.length} from ${source};`,
      );
      rows.push(`${key}: ${editing ? "await " : ""}a${imports.length - 1}`);
    }
    return `${imports.join("\n")}\nexport default {\n${rows.join(",\n")}\n};`;
  }

  return {
    name: "bundles",
    configResolved: (config) => {
      editing = config.command === "serve" && config.mode !== "test";
    },
    resolveId: (id) => (id.startsWith("virtual:bundle") ? `\0${id}` : undefined),
    load(id) {
      if (id === "\0virtual:bundles") {
        const loader = (...path: string[]) =>
          `() => import("virtual:bundle/${path.filter(Boolean).join("/")}").then((m) => m.default)`;
        const rows = names().map((name) => {
          const layouts = layoutFolders(name).map((one) => `"${one}": ${loader("layouts", name, one)}`);
          return `"${name}": { files: ${loader("files", name)}, layouts: { ${layouts.join(", ")} } }`;
        });
        return `${pictureSource()}\nexport default {\n${rows.join(",\n")}\n};`;
      }
      const [, part, name, folder] = /^\0virtual:bundle\/(\w+)\/(\w+)\/?(.*)$/.exec(id) ?? [];
      return part && partSource(part, name, folder);
    },
    configureServer(server) {
      // A new or removed asset changes the list of its bundle.
      const renew = (file: string) => {
        if (!file.startsWith(root)) return;
        server.moduleGraph.invalidateAll();
        server.ws.send({ type: "full-reload" });
      };
      server.watcher.on("add", renew).on("unlink", renew);
    },
  };
}
