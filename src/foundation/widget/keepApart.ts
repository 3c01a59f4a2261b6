import type { Label } from "@/engine/components/Label";

/** Least distance of the two. */
const GAP = 6;

/** Draws a name that begins on the left only as wide as its value leaves room, which ends on the right. */
export function keepApart(name: Label, value: Label): void {
  name.fit = value.node.x - value.textWidth - GAP - name.node.x;
}
