import { InputBlocker } from "@/engine/components/InputBlocker";
import { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { ease, stopTweens, tween } from "@/engine/tween";

/** Units that a dialog comes from below, and swings beyond its place. */
const WAY = 360;
const SWING = 20;

/** Lets a dialog rise to its place. */
export function slideIn(node: Node, done: () => void) {
  const { x, y } = node;
  Object.assign(node, { y: y - WAY, scale: 0.8, opacity: 0 });
  return tween(node)
    .to(0.1, { x, y: y + SWING, scale: 1 }, ease.linear, (share) => {
      node.opacity = 255 * share;
    })
    .to(0.08, { y })
    .call(done)
    .start();
}

/** Lets a view sink away. Nothing of it can be pressed meanwhile, and a second tap reaches nothing behind it. */
export function slideOut(node: Node, done: () => void) {
  const { y } = node;
  const shield = raiseShield(node);
  const holdShield = () => {
    shield.y = y - node.y;
  };
  return tween(node)
    .to(0.1, { y: y + SWING }, ease.linear, holdShield)
    .to(0.08, { y: y - WAY }, ease.linear, (share) => {
      node.opacity = 255 * (1 - share);
      holdShield();
    })
    .call(done)
    .start();
}

/** Name of the nodes that take touches for a moment. */
export const SHIELD = "closingShield";

/** Covers the view's box, and takes every touch of its parts, also that of a finger that is down already. */
function raiseShield(view: Node): Node {
  const shield = new Node(SHIELD);
  shield.resize(view.width, view.height);
  shield.setAnchor(view.anchorX, view.anchorY);
  shield.addComponent(InputBlocker);
  const take = (touch: Touch) => touch.take(shield);
  for (const kind of ["start", "move", "end"] as const) view.touch.on(kind, take, shield, true);
  return view.addChild(shield);
}

/** Ends `slideOut` where it is: the view can be touched again, should it be shown once more. */
export function endSlide(view: Node) {
  stopTweens(view);
  const shield = view.find(SHIELD);
  if (!shield) return;
  view.touch.offOwner(shield);
  shield.destroy();
}
