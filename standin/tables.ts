import { readdirSync, readFileSync } from "node:fs";

const folder = new URL("../assets/data/", import.meta.url);
const tables = new Map<string, unknown>();

/** A design table by its name, like "info_items": the same rows that the client reads. */
export function table<Row>(name: string): Record<string, Row> {
  if (!tables.has(name))
    tables.set(name, parseTable(name, readFileSync(new URL(`${name}.json`, folder), "utf8")));
  // Which columns a table has is for its reader to say, as in the client.
  return tables.get(name) as Record<string, Row>;
}

/** The names of all tables. Other programs leave files of their own beside them, like `.DS_Store`. */
export const tableNames = (): string[] =>
  readdirSync(folder).flatMap((file) => /^(\w+)\.json$/.exec(file)?.[1] ?? []);

/** Reads every table, so that a broken one is named at the start, and not when somebody first needs it. */
export function readTables(): void {
  for (const name of tableNames()) table(name);
}

/** The rows in a table's text; what is wrong with it is said with its file and line. */
export function parseTable<Row>(name: string, json: string): Record<string, Row> {
  try {
    return JSON.parse(json);
  } catch (error) {
    const { message } = error as Error;
    // The parser counts characters, or quotes what stands around the fault.
    const [, place] = /position (\d+)/.exec(message) ?? [];
    const line = place ? `:${json.slice(0, Number(place)).split("\n").length}` : "";
    const fault = `assets/data/${name}.json${line} has to be put right, as it is no JSON: ${message}`;
    // The way that led here would only hide it.
    throw Object.assign(new Error(fault), { stack: fault });
  }
}
