import type { Point, Size } from "@/engine/geometry";

/** Units that a tip keeps from the view's edges. */
const MARGIN = 20;

/** The middle of a tip that touches a point with one corner and reaches from there towards the middle of the view. */
export function tipPlace({ x, y }: Point, tip: Size, view: Size): Point {
  const most = { x: (view.width - tip.width) / 2 - MARGIN, y: (view.height - tip.height) / 2 - MARGIN };
  const isBelow = x < 0 ? y >= 0 : x > 0 && y > 0;
  return {
    x: x < 0 ? Math.min(most.x, x + tip.width / 2) : Math.max(-most.x, x - tip.width / 2),
    y: isBelow ? Math.max(-most.y, y - tip.height / 2) : Math.min(most.y, y + tip.height / 2),
  };
}
