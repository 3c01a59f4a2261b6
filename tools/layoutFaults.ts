import type { VisibleNode } from "@/engine/inspect";

/** Page pixels by which something may reach over an edge before anybody sees it. */
const GRACE = 3;

type Box = VisibleNode["rect"];

const inside = ([x, y, width, height]: Box, [left, top, wide, high]: Box) =>
  x >= left - GRACE &&
  y >= top - GRACE &&
  x + width <= left + wide + GRACE &&
  y + height <= top + high + GRACE;

/** Texts that leave the screen or the button they stand on, and buttons that nobody can reach. */
export function layoutFaults(nodes: VisibleNode[], screen: { width: number; height: number }): string[] {
  const whole: Box = [0, 0, screen.width, screen.height];
  const grounds = nodes.filter(
    (node) => node.components.includes("Button") && node.components.includes("Sprite"),
  );
  return nodes.flatMap((node) => {
    const button = node.components.includes("Button");
    if (!node.text && !button) return [];
    if (!inside(node.rect, whole)) {
      // What scrolls in from a side is cut there on purpose only below a mask, which the rectangle already knows.
      return [`${node.path} ${node.text} leaves the screen`];
    }
    const ground = node.text && grounds.findLast((one) => node.path.startsWith(`${one.path}/`));
    return ground && !inside(node.rect, ground.rect)
      ? [`${node.path} "${node.text}" is wider than its button`]
      : [];
  });
}
