import type { Picture } from "../../../art/Picture";

type Art = typeof import("../../../art/index");

/** The module that draws what no file gives; loaded once, before the first scene. */
let art: Art | undefined;

/** Fetches the art; until then every picture is empty. */
export async function loadArtist() {
  art ??= await import("../../../art/index");
}

/** Draws the picture for a path, if the art is there. */
export function paint(path: string): Picture | undefined {
  return art?.drawPicture(path);
}
