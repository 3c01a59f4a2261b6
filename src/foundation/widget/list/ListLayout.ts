import type { Point, Size } from "@/engine/geometry";

/** How the rows of a list are laid out; all lengths in units. */
export interface ListRules {
  /** Whether the list moves sideways instead of up and down. */
  horizontal: boolean;
  /** What the player sees of the list. */
  window: Size;
  columnGap: number;
  lineGap: number;
  /** Room kept free before the first row. */
  leftGap: number;
  topGap: number;
  /** Whether rows that do not fill the window's width lie in its middle. */
  lackCenter: boolean;
  /** Whether a short last line lies in the middle below the others. */
  centerLast?: boolean;
}

/** Rows that lie side by side, across the way that the list moves. */
interface Line {
  /** The line's place along the list. */
  start: number;
  end: number;
  /** Its first row. */
  first: number;
}

/**
 * Where the rows of a list lie, whichever sizes they have: side by side as far as they fit, then in the next line. A
 * list of wide rows becomes a column in this way, and one of small cells a grid.
 */
export class ListLayout {
  /** Size of all rows together. */
  readonly size: Size;

  private readonly lines: Line[] = [];
  private readonly points: Point[] = [];

  constructor(
    private sizes: Size[],
    { horizontal, window, columnGap, lineGap, leftGap, topGap, lackCenter, centerLast }: ListRules,
  ) {
    const [along, across, gap, lineStep, start, side, room] = horizontal
      ? (["width", "height", lineGap, columnGap, leftGap, topGap, window.height] as const)
      : (["height", "width", columnGap, lineGap, topGap, leftGap, window.width] as const);
    let line: Line | undefined;
    let next = side;
    let widest = 0;
    sizes.forEach((size, i) => {
      // A hair of tolerance: scaled cells never add up exactly.
      if (!line || next + size[across] > room + 0.01) {
        const from = line ? line.end + lineStep : start;
        line = { start: from, end: from, first: i };
        this.lines.push(line);
        next = side;
      }
      this.points.push(horizontal ? { x: line.start, y: next } : { x: next, y: line.start });
      widest = Math.max(widest, next + size[across]);
      next += size[across] + gap;
      line.end = Math.max(line.end, line.start + size[along]);
    });
    const long = line?.end ?? 0;
    this.size = horizontal ? { width: long, height: widest } : { width: widest, height: long };
    if (centerLast && line && !horizontal)
      for (const point of this.points.slice(line.first)) point.x += (widest - next + gap) / 2;
    const spare = window.width - this.size.width;
    if (lackCenter && spare > 0) for (const point of this.points) point.x += spare / 2;
  }

  /** The row's upper left corner, counted to the right and down from that of the list. */
  place(index: number): Point {
    return this.points[index];
  }

  /** Rows that show between two places along the list: the first one, and the one after the last. */
  inView(from: number, to: number): [first: number, end: number] {
    const first = this.search((line) => line.end > from);
    const end = this.search((line) => line.start >= to);
    const rowOf = (line: number) => this.lines[line]?.first ?? this.sizes.length;
    return [rowOf(first), Math.max(rowOf(first), rowOf(end))];
  }

  /** Number of the first line of which this is true; it is then true of all later ones. */
  private search(passes: (line: Line) => boolean): number {
    let [low, high] = [0, this.lines.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (passes(this.lines[middle])) high = middle;
      else low = middle + 1;
    }
    return low;
  }
}
