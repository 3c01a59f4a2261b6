/** The horses' places, signs, passive skills and moving figures. */
import type { PictureRule } from "../../PictureRule";
import type { FeatureArt } from "..";
import { makeHorse, shadow } from "./figure";
import { places } from "./places";
import { passiveSkill, signs } from "./signs";

export const pictures: PictureRule[] = [
  ...Object.entries({ ...places, ...signs, shadow }).map(([name, picture]) => ({
    match: new RegExp(`ui/horse/${name}$`),
    draw: () => picture,
  })),
  { match: /icon_skill_zqbd(\d+)$/, draw: (_, [, id]) => passiveSkill(Number(id)) },
];

export const skeletons: FeatureArt["skeletons"] = [[/ui\/horse\/figure\//, makeHorse]];
