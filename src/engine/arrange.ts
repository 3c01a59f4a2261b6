import { Label } from "./components/Label";
import type { Point, Size } from "./geometry";
import { type NodeSettings, type NodeSpec, node } from "./layout";

/** Where a thing lies in a place that is larger than itself: start is left or top. */
export type Place = "start" | "center" | "end";

const SHARE: Record<Place, number> = { start: 0, center: 0.5, end: 1 };

/** The room that a thing takes, and where in it the point lies that its position means, as in a node's anchor. */
export interface Footprint extends Size {
  anchorX: number;
  anchorY: number;
}

export interface TableRules {
  /** Things in one line before the next begins: 1 is a column, Infinity a row. */
  columns: number;
  gapX?: number;
  gapY?: number;
  align?: Place;
}

/** Room that a thing of this size, scale and anchor takes; mirrored ones turn their anchor over. */
export function footprint(
  size: Size,
  scaleX: number,
  scaleY: number,
  anchorX: number,
  anchorY: number,
): Footprint {
  return {
    width: size.width * Math.abs(scaleX),
    height: size.height * Math.abs(scaleY),
    anchorX: scaleX < 0 ? 1 - anchorX : anchorX,
    anchorY: scaleY < 0 ? 1 - anchorY : anchorY,
  };
}

/**
 * Puts things into lines from left to right and from top to bottom; a column is as wide as its widest thing. Answers
 * the size of the whole and each thing's position, counted from the upper left corner.
 */
export function table(things: Footprint[], rules: TableRules): Size & { points: Point[] } {
  const { columns, gapX = 0, gapY = 0, align = "center" } = rules;
  const widths: number[] = [];
  const heights: number[] = [];
  const cells = things.map(({ width, height }, i) => {
    const [column, line] = [i % columns, Math.floor(i / columns)];
    widths[column] = Math.max(widths[column] ?? 0, width);
    heights[line] = Math.max(heights[line] ?? 0, height);
    return [column, line];
  });
  const lefts = starts(widths, gapX);
  const tops = starts(heights, gapY);
  const points = things.map((thing, i) => {
    const [column, line] = cells[i];
    const left = lefts[column] + (widths[column] - thing.width) * SHARE[align];
    const top = tops[line] + (heights[line] - thing.height) * SHARE[align];
    return { x: left + thing.width * thing.anchorX, y: -(top + thing.height * (1 - thing.anchorY)) };
  });
  return { width: span(widths, gapX), height: span(heights, gapY), points };
}

const span = (sizes: number[], gap: number) =>
  sizes.reduce((sum, size) => sum + size, 0) + gap * Math.max(0, sizes.length - 1);

function starts(sizes: number[], gap: number): number[] {
  let next = 0;
  return sizes.map((size) => {
    const start = next;
    next += size + gap;
    return start;
  });
}

// ---- for layout files ----------------------------------------------------------------------------------------------

interface ContainerSettings extends Omit<NodeSettings, "width" | "height"> {
  /** The container's own name, where something finds it. */
  name?: string;
  /** Units between neighbours. */
  gap?: number;
  /** Where smaller things lie across the line; in the middle if left out. */
  align?: Place;
}

/** Nodes side by side from left to right, in a container as large as they are together. */
export function row(
  { gap, align, name = "row", ...place }: ContainerSettings,
  ...specs: NodeSpec[]
): NodeSpec {
  return contain(name, place, specs, { columns: Number.POSITIVE_INFINITY, gapX: gap, align });
}

/** Nodes one below the other, in a container as large as they are together. */
export function column(
  { gap, align, name = "column", ...place }: ContainerSettings,
  ...specs: NodeSpec[]
): NodeSpec {
  return contain(name, place, specs, { columns: 1, gapY: gap, align });
}

/** Nodes in lines of so many, in a container as large as they are together; two gaps are across and down. */
export function grid(
  {
    gap = 0,
    columns,
    align,
    name = "grid",
    ...place
  }: Omit<ContainerSettings, "gap"> & { columns: number; gap?: number | [across: number, down: number] },
  ...specs: NodeSpec[]
): NodeSpec {
  const [gapX, gapY] = typeof gap === "number" ? [gap, gap] : gap;
  return contain(name, place, specs, { columns, gapX, gapY, align });
}

/** Nodes that are hidden at first keep their place: the screen was drawn with them. */
function contain(name: string, place: NodeSettings, specs: NodeSpec[], rules: TableRules): NodeSpec {
  const { width, height, points } = table(
    specs.map((spec) => room(spec, rules.columns)),
    rules,
  );
  const left = -(place.anchorX ?? 0.5) * width;
  const top = (1 - (place.anchorY ?? 0.5)) * height;
  const children = specs.map((spec, i) => ({
    ...spec,
    settings: { ...spec.settings, x: left + points[i].x, y: top + points[i].y },
  }));
  return node(name, { ...place, width, height }, ...children);
}

/** A text's height is known from its letters; its width, like that of a picture, has to be given where it counts. */
function room({ name, settings, components }: NodeSpec, columns: number): Footprint {
  const text = components.find(({ type }) => type === Label);
  const height = settings.height || (text ? Label.lineHeight((text.settings as Partial<Label>).size) : 0);
  const width = settings.width ?? 0;
  if (columns > 1 && !width) throw new Error(`"${name}" needs a width to be placed beside others`);
  if (Number.isFinite(columns) && !height)
    throw new Error(`"${name}" needs a height to be placed above others`);
  const { scale = 1, scaleX = scale, scaleY = scale, anchorX = 0.5, anchorY = 0.5 } = settings;
  return footprint({ width, height }, scaleX, scaleY, anchorX, anchorY);
}
