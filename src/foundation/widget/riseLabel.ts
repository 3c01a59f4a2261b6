/*
 * The label hangs on the given node and destroys itself once both tweens are over, so the caller
 * has nothing to clear away.
 */
import { build } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { ease, tween } from "@/engine/tween";
import { text } from "@/foundation/kit/basics";
import { overPicture } from "@/foundation/kit/controls";

/** Lets words like "+12" rise from a node and fade. */
export function riseLabel(
  parent: Node,
  words: string,
  { color = overPicture.color, distance = 60, seconds = 0.6 } = {},
) {
  const label = parent.addChild(build(text("rising", words, { ...overPicture, size: 30, color })));
  // With the default 0.6 seconds the words stay opaque for 0.3, then fade during the last 0.3
  // while still rising.
  tween(label)
    .together(
      tween(label).by(seconds, { y: distance }, ease.cubicOut),
      tween(label)
        .delay(seconds / 2)
        .to(seconds / 2, { opacity: 0 }),
    )
    .call(() => label.destroy())
    .start();
}
