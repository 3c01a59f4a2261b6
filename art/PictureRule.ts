/** How a folder of `art/` says which pictures it draws: its `index.ts` exports `pictures: PictureRule[]`. */
import type { Picture } from "./Picture";

export interface PictureRule {
  /** Tried on the whole path, bundle included: "common/atlas/kit/button_gold_84". The first rule that fits wins. */
  match: RegExp;
  /** Whole paths that are drawn ahead when their folder is preloaded. */
  paths?: string[];
  /** Draws the picture of a path, always alike. */
  draw(path: string, match: RegExpExecArray): Picture;
}

/** The rule for a table of pictures by the last word of their paths; `before` is a pattern for what leads up to it. */
export const byName = (table: Record<string, Picture>, before = "/"): PictureRule => ({
  match: new RegExp(`${before}(${Object.keys(table).join("|")})$`),
  draw: (_, [, name]) => table[name],
});
