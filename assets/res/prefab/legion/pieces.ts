import type { Component, ComponentClass } from "@/engine/Component";
import { type NodeSettings, type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";
import { PersonLine } from "@/legion/parts/PersonLine";

// What the layouts of the legion and of its contests are made of.

/** Where the legion's pictures lie, and the small signs. */
export const ART = "res/ui/legion";
export const ICONS = "common/atlas/icon";
/** Width of a row in a popup, and in a page. */
export const ROW = 642;
export const PAGE_ROW = 718;

type Words = Parameters<typeof text>[2];

/** Words that begin at x, y. */
export const words = (name: string, what: string, x: number, y: number, style: Words = {}) =>
  text(name, what, { x, y, anchorX: 0, ...style });

/** Spelling for Chinese that wraps: a blank in it is no reason to begin a new line. */
export const unbroken = (what: string) => what.replaceAll(" ", "\u00a0");

/** A caption and, right behind it, the label "name" with its value. */
export function fact(
  name: string,
  caption: string,
  x: number,
  y: number,
  ground = onInk,
  size = 24,
): NodeSpec {
  return node(
    `${name}Line`,
    { x, y },
    words("caption", caption, 0, 0, { size, color: ground.minor }),
    words(name, "", caption.length * size + (caption.endsWith("：") ? 0 : 10), 0, {
      size,
      bold: true,
      color: ground.title,
    }),
  );
}

/** A bar with its words in the label "name". */
export function labelledBar(
  bar: string,
  name: string,
  settings: Parameters<typeof progressBar>[1],
): NodeSpec {
  const made = progressBar(bar, settings);
  return {
    ...made,
    children: made.children.map((child) => (child.name === "label" ? { ...child, name } : child)),
  };
}

/** A legion's banner, which code chooses. */
export const banner = (name: string, size: number, place: NodeSettings = {}) =>
  image(name, "", { ...place, width: size, height: size });

/** The sign of force, and the label "lblForce" behind it. */
export const force = (x: number, y: number, color: string) => [
  image("forceSign", "common/atlas/item/icon_force", { x: x + 13, y, width: 26, height: 26 }),
  words("lblForce", "", x + 30, y, { bold: true, color }),
];

/** A player from the left edge of the head on, 330 wide or as wide as `width`: bind it as `PersonLine`. */
export function person(
  name: string,
  { ground = onPaper, width = 330, ...place }: NodeSettings & { ground?: typeof onPaper },
): NodeSpec {
  const hasLevel = width >= 330;
  return node(
    name,
    place,
    use(PersonLine),
    playerHead("head", { x: 42, size: 84 }),
    words("lblName", "", 96, 20, {
      size: hasLevel ? 28 : 24,
      bold: true,
      color: ground.title,
      fit: width - 96,
    }),
    words("lblLv", "", 96, -20, { size: 22, color: ground.minor, active: hasLevel }),
    ...force(hasLevel ? 176 : 96, -20, ground.body),
  );
}

/** Layout of a row on the paper card "bgSp". */
export function cardRow<T extends Component>(
  type: ComponentClass<T>,
  name: string,
  size: { width: number; height: number },
  ...children: NodeSpec[]
): Prefab {
  return prefab(() => node(name, size, use(type), card("bgSp", size), ...children));
}

/** The list "list" between two margins of its parent, and "nodeEmpty" in its place. */
export function rows(
  row: Prefab,
  empty: string,
  { top, bottom = 30 }: { top: number; bottom?: number },
  width = ROW,
): NodeSpec {
  const list = scrollList("list", {
    width,
    height: 600,
    lineGap: 10,
    columnGap: 12,
    topGap: 8,
    tmpPrefab: row,
  });
  return withEdges(
    node(
      "rows",
      { width, height: 600 },
      withEdges(list, { top: 0, bottom: 0 }),
      emptyState("nodeEmpty", empty, { active: false }),
    ),
    { top, bottom },
  );
}
