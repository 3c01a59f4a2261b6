/** Feature art and layouts. */
export const DEFAULT_BUNDLE = "res";
/** Widgets, dialogs and pictures that every screen uses. */
export const COMMON_BUNDLE = "common";
/** Battle views, maps and fighters. */
export const BATTLE_BUNDLE = "battle";
/** Pictures of buildings and walls. */
export const BUILDING_BUNDLE = "building";
/** The design tables. */
export const DATA_BUNDLE = "data";
/** Music and sounds. */
export const AUDIO_BUNDLE = "audio";

/** Bundles that a full path may begin with. */
const NAMED = [COMMON_BUNDLE, BATTLE_BUNDLE, BUILDING_BUNDLE, DATA_BUNDLE, "main_scene"];

/** Where an asset lies; the whole bundle when the path is empty. */
export interface BundlePath {
  bundle: string;
  path: string;
}

/** Finds the bundle of a path: the one given, or the one that the path begins with, or the default one. */
export function bundlePath(bundle: string | null | undefined, path: string): BundlePath {
  if (path === "/") return { bundle: bundle || DEFAULT_BUNDLE, path: "" };
  if (bundle) return { bundle, path };
  const [first, ...rest] = path.split("/");
  return NAMED.includes(first) ? { bundle: first, path: rest.join("/") } : { bundle: DEFAULT_BUNDLE, path };
}
