/** The legion's camp, its boss's stage, and the grounds of its two contests. */
import { byName, type PictureRule } from "../../PictureRule";
import { buildings } from "./buildings";
import { camp } from "./camp";
import { burningStage, field, fortress, palisade } from "./grounds";
import { boost, packets, signs } from "./signs";

const all = {
  ...buildings,
  ...packets,
  ...signs,
  bg_legion_01: burningStage,
  bg_legion_02: camp,
  field,
  fortress,
  palisade,
};

export const pictures: PictureRule[] = [
  { match: /boost_(\d)$/, draw: (_, [, level]) => boost(Number(level)) },
  byName(all),
];
