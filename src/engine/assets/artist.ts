import type { Picture } from "../../../art/Picture";
import { persist } from "../persist";

type Art = typeof import("../../../art/index");

/** A picture that a lost connection kept away would be missing for the whole run. */
const TRIES = 30;

/** The module that draws what no file gives; loaded once, before the first scene. */
let art: Art | undefined;

/** Fetches the art; until then every picture is empty. */
export async function loadArtist() {
  art ??= await import("../../../art/index");
}

/** Fetches the features' art that draws this path, or all of it; nothing when it is there. Never fails. */
export function fetchArt(path?: string): Promise<unknown> | undefined {
  return art
    ?.fetchArt(path)
    ?.catch(() => persist(async () => art?.fetchArt(path), TRIES))
    .catch((error) => console.error("[assets] a part of the art cannot be loaded:", error));
}

/** Draws the picture for a path, if the art is there. */
export function paint(path: string): Picture | undefined {
  return art?.drawPicture(path);
}

/** Paths that the art for this folder knows by name. */
export function paintedPaths(folder: string): string[] {
  return art?.namedPaths(folder) ?? [];
}
