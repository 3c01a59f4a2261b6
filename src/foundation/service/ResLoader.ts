import { type AssetKinds, bundleNames, findAsset, listAssets, openBundle } from "@/engine/assets/bundles";
import type { Frame } from "@/engine/assets/Frame";
import { freeFrame, useFrame } from "@/engine/assets/frames";
import { type BundlePath, bundlePath } from "./BundlePath";

/** Kinds of assets, and what a caller gets for each. */
export interface Assets extends Omit<AssetKinds, "picture"> {
  /** Drawn and ready to be shown. */
  picture: Frame;
}

type Kind = keyof Assets;
type Bundle = string | null | undefined;
/** Called once: with an error, or with what was asked for. */
export type Answer<T> = (...result: [error: undefined, asset: T] | [error: Error, asset?: undefined]) => void;

/** There is no file for the asset: asking again is no use. */
export class MissingAsset extends Error {}

/** Pictures that callers hold, by path; everything else stays with its bundle. */
const held = new Map<string, Frame[]>();

const file =
  <K extends keyof AssetKinds>(kind: K) =>
  async ({ bundle, path }: BundlePath): Promise<AssetKinds[K]> => {
    if (bundleNames().includes(bundle)) await openBundle(bundle, kind, path);
    const asset = findAsset(kind, bundle, path);
    if (asset === undefined) throw new MissingAsset(`there is no ${kind} ${bundle}/${path}`);
    return asset;
  };

const readers: { [K in Kind]: (place: BundlePath) => Promise<Assets[K]> } = {
  prefab: file("prefab"),
  json: file("json"),
  skeleton: file("skeleton"),
  text: file("text"),
  sound: file("sound"),
  picture({ bundle, path }) {
    const frame = useFrame(`${bundle}/${path}`);
    held.set(frame.path, [...(held.get(frame.path) ?? []), frame]);
    return new Promise((done) => frame.whenReady(() => done(frame)));
  },
};

/**
 * Loads what lies in `assets/` by bundle and path. Without a bundle the path may begin with its name; else it lies in
 * the default one. Answers always come after the call has returned.
 */
export class ResLoader {
  /** Loads one asset; `load` with a promise. */
  static async fetch<K extends Kind>(bundle: Bundle, path: string, kind: K): Promise<Assets[K]> {
    return readers[kind](bundlePath(bundle, path));
  }

  /** Loads an asset, or a list of them. A picture is the caller's until `releaseRes`. */
  static load<K extends Kind>(bundle: Bundle, path: string, kind: K, answer: Answer<Assets[K]>): void;
  static load<K extends Kind>(bundle: Bundle, path: string[], kind: K, answer: Answer<Assets[K][]>): void;
  static load<K extends Kind>(
    bundle: Bundle,
    path: string | string[],
    kind: K,
    answer: Answer<Assets[K] | Assets[K][]>,
  ) {
    const asked =
      typeof path === "string" ? ResLoader.fetch(bundle, path, kind) : fetchAll(bundle, path, kind);
    tell<Assets[K] | Assets[K][]>(asked, answer);
  }

  /** Loads all assets of a kind in a folder ("/": the whole bundle), by their names without the folder. */
  static loadDir<K extends keyof AssetKinds & Kind>(
    bundle: Bundle,
    folder: string,
    kind: K,
    answer: Answer<Record<string, Assets[K]>>,
  ) {
    const place = bundlePath(bundle, folder);
    const all = async () => {
      await openBundle(place.bundle, kind, place.path);
      const paths = listAssets(kind, place.bundle, place.path);
      const assets = await fetchAll(place.bundle, paths, kind);
      return Object.fromEntries(paths.map((path, i) => [path.slice(path.lastIndexOf("/") + 1), assets[i]]));
    };
    tell(all(), answer);
  }

  /** Gets assets ready without holding them; with an empty list it only opens the bundle. */
  static preLoad(bundle: Bundle, path: string | string[], kind: Kind, answer: Answer<void> = () => {}) {
    const paths = [path].flat();
    const ready = async () => {
      if (!paths.length) await openBundle(bundlePath(bundle, "").bundle);
      await fetchAll(bundle, paths, kind);
      if (kind === "picture") ResLoader.releaseRes(bundle, paths);
    };
    tell(ready(), answer);
  }

  /** Gets a folder ready ("/": the whole bundle): its files come with its bundle. */
  static preLoadDir(bundle: Bundle, folder: string, _kind?: Kind, answer: Answer<void> = () => {}) {
    const place = bundlePath(bundle, folder);
    tell(openBundle(place.bundle, undefined, place.path), answer);
  }

  /** Gives back what `load` gave; nothing happens for what is not held. */
  static releaseRes(bundle: Bundle, path: string | string[]) {
    for (const one of [path].flat()) {
      const place = bundlePath(bundle, one);
      const key = `${place.bundle}/${place.path}`;
      const frame = held.get(key)?.pop();
      if (frame) freeFrame(frame);
      if (!held.get(key)?.length) held.delete(key);
    }
  }

  /** Gives back everything that was loaded from a folder. */
  static releaseDir(bundle: Bundle, folder: string) {
    const place = bundlePath(bundle, folder);
    const start = place.path ? `${place.bundle}/${place.path}/` : `${place.bundle}/`;
    for (const [path, frames] of held) {
      if (!path.startsWith(start)) continue;
      held.delete(path);
      frames.forEach(freeFrame);
    }
  }
}

async function fetchAll<K extends Kind>(bundle: Bundle, paths: string[], kind: K): Promise<Assets[K][]> {
  const assets: Assets[K][] = [];
  // One after the other costs nothing: all files of a bundle come at once.
  for (const path of paths) assets.push(await ResLoader.fetch(bundle, path, kind));
  return assets;
}

function tell<T>(result: Promise<T>, answer: Answer<T>) {
  result
    .then((asset) => answer(undefined, asset), answer)
    .catch((error) => console.error("the caller of a loaded asset failed", error));
}
