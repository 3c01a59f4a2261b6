// Rows of the design tables, as far as the map reads them.

import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import type { AttackType } from "../BattleConst";
import type { BuildingType } from "./GameObjConst";

/** How a soldier or general fights. */
export interface FighterRow {
  name: string;
  /** In tiles. */
  body_radius: number;
  atkType: AttackType;
  /** The bullet of a ranged fighter. */
  atkEffect?: string;
  hurtEffect?: string;
}

/** How a soldier or general looks and sounds. */
export interface FighterResRow {
  head: string;
  bornSound?: string;
  atkSound?: string;
  dieSound?: string;
}

/** Row of `info_generals`. */
export interface GeneralRow extends FighterRow {
  /** 1 shield, 2 sword, 3 bow, 4 fan. */
  fightType: number;
  quality: number;
  skill: string;
  /** The numbers of the skill, by its level. */
  skillArgs: Record<string, number[]>;
}

/** Row of `info_building`. */
export interface BuildingRow {
  name: string;
  buildingType: BuildingType;
  size: [width: number, height: number];
  body_radius: number;
  kwargs?: { skill_args?: number[] };
}

/** Row of `info_building_res`; "%d" in a picture's name is the art tier. */
export interface BuildingResRow {
  isShowBase: number;
  basic?: string;
  res?: string;
  atkSound?: string;
  performEffect?: string;
  projectile?: string;
  hurtEffect?: string;
}

const rowsOf =
  <Row>(table: string) =>
  (key: string | number) =>
    tableRow<Row>(table, key);

export const characterRow = rowsOf<FighterRow & FighterResRow>(TableConfig.INFO_CHARACTER);
export const generalRow = rowsOf<GeneralRow>(TableConfig.INFO_GENERALS);
export const generalResRow = rowsOf<FighterResRow>(TableConfig.INFO_GENERALS_RES);
export const generalStarRow = rowsOf<{ skillLevel: number }>(TableConfig.INFO_GENERAL_STAR);
export const headSkinRow = rowsOf<{ icon?: string; icon_top?: string }>(TableConfig.INFO_GENERAL_HEAD);
export const buildingRow = rowsOf<BuildingRow>(TableConfig.INFO_BUILDING);
export const buildingResRow = rowsOf<BuildingResRow>(TableConfig.INFO_BUILDING_RES);

/** The battle's constants: bullet speed in tiles a second, the least number worth showing, the jumps after a defeat. */
export const battleMisc = () =>
  needed(
    rowsOf<{ bullet_fly_speed: number; min_float: number; fail_go: number[] }>(TableConfig.INFO_BATTLE_MISC)(
      1,
    ),
    "misc 1",
  );

/** A row without which nothing can be shown. */
export function needed<Row>(row: Row | undefined, what: string): Row {
  if (!row) throw new Error(`no table knows ${what}`);
  return row;
}
