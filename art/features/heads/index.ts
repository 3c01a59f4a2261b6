/** The scenes that the everyday screens begin with, `ui/head/<name>`. */
import { picture } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import { height, width } from "./ground";
import { halls } from "./halls";
import { lands } from "./lands";

const heads = { ...lands, ...halls };

export const pictures: PictureRule[] = [
  {
    match: /ui\/head\/(\w+)$/,
    draw: (_, [, name]) =>
      picture(width, height, (pen) => pen.put(0, height, 1, heads[name!] ?? halls.shrine!)),
  },
];
