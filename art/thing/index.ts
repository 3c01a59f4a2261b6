/** Things: what lies in item cells, stands on buttons and beside numbers. */

import { kit } from "../kit";
import { picture } from "../Picture";
import type { PictureRule } from "../PictureRule";
import type { Pen } from "../pen";
import { thingOf } from "./drawThing";
import { emblem } from "./emblems";
import { face } from "./faces";
import { strike } from "./strike";
import { buttons } from "./things";
import type { Thing } from "./words";

/** Names that stand in the table of things are not buttons, whatever they are called. */
const MENU = /(?:^|\/)(?!btn_legion|btn_Practicing)(btn_\w+|icon_jump_\w+|icon_open_\w+)$/;

export const pictures: PictureRule[] = [
  { match: /img_juntuanqz(\d+)$/, draw: (_, [, number]) => emblem(Number(number)) },
  { match: /img_chat_bq(\d+)$/, draw: (_, [, number]) => face(Number(number)) },
  {
    match: MENU,
    draw(path, [, name]) {
      const [material, shape]: Thing = buttons[name!] ?? thingOf(path);
      const disc = kit.menu_disc!;
      const draw = (pen: Pen) => {
        disc.draw(pen.context);
        strike(pen, shape!, 40, 40, 44, material);
      };
      return picture(disc.width, disc.height, draw, { bleed: disc.bleed });
    },
  },
];
