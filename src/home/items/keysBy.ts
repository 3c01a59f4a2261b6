import { wholeTable } from "@/foundation/service/tables";

/** Value of a column → the key of its row; of two rows with the same value the later one counts. */
export function keysBy(table: string, column: string): Map<number, number> {
  const rows = wholeTable<Record<string, unknown>>(table);
  return new Map(Object.entries(rows).map(([key, row]) => [Number(row[column]), Number(key)]));
}
