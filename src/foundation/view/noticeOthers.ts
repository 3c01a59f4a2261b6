import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";

/** What each list shows, row by row. */
const listed = new WeakMap<Node, unknown[]>();

/** What tells a thing from others of its kind: an id, or the first field of a record that holds anything. */
function subjectOf(thing: unknown): unknown {
  return typeof thing === "object" && thing
    ? subjectOf(Object.values(thing).find((value) => value !== ""))
    : thing;
}

/**
 * Tells the finger when a list is about to show other things than before: a row that was claimed, answered or bought
 * gives way to the next one, which nobody has seen there yet.
 */
export function noticeOthers(list: Node, things: readonly unknown[]): void {
  const subjects = things.map(subjectOf);
  if (listed.get(list)?.some((one, i) => one !== subjects[i])) engine.touches.ground.change(list.worldBox);
  listed.set(list, subjects);
}
