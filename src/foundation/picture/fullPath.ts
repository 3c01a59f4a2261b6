import { bundlePath } from "@/foundation/service/BundlePath";

/** The path with its bundle, as the engine's components take it; nothing stays nothing. */
export function fullPath(path: string): string {
  if (!path) return "";
  const place = bundlePath(null, path);
  return `${place.bundle}/${place.path}`;
}
