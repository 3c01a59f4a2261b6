/*
 * Compares the layout folders on disk with the patterns that sort modules into built files.
 */
import { expect, test } from "vitest";
import { chunks } from "./chunks";

test("each folder of layouts is named in chunks.ts, which says when the built game fetches it", () => {
  const layouts = Object.keys(import.meta.glob("/assets/**/*.prefab.ts"));
  const folders = new Set(layouts.map((path) => path.split("/").slice(2, -1).slice(0, 3).join("/")));
  // The shared file's pattern takes nearly every id, so with it no folder would count as unnamed.
  const files = chunks.filter((file) => !("minShareCount" in file));
  const isNamed = (folder: string) => files.some(({ test }) => test(`virtual:bundle/layouts/${folder}`));
  expect([...folders].filter((folder) => !isNamed(folder))).toEqual([]);
});
