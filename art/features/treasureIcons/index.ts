/** Treasures, in the bag and on their own shelves; a fragment shows the same picture. */
import type { PictureRule } from "../../PictureRule";
import { pictureOf, struck } from "../../thing/Look";
import { treasures } from "./treasures";

export const pictures: PictureRule[] = [
  {
    match: /treasure_(\d+)$/,
    draw: (path, [, id]) => pictureOf(path, treasures[id!] ?? struck("gold", "jug")),
  },
];
