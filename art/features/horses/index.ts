/** The horses' places, signs, passive skills and moving figures. */
import { byName, type PictureRule } from "../../PictureRule";
import type { FeatureArt } from "..";
import { makeHorse, shadow } from "./figure";
import { places } from "./places";
import { passiveSkill, signs } from "./signs";

/**
 * A passive skill's number is read from the digits that end the path: `icon_skill_zqbd1005` draws
 * skill 1005. The other pictures are found by their keys.
 */
export const pictures: PictureRule[] = [
  byName({ ...places, ...signs, shadow }, "ui/horse/"),
  { match: /icon_skill_zqbd(\d+)$/, draw: (_, [, id]) => passiveSkill(Number(id)) },
];

export const skeletons: FeatureArt["skeletons"] = [[/ui\/horse\/figure\//, makeHorse]];
