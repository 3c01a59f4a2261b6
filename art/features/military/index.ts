/** Camp, drill ground, the editor's yard and the pass of Jiange. */
import { byName, type PictureRule } from "../../PictureRule";
import { camp, drillGround } from "./camp";
import { pass } from "./pass";
import { buildingName, chosen, plate, veil } from "./pieces";
import { yard } from "./yard";

const QUALITIES: Record<string, number> = { green: 2, purple: 4, yellow: 5, red: 8 };

/** By the last digit of the template. */
const NAMES = ["城墙", "中军大营", "弓箭塔", "龙炮台", "冰井台", "炼狱塔", "五雷法阵", "方士塔"];

export const pictures: PictureRule[] = [
  byName({ camp, drill_ground: drillGround, yard, cell_veil: veil, chosen }, "military/"),
  { match: /bg_city_(green|purple|yellow|red)$/, draw: (_, [, colour]) => plate(QUALITIES[colour!]!) },
  { match: /text_building_100([0-7])$/, draw: (_, [, digit]) => buildingName(NAMES[Number(digit)]!) },
  byName({ pass }, "defense_pavilion/"),
];
