import all from "virtual:bundles";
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

/** An opened bundle: "kind:path" → asset. */
type Bundle = Record<string, unknown>;

const opening = new Map<string, Promise<Bundle>>();
const opened = new Map<string, Bundle>();

/** Names of all bundles. */
export const bundleNames = () => Object.keys(all);

/** Opens a bundle; all its assets are there at once afterwards. A failed opening is tried again at the next call. */
export async function openBundle(name: string): Promise<void> {
  if (opened.has(name)) return;
  const open = all[name];
  if (!open) throw new Error(`there is no bundle "${name}"`);
  let waiting = opening.get(name);
  if (!waiting) {
    waiting = open();
    opening.set(name, waiting);
  }
  try {
    opened.set(name, await waiting);
  } catch (error) {
    opening.delete(name);
    throw error;
  }
}

/** The asset of an opened bundle, if there is a file for it. */
export function findAsset<K extends keyof AssetKinds>(
  kind: K,
  bundle: string,
  path: string,
): AssetKinds[K] | undefined {
  const file = opened.get(bundle)?.[`${kind}:${path}`];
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
  return Object.keys(opened.get(bundle) ?? {})
    .filter((key) => key.startsWith(start))
    .map((key) => key.slice(kind.length + 1));
}
