/*
 * Compares the glossary table in ARCHITECTURE.md with the folders, classes, lock ids and menu
 * entries that exist, so a rename on one side alone fails.
 */
import { existsSync, readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { activityRows } from "@/home/main/menu/activityRows";

const root = resolve(import.meta.dirname, "..");
const page = readFileSync(`${root}/ARCHITECTURE.md`, "utf8").split("## What players call it")[1];
/**
 * The table ends at the next heading; its first two lines are the header and the rule below it.
 * The pipe that opens a line leaves an empty first cell, so names stand at index 1.
 */
const rows = page
  .split("\n## ")[0]
  .split("\n")
  .filter((line) => line.startsWith("| "))
  .map((line) => line.split("|").map((cell) => cell.trim()))
  .slice(2);

test.each(rows)(
  "the glossary leads from %s%s to what is there",
  (_, _name, folder, layouts, classes, locks) => {
    const states = classes.split(", ").filter(Boolean);
    const missing = [
      `src/${folder}`,
      `assets/res/prefab/${layouts}`,
      ...states.map((name) => `src/${folder}/${name}.ts`),
    ].filter((path) => !existsSync(`${root}/${path}`));
    // Keeps the ids that UnLockConfig lacks; an empty cell asks for nothing.
    const unlocked = locks.split(", ").filter((id) => id && !(id in UnLockConfig));
    expect([...missing, ...unlocked]).toEqual([]);
  },
);

test("the glossary knows every entry of the home's activity menu", () => {
  const names = rows.map(([, name]) => name).join();
  expect(activityRows.map(({ btnName }) => btnName).filter((name) => !names.includes(name))).toEqual([]);
});
