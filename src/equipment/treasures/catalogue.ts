// What the tables say about treasures, whoever owns them.

import { TableConfig } from "@/foundation/config/TableConfig";
import { numberedRows, rowReader } from "@/foundation/service/tables";
import type { AppraisalRow, SundryRow, TreasureQualityRow, TreasureRow } from "./rows";

/** Key of `info_treasure_attr` → value. */
export type TreasureAttrs = Record<string, number>;

/** Place of an attribute that `attrSort` does not name. */
const LAST = 1000;

export const treasureRow = rowReader<TreasureRow>(TableConfig.INFO_TREASURE);
export const allTreasures = () => numberedRows<TreasureRow>(TableConfig.INFO_TREASURE);
export const sundry = () => rowReader<SundryRow>(TableConfig.INFO_TREASURE_SUNDRY)(1)!;
export const appraisalRules = () => rowReader<AppraisalRow>(TableConfig.INFO_TREASURE_RECRUIT)(1)!;

/** Costs and growth of a treasure's quality. */
export const qualityRowOf = (tid: number) =>
  rowReader<TreasureQualityRow>(TableConfig.INFO_TREASURE_QULITY)(treasureRow(tid)?.quality ?? 0);

/** The key in `info_buff_desc` of a treasure's attribute. */
export const attrIdOf = (key: string) =>
  rowReader<{ attrId: string }>(TableConfig.INFO_TREASURE_ATTR)(key)?.attrId ?? "";

/** An attribute's place in the order in which they are shown. */
export function sortKeyOf(key: string): number {
  const place = sundry().attrSort.indexOf(attrIdOf(key));
  return place < 0 ? LAST : place;
}

/** The treasures by one of their columns, in ascending order; sorted out when first asked for. */
export function groupedBy(column: "type" | "fragmentId"): () => Map<number, number[]> {
  const groups = new Map<number, number[]>();
  return () => {
    if (!groups.size)
      for (const [tid, row] of allTreasures())
        groups.set(row[column], [...(groups.get(row[column]) ?? []), tid]);
    return groups;
  };
}

/** The sum of a column's values from one star up to, but without, another. */
export function sumOfStars(byStar: Record<string, number>, from: number, to: number): number {
  let sum = 0;
  for (let star = from; star < to; star++) sum += byStar[star] ?? 0;
  return sum;
}

/**
 * A treasure's special attributes at a star, added to those given.
 * Reckoned twice: here and in standin/server/equipment/treasures.ts.
 */
export function specialAttrsAt(tid: number, star: number, sums: TreasureAttrs = {}): TreasureAttrs {
  const [row, quality] = [treasureRow(tid), qualityRowOf(tid)];
  if (!row || !quality) return {};
  const growth = sumOfStars(quality.spAttrUpRate, 0, star);
  for (const [key, base] of Object.entries(row.specialAttr))
    sums[key] = (sums[key] ?? 0) + (base * (100 + growth)) / 100;
  return sums;
}
