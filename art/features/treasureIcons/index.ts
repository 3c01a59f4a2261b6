/** Treasures, in the bag and on their own shelves; a fragment shows the same picture. */
import type { PictureRule } from "../../PictureRule";
import { largePictureOf, pictureOf, struck } from "../../thing/Look";
import { treasures } from "./treasures";

export const pictures: PictureRule[] = [
  {
    match: /treasure_(\d+)$/,
    draw(path, [, id]) {
      const look = treasures[id!] ?? struck("gold", "jug");
      return path.includes("/treasure_icon/") ? largePictureOf(look, 200) : pictureOf(path, look);
    },
  },
];
