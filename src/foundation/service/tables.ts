import { type Table, TableManager } from "./TableManager";

// How the design tables are read. Which columns one has is for its reader to say.

/** The row of this key, or nothing. */
export const tableRow = <Row>(table: string, key: string | number) =>
  TableManager.Instance.getTable<Row>(table, key);

/** All rows by their keys; none for a table that is missing. */
export const wholeTable = <Row>(table: string): Table<Row> =>
  TableManager.Instance.getWholeTable<Row>(table) ?? {};

/** The keys of a table that is keyed by numbers, ascending. */
export const tableIds = (table: string) => Object.keys(wholeTable(table)).map(Number);

/** The rows of such a table with their numbers. */
export const numberedRows = <Row>(table: string): [id: number, row: Row][] =>
  Object.entries(wholeTable<Row>(table)).map(([id, row]) => [Number(id), row]);

/** The reader of one table's rows. */
export const rowReader =
  <Row>(table: string) =>
  (key: string | number) =>
    tableRow<Row>(table, key);
