import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { ease, tween } from "@/engine/tween";

/** Units that a dialog comes from below, and swings beyond its place. */
const WAY = 360;
const SWING = 20;

/** Lets a dialog rise to its place. */
export function slideIn(node: Node, done: () => void) {
  const { x, y } = node;
  Object.assign(node, { y: y - WAY, scale: 0.8, opacity: 0 });
  return (
    tween(node)
      .to(0.1, { x, y: y + SWING, scale: 1 }, ease.linear, (share) => {
        node.opacity = 255 * share;
      })
      .to(0.04, { y: y + SWING / 2 })
      // It has all but come to rest and can be aimed at; any sooner, and whoever still taps on what has opened it would press it.
      .call(() => engine.touches.ground.change(node.worldBox))
      .to(0.04, { y })
      .call(done)
      .start()
  );
}

/** Lets a view sink away; a finger that is down on it presses nothing of it any more. */
export function slideOut(node: Node, done: () => void) {
  const { y } = node;
  engine.touches.cancelOn(node);
  return tween(node)
    .to(0.1, { y: y + SWING })
    .to(0.08, { y: y - WAY }, ease.linear, (share) => {
      node.opacity = 255 * (1 - share);
    })
    .call(done)
    .start();
}
