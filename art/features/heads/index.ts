/** The scenes that the everyday screens begin with, `ui/head/<name>`. */

import { painting, picture } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import { drawGlints, drawHoard } from "../../scene/shapes";
import { height, width } from "./ground";
import { halls } from "./halls";
import { lands } from "./lands";

const heads = { ...lands, ...halls };

/** What waits at the end of a week of check-ins. */
const hoard = picture(280, 168, (pen) => {
  pen.put(140, 160, 1, () => drawHoard(pen, 4, 56));
  drawGlints(pen, 7, 10, [20, 10, 240, 110]);
});

/** The rampart cut to a player's card, which so needs no mask and none of its draw calls. */
const profile = picture(678, 356, (pen) => pen.put(0, 356, 678 / width, lands.rampart!));

export const pictures: PictureRule[] = [
  { match: /ui\/head\/profile$/, draw: () => profile },
  { match: /ui\/head\/hoard$/, draw: () => hoard },
  {
    match: /ui\/head\/(\w+)$/,
    draw: (_, [, name]) => painting(width, height, -height, heads[name] ?? halls.shrine),
  },
];
