import { readFileSync } from "node:fs";

const tables = new Map<string, unknown>();

/** A design table by its name, like "info_items": the same rows that the client reads. */
export function table<Row>(name: string): Record<string, Row> {
  if (!tables.has(name)) {
    const file = new URL(`../assets/data/${name}.json`, import.meta.url);
    tables.set(name, JSON.parse(readFileSync(file, "utf8")));
  }
  // Which columns a table has is for its reader to say, as in the client.
  return tables.get(name) as Record<string, Row>;
}
