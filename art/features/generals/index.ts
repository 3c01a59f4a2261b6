/** The generals' stage, their cards, the terrace of recruiting and the hall of the atlas. */
import type { Picture } from "../../Picture";
import { byName, type PictureRule } from "../../PictureRule";
import { softLight } from "../ornaments";
import { cardBack, cardFront, cardGround, fragmentCorner, portrait } from "./cards";
import { land } from "./lands";
import { library } from "./library";
import { banner, medal, namePlate, pedestal, petal, roundHead } from "./pieces";
import { signs } from "./signs";
import { terrace } from "./terrace";

/** Beginning of a name → the picture for the camp or quality that ends it. */
const numbered: Record<string, (number: number) => Picture> = {
  bg_hero_force: land,
  banner_: banner,
  pedestal_: pedestal,
  name_plate_: namePlate,
  card_ground_: cardGround,
  card_front_: cardFront,
};

const single: Record<string, Picture> = {
  medal_skill: medal(true),
  medal_buff: medal(false),
  card_back: cardBack,
  card_fragment: fragmentCorner,
  library,
  light: softLight(128),
  ...signs,
  petal,
  terrace,
};

export const pictures: PictureRule[] = [
  { match: /\/portrait\/(.+)$/, draw: (_, [, name]) => portrait(name) },
  { match: /\/round_head\/(.+)$/, draw: (_, [, name]) => roundHead(name) },
  {
    match: new RegExp(`/(${Object.keys(numbered).join("|")})(\\d+)$`),
    draw: (_, [, name, number]) => numbered[name](Number(number)),
  },
  byName(single),
];
