/** The art of the features: each folder here is fetched when one of its paths is asked for. */
import type { Skeleton } from "../motion/Skeleton";
import type { PictureRule } from "../PictureRule";

/** What a folder's `index.ts` exports; its `paths.ts` says beforehand which paths it wants to be asked for. */
export interface FeatureArt {
  pictures: PictureRule[];
  /** The first that fits the path makes the skeleton from its last word. */
  skeletons?: [RegExp, (name: string) => Skeleton][];
}

const claims = import.meta.glob<RegExp>("./*/paths.ts", { eager: true, import: "default" });
const chunks = import.meta.glob<FeatureArt>("./*/index.ts");

const folders: { paths: RegExp; fetch: () => Promise<FeatureArt>; art?: FeatureArt }[] = Object.entries(
  claims,
).map(([file, paths]) => ({ paths, fetch: chunks[file.replace("paths.ts", "index.ts")] }));

/** Fetches what is still missing for this path, or without one for all; nothing when all is there. */
export function fetchArt(path?: string): Promise<unknown> | undefined {
  const missing = folders.filter(({ paths, art }) => !art && (path === undefined || paths.test(path)));
  if (!missing.length) return undefined;
  return Promise.all(
    missing.map(async (folder) => {
      folder.art = await folder.fetch();
    }),
  );
}

/** The fetched art that claims this path. */
export function artFor(path: string): FeatureArt[] {
  return folders.flatMap(({ paths, art }) => (art && paths.test(path) ? art : []));
}
