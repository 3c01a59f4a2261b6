import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { numberToChinese } from "@/foundation/text/NumberText";

/** Row of `info_zhugong_lv`. */
export interface LordRow {
  name: string;
  /** The highest player level of the rank. */
  maxLv: number;
  /** Buff → hundredths of a percent. */
  buffs: Record<string, number>;
  /** Missions before the next rank. */
  missions: string[];
}

/** A lord's rank in the design table; nothing above the highest one. */
export function lordRow(lordLv: number): LordRow | undefined {
  return tableRow(TableConfig.INFO_ZHUGONG_LV, lordLv);
}

/** Level, title and stage within the rank in one line: 12级 伍长(上) 二阶. */
export function rankLine(grade: number, lordLv: number, gap = " "): string {
  // A promotion is told before the level that comes with it.
  const stage = Math.max(1, grade - (lordRow(lordLv - 1)?.maxLv ?? 0));
  return `${grade}级${gap}${lordRow(lordLv)?.name ?? ""}${gap}${numberToChinese(stage)}阶`;
}
