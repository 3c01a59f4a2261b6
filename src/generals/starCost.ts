import { GeneralQuality } from "@/foundation/config/ToolConst";
import type { GeneralStarRow } from "./rows";

const COLUMNS: Partial<Record<number, keyof GeneralStarRow>> = {
  [GeneralQuality.PURPLE]: "upStarCost_4",
  [GeneralQuality.ORANGE]: "upStarCost_5",
  [GeneralQuality.RED]: "upStarCost_8",
};

/** Fragments that lead from this star to the next; at the highest star no amount is enough. */
export function starCost(quality: number, star: GeneralStarRow | undefined): number {
  const column = COLUMNS[quality];
  if (star?.upStarCost_4 === undefined) return Number.POSITIVE_INFINITY;
  return (column && star[column]) ?? 0;
}
