import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import type { Id } from "./things";

/** What each holder shows, child by child. */
const shown = new WeakMap<Node, readonly Id[]>();

/** Whether something else stands in one of the places; a new place at the end has surprised nobody. */
export const standsElse = (before: readonly Id[], now: readonly Id[]) =>
  before.some((one, place) => one !== now[place]);

/**
 * Tells the finger when the children of a node are about to show other things than before: one that was claimed,
 * answered or bought gives way to the next, which nobody has seen there yet. What a finger has already pressed is let go.
 */
export function noticeOthers(holder: Node, ids: readonly Id[]): void {
  const before = shown.get(holder) ?? [];
  shown.set(holder, ids);
  if (!standsElse(before, ids)) return;
  const { touches } = engine;
  touches.ground.change(holder.worldBox);
  for (const [place, child] of holder.children.entries())
    if (before[place] !== ids[place]) touches.cancelOn(child);
}
