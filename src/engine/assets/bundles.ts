import all, { type BundleFiles, type BundlePart } from "virtual:bundles";
import type { Prefab } from "../layout";

/** Kinds of assets, and what each of them is once loaded. */
export interface AssetKinds {
  prefab: Prefab;
  /** Parsed anew at each load: whoever asks owns it. */
  json: unknown;
  skeleton: unknown;
  text: string;
  /** The sound's address. */
  sound: string;
}

const opening = new Map<BundlePart, ReturnType<BundlePart>>();
const opened = new Map<BundlePart, BundleFiles>();

/** Names of all bundles. */
export const bundleNames = () => Object.keys(all);

/** Layouts bring the code of their views: nothing else waits for that. */
const partOf = (kind: keyof AssetKinds) => (kind === "prefab" ? "layouts" : "files");

/**
 * Opens a bundle, or only the part with this kind of assets, which are there at once afterwards. A failed opening is
 * tried again at the next call.
 */
export async function openBundle(name: string, kind?: keyof AssetKinds): Promise<void> {
  const bundle = all[name];
  if (!bundle) throw new Error(`there is no bundle "${name}"`);
  await Promise.all((kind ? [bundle[partOf(kind)]] : Object.values(bundle)).map(openPart));
}

async function openPart(open: BundlePart) {
  if (opened.has(open)) return;
  const waiting = opening.get(open) ?? open();
  opening.set(open, waiting);
  try {
    opened.set(open, await waiting);
  } catch (error) {
    opening.delete(open);
    throw error;
  }
}

function openedFiles(kind: keyof AssetKinds, bundle: string): BundleFiles {
  const part = all[bundle]?.[partOf(kind)];
  return (part && opened.get(part)) ?? {};
}

/** The asset of an opened bundle, if there is a file for it. */
export function findAsset<K extends keyof AssetKinds>(
  kind: K,
  bundle: string,
  path: string,
): AssetKinds[K] | undefined {
  const file = openedFiles(kind, bundle)[`${kind}:${path}`];
  if (typeof file === "string" && (kind === "json" || kind === "skeleton")) {
    try {
      return JSON.parse(file) as AssetKinds[K];
    } catch (error) {
      throw new Error(`assets/${bundle}/${path}.json is no JSON: ${(error as Error).message}`);
    }
  }
  return file as AssetKinds[K] | undefined;
}

/** Paths of this kind in a folder of an opened bundle; "/" is the whole bundle. */
export function listAssets(kind: keyof AssetKinds, bundle: string, folder: string): string[] {
  const start = folder === "/" || folder === "" ? `${kind}:` : `${kind}:${folder}/`;
  return Object.keys(openedFiles(kind, bundle))
    .filter((key) => key.startsWith(start))
    .map((key) => key.slice(kind.length + 1));
}
