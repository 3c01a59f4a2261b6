/*
 * Builds three rows with nested parts and compares the paths that `BatchItems` puts in order.
 */
import { expect, test } from "vitest";
import { Mask } from "@/engine/components/Mask";
import { engine } from "@/engine/Engine";
import { build, node, use } from "@/engine/layout";
import { BatchItems } from "./BatchItems";

/**
 * The star is active itself, so only its hidden parent keeps it out; the reward lies in a mask,
 * which is listed without its children.
 */
const row = (name: string, y: number, isNew: boolean) =>
  node(
    name,
    { y, width: 100, height: 100 },
    node("cell", {}, node("icon", {}), node("new", { active: isNew }, node("star", {}))),
    node("strip", { width: 50, height: 50 }, use(Mask), node("reward", {})),
  );

test("rows come first, then their parts by name; hidden parts and rows out of view do not", () => {
  const rows = [row("a", 0, false), row("b", -100, true), row("c", -900, true)];
  engine.run(build(node("scene", {}, node("content", {}, use(BatchItems), ...rows))));
  const batch = engine.scene.getComponentInChildren(BatchItems)!;
  batch.culling = engine.scene;
  // Row a sets the place of `new` after `icon`, although its own is hidden.
  expect(batch.order().map(({ path }) => path.replace("scene/content/", ""))).toEqual([
    "a",
    "b",
    "a/cell",
    "b/cell",
    "a/cell/icon",
    "b/cell/icon",
    "b/cell/new",
    "b/cell/new/star",
    "a/strip",
    "b/strip",
  ]);
});
