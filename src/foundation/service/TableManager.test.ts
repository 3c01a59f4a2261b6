/*
 * The first two tests feed the store with loaders of their own; the last two read the real data
 * bundle through init. Errors on the console are part of the behaviour under test, so a fresh spy
 * catches them in each test.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ResLoader } from "./ResLoader";
import { TableManager } from "./TableManager";

let log: MockInstance;

beforeEach(() => {
  log = vi.spyOn(console, "error").mockImplementation(() => {});
});

afterEach(() => log.mockRestore());

test("tables answer by number and by text, and walk by ascending number", async () => {
  const tables = new TableManager();
  expect(tables.getWholeTable("info_items")).toBeUndefined();
  expect(log).toHaveBeenLastCalledWith("配置表未加载");

  // JavaScript walks whole-number keys in ascending order and the others as they were inserted,
  // hence 1, 2, 10 and then b before a.
  const rows = JSON.parse('{ "10": {}, "2": {}, "b": {}, "1": { "name": "元宝" }, "a": {} }');
  await tables.load(async () => ({ info_items: rows }));
  expect(Object.keys(tables.getWholeTable("info_items") ?? {})).toEqual(["1", "2", "10", "b", "a"]);
  expect(tables.getTable("info_items", 1)).toBe(tables.getTable("info_items", "1"));
  expect(tables.getTable("info_items", 3)).toBeUndefined();
  // The one message is from before loading; asking for a missing row logs nothing, unlike a
  // missing table.
  expect(log).toHaveBeenCalledOnce();
  expect(tables.getTable("info_item", 1)).toBeUndefined();
  expect(log).toHaveBeenLastCalledWith("找不到配置表： info_item");
});

test("loading is tried three times before it fails", async () => {
  const tables = new TableManager();
  const fail = async () => {
    throw new Error("offline");
  };
  // Two failures and then a success use up exactly the three tries.
  await tables.load(vi.fn().mockImplementationOnce(fail).mockImplementationOnce(fail).mockResolvedValue({}));
  expect(tables.isLoaded).toBe(true);
  await expect(new TableManager().load(fail)).rejects.toThrow("offline");
});

test("the game's own tables come from the data bundle", async () => {
  const tables = new TableManager();
  await tables.init();
  const missing = Object.values(TableConfig).filter((name) => !tables.getWholeTable(name));
  expect(missing).toEqual([]);
});

test("a broken table costs itself alone", async () => {
  const tables = new TableManager();
  // Only the first table fetched is rejected; after that the spy calls the real method. The error
  // is caught for that table, so the load as a whole is not tried again.
  vi.spyOn(ResLoader, "fetch").mockRejectedValueOnce(new Error("assets/data/info_a.json is no JSON"));
  await tables.init();
  expect(log).toHaveBeenCalledOnce();
  expect(log.mock.calls[0][0]).toContain("assets/data/info_a.json");
  expect(Object.keys(tables.list).length).toBeGreaterThan(100);
});
