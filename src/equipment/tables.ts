import { TableManager } from "@/foundation/service/TableManager";

/** Reads the rows of a table by their keys. */
export const rowOf =
  <Row>(table: string) =>
  (key: number | string) =>
    TableManager.Instance.getTable<Row>(table, key);

/** All rows of a table with their numbers, in ascending order. */
export const rowsOf = <Row>(table: string): [id: number, row: Row][] =>
  Object.entries(TableManager.Instance.getWholeTable<Row>(table) ?? {}).map(([id, row]) => [Number(id), row]);
