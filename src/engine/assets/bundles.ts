import all, { type BundleFiles, type BundlePart } from "virtual:bundles";
import type { Prefab } from "../layout";
import { LastingError } from "../persist";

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

/** Whether one path is the other or leads to it. */
const leadsTo = (folder: string, path: string) => !folder || `${path}/`.startsWith(`${folder}/`);

/** Layouts bring the code of their views: nothing else waits for that, and no layout for those of other folders. */
function partsOf(bundle: string, kind: keyof AssetKinds | undefined, path = ""): BundlePart[] {
  if (!all[bundle]) return [];
  const { files, layouts } = all[bundle];
  const around = Object.keys(layouts).filter((folder) => leadsTo(folder, path));
  const within = Object.keys(layouts).filter((folder) => leadsTo(path, folder));
  const wanted = [...around.sort().slice(-1), ...within].map((folder) => layouts[folder]);
  if (!kind) return [files, ...wanted];
  return kind === "prefab" ? wanted : [files];
}

/**
 * Opens a bundle, or only the part with this kind of assets at this path or in this folder, which are there at once
 * afterwards. A failed opening is tried again at the next call.
 */
export async function openBundle(name: string, kind?: keyof AssetKinds, path = ""): Promise<void> {
  if (!all[name]) throw new LastingError(`there is no bundle "${name}"`);
  await Promise.all(partsOf(name, kind, path === "/" ? "" : path).map(openPart));
}

/** Opens all that is still closed, one part after another, so that what is asked for meanwhile hardly has to wait. */
export async function openAll(): Promise<void> {
  const parts = Object.values(all).flatMap(({ files, layouts }) => [files, ...Object.values(layouts)]);
  // What fails is asked for again when it is needed.
  for (const part of parts) await openPart(part).catch(() => {});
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

function openedFiles(kind: keyof AssetKinds, bundle: string, path = ""): BundleFiles[] {
  return partsOf(bundle, kind, path).map((part) => opened.get(part) ?? {});
}

/** The asset of an opened bundle, if there is a file for it. */
export function findAsset<K extends keyof AssetKinds>(
  kind: K,
  bundle: string,
  path: string,
): AssetKinds[K] | undefined {
  const key = `${kind}:${path}`;
  const file = openedFiles(kind, bundle, path).find((files) => key in files)?.[key];
  if (typeof file === "string" && (kind === "json" || kind === "skeleton")) {
    try {
      return JSON.parse(file) as AssetKinds[K];
    } catch (error) {
      throw new LastingError(`assets/${bundle}/${path}.json is no JSON: ${(error as Error).message}`);
    }
  }
  return file as AssetKinds[K] | undefined;
}

/** Paths of this kind in a folder of an opened bundle; "/" is the whole bundle. */
export function listAssets(kind: keyof AssetKinds, bundle: string, folder: string): string[] {
  const start = folder === "/" || folder === "" ? `${kind}:` : `${kind}:${folder}/`;
  return [...new Set(openedFiles(kind, bundle).flatMap(Object.keys))]
    .filter((key) => key.startsWith(start))
    .map((key) => key.slice(kind.length + 1));
}
