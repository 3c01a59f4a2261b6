import { realPath } from "./aliases";
import { drawCaption } from "./caption";
import { artFor } from "./features";
import { pictures as horses } from "./horse";
import { drawPiece } from "./kit";
import type { Picture } from "./Picture";
import type { PictureRule } from "./PictureRule";
import { pictures as people } from "./people";
import { pictures as scenes } from "./scene";
import { pictures as things } from "./thing";
import { drawThing } from "./thing/drawThing";

/** Each folder says itself which paths are its own; the first rule that fits draws. */
const common: PictureRule[] = [...people, ...horses, ...scenes, ...things];

function drawByRule(path: string, rules: PictureRule[]): Picture | undefined {
  for (const { match, draw } of rules) {
    const found = match.exec(path);
    if (found) return draw(path, found);
  }
  return undefined;
}

/** The picture for a path like "common/atlas/kit/button_gold_84"; the same for the same path, and never none. */
export function drawPicture(name: string): Picture {
  const path = realPath(name);
  const own = artFor(name).flatMap(({ pictures }) => pictures);
  return (
    drawByRule(name, own) ??
    drawPiece(path) ??
    drawCaption(path) ??
    drawByRule(path, common) ??
    drawThing(path)
  );
}

/** The paths that the rules for this folder name beforehand. */
export function namedPaths(folder: string): string[] {
  const own = artFor(folder).flatMap(({ pictures }) => pictures);
  return [...own, ...common].flatMap(({ paths = [] }) => paths);
}
