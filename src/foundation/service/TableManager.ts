import { listAssets, openBundle } from "@/engine/assets/bundles";
import { DATA_BUNDLE } from "./BundlePath";
import { ResLoader } from "./ResLoader";

/** A design table: row key → row. Whole numbers come first when it is walked, in ascending order. */
export type Table<Row> = Record<string, Row>;

/** Fetches all design tables by name. */
export type TableLoader = () => Promise<Record<string, unknown>>;

const TRIES = 3;

/** Keeps the design tables for the whole run. Rows are shared: nobody changes them. */
export class TableManager {
  /** The one store of the run. */
  static readonly Instance = new TableManager();

  /** Table name → table. */
  readonly list: Record<string, unknown> = {};

  /** True once the tables have come for the first time. */
  isLoaded = false;

  /** Fetches all tables from the data bundle. */
  init() {
    return this.load(dataBundle);
  }

  /** Takes all tables that the loader brings, asking it again if need be; fails when they cannot be had. */
  async load(loader: TableLoader) {
    Object.assign(this.list, await retry(loader, TRIES));
    this.isLoaded = true;
    console.log("配置表加载完成");
  }

  /** The row of that key, or nothing. */
  getTable<Row>(name: string, key: string | number): Row | undefined {
    return this.getWholeTable<Row>(name)?.[key];
  }

  /** The whole table, or nothing. */
  getWholeTable<Row>(name: string): Table<Row> | undefined {
    const table = this.list[name];
    if (!table) console.error(this.isLoaded ? `找不到配置表： ${name}` : "配置表未加载");
    // The tables come from outside: which columns one has is for its reader to say.
    return table as Table<Row> | undefined;
  }

  /** The table's number of rows. */
  getLength(name: string) {
    return Object.keys(this.getWholeTable(name) ?? {}).length;
  }
}

/** A broken table costs itself alone. */
const dataBundle: TableLoader = async () => {
  await openBundle(DATA_BUNDLE, "json");
  const tables: Record<string, unknown> = {};
  for (const name of listAssets("json", DATA_BUNDLE, "/")) {
    try {
      tables[name] = await ResLoader.fetch(DATA_BUNDLE, name, "json");
    } catch (error) {
      console.error(String(error));
    }
  }
  return tables;
};

async function retry<T>(task: () => Promise<T>, tries: number): Promise<T> {
  try {
    return await task();
  } catch (error) {
    if (tries <= 1) throw error;
    return retry(task, tries - 1);
  }
}
