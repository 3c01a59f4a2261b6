import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import type { Id } from "./things";

/** What each node stands for. */
const meant = new WeakMap<Node, readonly Id[]>();

/** Whether something else stands in one of the places; a new place at the end has surprised nobody. */
export const standsElse = (before: readonly Id[], now: readonly Id[]) =>
  before.some((one, place) => one !== now[place]);

/**
 * Tells the finger when a node is about to stand for other things than before, be it their holder or a button that acts
 * on all of them: one that was claimed, answered or bought gives way to the next, which nobody has seen there yet.
 */
export function noticeOthers(node: Node, ids: readonly Id[]): void {
  const before = meant.get(node) ?? [];
  meant.set(node, ids);
  if (!standsElse(before, ids)) return;
  engine.touches.ground.renew(node);
}
