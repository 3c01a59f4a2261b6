/** Camp, drill ground, the editor's yard and the pass of Jiange. */
import type { PictureRule } from "../../PictureRule";
import { camp, drillGround } from "./camp";
import { pass } from "./pass";
import { buildingName, chosen, plate, veil } from "./pieces";
import { yard } from "./yard";

const QUALITIES: Record<string, number> = { green: 2, purple: 4, yellow: 5, red: 8 };

/** By the last digit of the template. */
const NAMES = ["城墙", "中军大营", "弓箭塔", "龙炮台", "冰井台", "炼狱塔", "五雷法阵", "方士塔"];

export const pictures: PictureRule[] = [
  { match: /military\/camp$/, draw: () => camp },
  { match: /military\/drill_ground$/, draw: () => drillGround },
  { match: /military\/yard$/, draw: () => yard },
  { match: /military\/cell_veil$/, draw: () => veil },
  { match: /military\/chosen$/, draw: () => chosen },
  { match: /bg_city_(green|purple|yellow|red)$/, draw: (_, [, colour]) => plate(QUALITIES[colour!]!) },
  { match: /text_building_100([0-7])$/, draw: (_, [, digit]) => buildingName(NAMES[Number(digit)]!) },
  { match: /defense_pavilion\/pass$/, draw: () => pass },
];
