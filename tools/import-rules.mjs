// Holds the lines along which the folders of src/ lean on one another (see ARCHITECTURE.md).
import { readdirSync, readFileSync } from "node:fs";
import { dirname, relative, resolve } from "node:path";
import process from "node:process";

const root = resolve(import.meta.dirname, "..");
const GROUND = ["engine", "foundation", "startup"];
const PIXI = /^@?pixi/;
/** What only a layout imports, and where the classes lie that a component is made from. */
const LAYOUTS = /^src\/(engine\/(layout|arrange)|foundation\/kit\/(?!colors))/;
const COMPONENTS = /^src\/(engine\/(Component|components\/)|foundation\/(view\/Base|widget\/))/;
/** The nodes of a feature that others may show. */
const SHARED_NODES = /\/cells\/|^src\/battle\/map\//;

/** The pieces of the tile map, and what only a fight has. */
const MAP = /^src\/battle\/map\//;
const FIGHT = /^src\/battle\/(?!map\/)\w+\//;

/** The view layer itself. */
const VIEWS = /^src\/foundation\/view\//;
/** The one way for everybody, what stands behind it, and who may call that. */
const ONE_WAY = [
  ["openView", /\.showView\(/, VIEWS],
  ["showTips", /\.showTips\(/, VIEWS],
  ["hear", /EventManager\.Instance\.on\([^;]*\bthis,?\s*\)/, /^src\/foundation\/(service|view)\//],
  ["playClick", /playSound\(AudioConfig\.BTN_NORMAL_CLICK\)/, /\/view\/habits$/],
  ["SureTipView.openSureTip", /openView\(ViewConfig\.SURE_TIP,/, /\/SureTipView$/],
];

/** The first folder below src/, or the name of another top folder of the repository. */
function areaOf(file) {
  const [top, area] = file.split("/");
  return top === "src" ? area : top;
}

/** Where an import leads, from the repository's root; a package stays as it is named. */
function resolveImport(importer, path) {
  if (path.startsWith("@/")) return `src/${path.slice(2)}`;
  return path.startsWith(".") ? relative(root, resolve(root, dirname(importer), path)) : path;
}

const sourceOf = (file) => readFileSync(resolve(root, `${file}.ts`), "utf8");

/** What a file imports; `isLoaded` when that comes along with the file, unlike a type or what is fetched later. */
function importsOf(file) {
  const source = sourceOf(file);
  const base = /class \w+ extends (\w+)/.exec(source)?.[1];
  const found = source.matchAll(
    /^(?:import|export)( type)?(?:[^";]*?\sfrom)? "([^"]+)"|\bimport\("([^"]+)"/gm,
  );
  return Array.from(found, ([, type, path, later]) => {
    const target = resolveImport(file, path ?? later);
    const isBase = target.endsWith(`/${base}`);
    const makesNodes = LAYOUTS.test(target) || (COMPONENTS.test(target) && isBase);
    return { target, makesNodes, isType: !!type, isLoaded: !type && !later };
  });
}

/** The files of a top folder, each with what it imports. */
const filesOf = (top) =>
  new Map(
    readdirSync(resolve(root, top), { recursive: true })
      .filter((path) => path.endsWith(".ts"))
      .map((path) => `${top}/${path.slice(0, -3)}`)
      .map((file) => [file, importsOf(file)]),
  );

const files = filesOf("src");

const isFeature = (file) => files.has(file) && !GROUND.includes(areaOf(file));
const isTest = (file) => /(\.test|\/testing)$/.test(file);

/** The chain by which a file brings along an import that `isEnd`, if it does; it leads through files that `passes`. */
function wayTo(isEnd, passes, file, seen = new Set()) {
  if (seen.has(file) || !passes(file)) return undefined;
  seen.add(file);
  for (const one of files.get(file)) {
    const way = one.isLoaded && (isEnd(one) ? [one.target] : wayTo(isEnd, passes, one.target, seen));
    if (way) return [file, ...way];
  }
  return undefined;
}

/** How a feature's file brings nodes along. */
const wayToNodes = (file) => wayTo(({ makesNodes }) => makesNodes, isFeature, file);
const isOurs = (file) => files.has(file);
const isPixi = ({ target }) => PIXI.test(target);
/** How any file brings along what only a browser can load. */
const wayToPixi = (file) => wayTo(isPixi, isOurs, file);

/** Why a file may not import that one, if so. */
function fault(file, { target, isType }) {
  const [from, to] = [areaOf(file), areaOf(target)];
  if (PIXI.test(target)) return from === "engine" ? undefined : "only the engine knows it";
  if (target === "src/foundation/view/Managers" && !VIEWS.test(file) && !/\/TipsManager$/.test(file))
    return "it is for what the view manager is built of; all else asks the manager itself";
  if (MAP.test(file) && FIGHT.test(target))
    return "the map also stands in the defence editor, without a fight";
  if (from === to) return undefined;
  if (to === "standin") return "the client does not know the stand-in";
  if (to === "tests" || to === "tools") return "the client does not know its tools";
  if (to === "art") return from === "engine" ? undefined : "only the asset loader reaches the art";
  if (from === "main" || !target.startsWith("src/")) return undefined;
  if (GROUND.includes(from)) {
    const isAbove = !GROUND.includes(to) || GROUND.indexOf(from) < GROUND.indexOf(to);
    return isAbove ? `${from} lies below ${to}, which has to register with it` : undefined;
  }
  const way = !isType && !isTest(file) && !SHARED_NODES.test(target) && wayToNodes(target);
  return way
    ? `another feature's views open by their entry in ViewConfig, and only its cells/ are shown (${way.join(" → ")})`
    : undefined;
}

const faults = [];
for (const [file, imports] of files) {
  for (const one of imports) {
    const why = fault(file, one);
    if (why) faults.push(`${file}.ts imports "${one.target}": ${why}`);
  }
  for (const [way, call, own] of ONE_WAY)
    if (!own.test(file) && !isTest(file) && call.test(sourceOf(file)))
      faults.push(`${file}.ts goes round ${way}(), the one way for everybody`);
  const way = file.endsWith("Pto") && wayToNodes(file);
  if (way) faults.push(`a state class brings a feature's nodes along: ${way.join(" → ")}`);
}
for (const [file, imports] of filesOf("standin")) {
  for (const { target, isLoaded } of isTest(file) ? [] : imports) {
    const way = isLoaded && wayToPixi(target);
    if (way) faults.push(`the server cannot start: ${file}.ts brings along ${way.join(" → ")}`);
  }
}
for (const line of faults) console.error(line);
if (faults.length) process.exit(1);
console.log("imports point the right way");
