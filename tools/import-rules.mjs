// Holds the lines along which the folders of src/ lean on one another (see ARCHITECTURE.md).
import { readdirSync, readFileSync } from "node:fs";
import { dirname, relative, resolve } from "node:path";
import process from "node:process";

const root = resolve(import.meta.dirname, "..");
const GROUND = ["engine", "foundation", "startup"];

/** The first folder below src/, or the name of another top folder of the repository. */
function areaOf(file) {
  const [top, area] = relative(root, file).split("/");
  return top === "src" ? area : top;
}

/** Why a file of one area may not import that file, if so. */
function fault(from, to, target, importer) {
  if (from === to) return undefined;
  if (to === "standin") return "the client does not know the stand-in";
  if (to === "tests" || to === "tools") return "the client does not know its tools";
  if (to === "art") return from === "engine" ? undefined : "only the asset loader reaches the art";
  if (from === "main.ts") return undefined;
  if (GROUND.includes(to)) {
    const level = GROUND.indexOf(from);
    return level >= 0 && level < GROUND.indexOf(to) ? `${from} lies below ${to}` : undefined;
  }
  if (GROUND.includes(from) && !/\/index\.ts$/.test(importer)) return `${from} lies below the features`;
  if (/View$|Item$/.test(target)) return "features call one another through their state classes only";
  return undefined;
}

/** Where an import leads, or nothing for a package. */
function resolveImport(importer, path) {
  if (path.startsWith("@/")) return resolve(root, "src", path.slice(2));
  if (path.startsWith(".")) return resolve(dirname(importer), path);
  return undefined;
}

const faults = [];
const files = readdirSync(resolve(root, "src"), { recursive: true })
  .filter((path) => path.endsWith(".ts"))
  .map((path) => resolve(root, "src", path));
for (const file of files) {
  const from = areaOf(file);
  const source = readFileSync(file, "utf8");
  for (const [, path] of source.matchAll(/(?:\bfrom\s+|\bimport\s*\(?\s*)"([^"]+)"/g)) {
    const where = relative(root, file);
    if (path.startsWith("pixi.js") || path.startsWith("@pixi/")) {
      if (from !== "engine") faults.push(`${where}: only the engine knows ${path}`);
      continue;
    }
    const target = resolveImport(file, path);
    const why = target && fault(from, areaOf(target), target, file);
    if (why) faults.push(`${where} imports "${path}": ${why}`);
  }
}
for (const line of faults) console.error(line);
if (faults.length) process.exit(1);
console.log("imports point the right way");
