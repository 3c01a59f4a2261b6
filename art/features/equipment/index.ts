/** Tactics, seals, and the places where they and the treasures are kept and drawn. */
import type { PictureRule } from "../../PictureRule";
import { largePictureOf } from "../../thing/Look";
import type { FeatureArt } from "..";
import { actors } from "./actors";
import { altar } from "./altar";
import { curios, niche, showcase } from "./curios";
import { seals } from "./seals";
import { tactics } from "./tactics";
import { standard, warfare } from "./warfare";

/**
 * Later spreads win where a name occurs twice, so names have to differ among the three files.
 */
const named = { ...altar, ...curios, ...warfare };
/** The qualities that treasures have. */
const QUALITIES = [2, 3, 4, 5, 8];

/**
 * The last pattern also fits names such as `standard_2`, so it belongs after the special ones. The
 * treasure numbers count differently: `img_treasure_bg13` takes index 3, quality 5, while
 * `bg_treasure_inner03` counts from one and takes index 2, quality 4. Unknown names and numbers
 * fall back to a picture that exists.
 */
export const pictures: PictureRule[] = [
  { match: /icon_zhanfa_(\d+)$/, draw: (_, [, id]) => largePictureOf(tactics[id!] ?? tactics[261001]!, 160) },
  { match: /item_(\d+)$/, draw: (_, [, id]) => largePictureOf(seals[id!] ?? seals[210111]!, 340) },
  { match: /img_treasure_bg1(\d)$/, draw: (_, [, place]) => niche(QUALITIES[Number(place)] ?? 2) },
  { match: /bg_treasure_inner0(\d)$/, draw: (_, [, number]) => showcase(QUALITIES[Number(number) - 1] ?? 2) },
  { match: /standard_(\d)$/, draw: (_, [, fightType]) => standard(Number(fightType)) },
  { match: /(\w+)$/, draw: (_, [, name]) => named[name!] ?? named.book! },
];

export const skeletons: FeatureArt["skeletons"] = actors;
