import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";

/** Units that a panel keeps from the screen's edges, and from what it explains. */
const MARGIN = 16;
const GAP = 10;

/** Puts a panel above a point, or below it where there is no room, whole on the screen; `height` is that of the thing there. */
export function placeBeside(panel: Node, { x, y }: Point, height: number) {
  const { width: wide, height: high } = engine.screen.size;
  const away = (height + panel.height) / 2 + GAP;
  const sides = wide / 2 - MARGIN - panel.width / 2;
  const top = high / 2 - MARGIN - panel.height / 2;
  const above = y + away;
  panel.position = {
    x: Math.max(-sides, Math.min(sides, x)),
    y: Math.max(-top, above > top ? y - away : above),
  };
}
