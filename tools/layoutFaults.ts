import type { VisibleNode } from "@/engine/inspection/inspect";

/** Page pixels by which something may reach over an edge before anybody sees it. */
const GRACE = 3;

type Box = VisibleNode["rect"];

const inside = ([x, y, width, height]: Box, [left, top, wide, high]: Box) =>
  x >= left - GRACE &&
  y >= top - GRACE &&
  x + width <= left + wide + GRACE &&
  y + height <= top + high + GRACE;

const has = (node: VisibleNode, ...components: string[]) =>
  components.every((component) => node.components.includes(component));

/** Texts that leave the screen or the button they stand on, and buttons whose middle no finger reaches. */
export function layoutFaults(nodes: VisibleNode[], screen: { width: number; height: number }): string[] {
  const whole: Box = [0, 0, screen.width, screen.height];
  return nodes.flatMap((node, i) => {
    const [x, y, width, height] = node.rect;
    const middle: Box = [x + width / 2, y + height / 2, 0, 0];
    if (has(node, "Button") && !inside(middle, whole)) return [`${node.path} is out of reach`];
    if (!node.text) return [];
    if (!inside(node.rect, whole)) return [`${node.path} "${node.text}" leaves the screen`];
    // Rows of a list bear one path; the button of a text is the nearest one drawn before it.
    const button = nodes
      .slice(0, i)
      .findLast((one) => has(one, "Button", "Sprite") && node.path.startsWith(`${one.path}/`));
    if (!button || inside(node.rect, button.rect)) return [];
    return [`${node.path} "${node.text}" is wider than its button`];
  });
}
