import { engine } from "../Engine";
import { extent } from "../extent";
import { overlap, type Rect } from "../geometry";
import type { Node } from "../Node";

/** A node that a player can see. */
export interface Sight {
  node: Node;
  /** Its box in the scene. */
  whole: Rect;
  /** What the masks above leave of that box. */
  seen: Rect;
  /** The window of the nearest mask, if there is one. */
  window: Rect | undefined;
}

/** All nodes that a player can see now, in drawing order. */
export function sights(): Sight[] {
  const found: Sight[] = [];
  const screen = engine.scene.worldBox;
  const visit = (node: Node, window: Rect | undefined) => {
    if (!node.active || !node.renderable || node.opacity < 1) return;
    const whole = node.boxToWorld(extent(node));
    const seen = window ? overlap(whole, window) : whole;
    if (shows(seen) && shows(overlap(seen, screen)) && (seen.width || node.components.length))
      found.push({ node, whole, seen, window });
    if (node.clips && !shows(seen)) return;
    for (const child of node.children) visit(child, node.clips ? seen : window);
  };
  visit(engine.scene, undefined);
  return found;
}

const shows = ({ width, height }: Rect) => width >= 0 && height >= 0;
