import { type AssetKinds, bundleNames, findAsset, listAssets, openBundle } from "@/engine/assets/bundles";
import type { Frame } from "@/engine/assets/Frame";
import { freeFrame, listPictures, useFrame } from "@/engine/assets/frames";
import { isNameless } from "@/engine/assets/isNameless";
import { freeSkeleton, type Skeleton, useSkeleton } from "@/engine/assets/skeletons";
import { forgetClip, loadClip } from "@/engine/assets/sounds";
import { materials } from "@/engine/components/materials";
import { LastingError } from "@/engine/persist";
import { ANY_EFFECT } from "@/foundation/picture/standInEffect";
import { type BundlePath, bundlePath } from "./BundlePath";
import { Holds } from "./Holds";

/** Kinds of assets, and what a caller gets for each. */
export interface Assets extends Pick<AssetKinds, "prefab" | "json" | "text"> {
  /** Drawn and ready to be shown. */
  picture: Frame;
  /** With its pictures drawn: a node that is given its path shows it at once. */
  skeleton: Skeleton;
  /** The path of a clip that is ready to be played. */
  sound: string;
  /** The path, for a slot of a `Material`. */
  material: string;
}

type Kind = keyof Assets;
type Bundle = string | null | undefined;
/** Called once: with an error, or with what was asked for. */
export type Answer<T> = (...result: [error: undefined, asset: T] | [error: Error, asset?: undefined]) => void;

/** There is no file for the asset. */
export class MissingAsset extends LastingError {}

const file =
  <K extends keyof AssetKinds>(kind: K) =>
  async ({ bundle, path }: BundlePath): Promise<AssetKinds[K]> => {
    await openIfThere({ bundle, path }, kind);
    const asset = findAsset(kind, bundle, path);
    if (asset === undefined) throw new MissingAsset(`there is no ${kind} ${bundle}/${path}`);
    return asset;
  };

const layout = file("prefab");
const held = new Holds();
const whole = ({ bundle, path }: BundlePath) => (path ? `${bundle}/${path}` : bundle);

/** Layouts, tables and texts stay with their bundle; the rest is held until it is given back. */
const readers: { [K in Kind]: (place: BundlePath) => Promise<Assets[K]> } = {
  json: file("json"),
  text: file("text"),
  prefab: (place) =>
    layout(place).catch((error) => {
      if (error instanceof MissingAsset && place.path.startsWith("effect/")) return ANY_EFFECT;
      throw error;
    }),
  picture(place) {
    const frame = useFrame(whole(place));
    held.add(whole(place), () => freeFrame(frame));
    return new Promise((done) => frame.whenReady(() => done(frame)));
  },
  skeleton(place) {
    const skeleton = useSkeleton(whole(place));
    held.add(whole(place), () => freeSkeleton(skeleton));
    return new Promise((done) => skeleton.whenSettled(() => done(skeleton)));
  },
  async sound(place) {
    const path = whole(place);
    held.add(path, () => held.has(path) || forgetClip(path));
    await loadClip(path);
    return path;
  },
  async material({ path }) {
    if (!(path in materials)) throw new MissingAsset(`there is no material ${path}`);
    return path;
  },
};

/**
 * Loads by bundle and path what lies in `assets/` or the art makes. Without a bundle the path may begin with its name;
 * else it lies in the default one. Answers always come after the call has returned.
 */
export class ResLoader {
  /** Loads one asset; `load` with a promise. */
  static async fetch<K extends Kind>(bundle: Bundle, path: string, kind: K): Promise<Assets[K]> {
    return readers[kind](bundlePath(bundle, path));
  }

  /** Loads an asset, or a list of them. A picture, skeleton or sound is the caller's until `releaseRes`. */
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
  static loadDir<K extends Kind>(
    bundle: Bundle,
    folder: string,
    kind: K,
    answer: Answer<Record<string, Assets[K]>>,
  ) {
    const place = bundlePath(bundle, folder);
    const all = async () => {
      const paths = await list(place, kind);
      const assets = await fetchAll(place.bundle, paths, kind);
      return Object.fromEntries(paths.map((path, i) => [path.slice(path.lastIndexOf("/") + 1), assets[i]]));
    };
    tell(all(), answer);
  }

  /**
   * Gets assets ready and keeps them so until `releaseRes`, however often it is asked. With an empty list it only opens
   * the bundle.
   */
  static preLoad(bundle: Bundle, path: string | string[], kind: Kind, answer: Answer<void> = () => {}) {
    const paths = [path].flat();
    tell(paths.length ? getReady(bundle, paths, kind) : openIfThere(bundlePath(bundle, "")), answer);
  }

  /** Gets a folder ready ("/": the whole bundle) until `releaseDir`: its files, and its pictures if they are asked for. */
  static preLoadDir(bundle: Bundle, folder: string, kind?: Kind, answer: Answer<void> = () => {}) {
    const place = bundlePath(bundle, folder);
    const ready = async () => {
      await openIfThere(place);
      if (kind) await getReady(place.bundle, await list(place, kind), kind);
    };
    tell(ready(), answer);
  }

  /** Gives back what `load` gave or `preLoad` keeps; nothing happens for what is not held. */
  static releaseRes(bundle: Bundle, path: string | string[]) {
    for (const one of [path].flat()) held.release(whole(bundlePath(bundle, one)));
  }

  /** Gives back everything that was loaded from a folder. */
  static releaseDir(bundle: Bundle, folder: string) {
    held.releaseFolder(whole(bundlePath(bundle, folder)));
  }
}

/** A bundle whose assets are all made by the art has nothing to open. */
async function openIfThere({ bundle, path }: BundlePath, kind?: keyof AssetKinds) {
  if (bundleNames().includes(bundle)) await openBundle(bundle, kind, path);
}

/** Paths of the assets of a kind in a folder, without their bundle. */
async function list(place: BundlePath, kind: Kind): Promise<string[]> {
  const { bundle, path } = place;
  if (kind === "material") return Object.keys(materials).filter((one) => one.startsWith(path));
  if (kind === "picture")
    return (await listPictures(whole(place))).map((one) => one.slice(bundle.length + 1));
  await openIfThere(place, kind);
  return listAssets(kind, bundle, path);
}

function fetchAll<K extends Kind>(bundle: Bundle, paths: string[], kind: K): Promise<Assets[K][]> {
  return Promise.all(paths.map((path) => ResLoader.fetch(bundle, path, kind)));
}

async function getReady(bundle: Bundle, paths: string[], kind: Kind) {
  const ready = (path: string) => {
    const key = whole(bundlePath(bundle, path));
    const heldBefore = held.has(key);
    // Also what is held may still be on its way.
    const asset = ResLoader.fetch(bundle, path, kind);
    if (heldBefore) held.release(key);
    return asset;
  };
  await Promise.all(paths.filter((path) => !isNameless(path)).map(ready));
}

function tell<T>(result: Promise<T>, answer: Answer<T>) {
  result
    .then((asset) => answer(undefined, asset), answer)
    .catch((error) => console.error("the caller of a loaded asset failed", error));
}
