/*
 * Checks which nodes the pool hands out again, which it destroys, and that a node at rest has no
 * tweens left.
 */
import { expect, test } from "vitest";
import { node, prefab } from "./layout";
import { Node } from "./Node";
import { NodePool } from "./NodePool";
import { tween, tweenCount } from "./tween";

test("hands out idle nodes of the same layout only, and keeps no more than it may", () => {
  const [arrow, stone] = ["arrow", "stone"].map((name) => prefab(() => node(name, {})));
  const pool = new NodePool(1);
  const [first, second] = [pool.take(arrow), pool.take(arrow)];
  pool.give(first);
  // A second return must change nothing: if it counted, the limit of 1 would destroy the node
  // already lying idle.
  pool.give(first);
  pool.give(second);
  expect([first.isValid, second.isValid]).toEqual([true, false]);
  expect(pool.take(stone).name).toBe("stone");
  expect(pool.take(arrow)).toBe(first);
  // The idle list is empty again, so the pool has to create one.
  expect(pool.take(arrow)).not.toBe(first);
  const stranger = new Node("stranger");
  pool.give(stranger);
  expect(stranger.isValid).toBe(false);
});

test("a node that is given back stands still, with all on it", () => {
  const pool = new NodePool();
  const arrow = pool.take(prefab(() => node("arrow", {}, node("feather", {}))));
  // The child gets a tween too, since the pool must stop those of the whole subtree.
  for (const part of [arrow, arrow.children[0]]) tween(part).to(1, { x: 100 }).start();
  pool.give(arrow);
  expect(tweenCount()).toBe(0);
});
