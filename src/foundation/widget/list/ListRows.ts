import { engine } from "@/engine/Engine";
import type { Size } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import type { ListItem } from "./ListItem";
import type { ListMoves } from "./ListMoves";

/** One row node, and the place in the list that it stands for now. */
export interface Row {
  node: Node;
  template: Prefab;
  index: number;
  item: ListItem | undefined;
  /** Whether it was last told that it is chosen. */
  chosen: boolean;
}

/** The row nodes of a list: those in view, and idle ones that wait for their next use. */
export class ListRows {
  private shown = new Map<number, Row>();
  private idle: Row[] = [];

  /** Builds and connects a row's node. */
  constructor(private build: (template: Prefab) => Row) {}

  /** The row in view with this number. */
  get(index: number) {
    return this.shown.get(index);
  }

  /** The rows in view, in no order. */
  get all() {
    return [...this.shown.values()];
  }

  /** All rows that exist, idle ones included. */
  get built() {
    return [...this.all, ...this.idle];
  }

  /** Lets each row go with its thing; those whose thing has gone are set free. */
  follow(moves: ListMoves) {
    const rows = this.all;
    this.shown.clear();
    for (const row of rows) {
      const place = moves.to(row.index);
      if (place < 0 || this.shown.has(place)) this.idle.push(row);
      else this.put(row, place);
    }
  }

  /** Sets free all rows but those from `first` to before `end` whose layout is still the right one. */
  keep(first: number, end: number, templates: Prefab[]) {
    for (const row of this.all) {
      if (row.index >= first && row.index < end && row.template === templates[row.index]) continue;
      this.shown.delete(row.index);
      this.idle.push(row);
    }
  }

  /** A row for this place: an idle one, else a new one. */
  take(index: number, template: Prefab, content: Node): Row {
    const known = this.idle.findIndex((row) => row.template === template);
    const row = known < 0 ? this.build(template) : this.idle.splice(known, 1)[0];
    // A finger on it has pressed what it showed until now.
    engine.touches.cancelOn(row.node);
    this.put(row, index);
    const { width, height } = template.root.settings;
    row.node.resize(width ?? 0, height ?? 0);
    if (!row.node.parent) content.addChild(row.node);
    return row;
  }

  private put(row: Row, index: number) {
    row.index = index;
    if (row.item) row.item.listId = index;
    this.shown.set(index, row);
  }

  /** Takes idle rows out of the list, and brings the others into their order. */
  settle(first: number) {
    for (const { node } of this.idle) node.detach();
    for (const { node, index } of this.all.sort((a, b) => a.index - b.index))
      if (node.siblingIndex !== index - first) node.siblingIndex = index - first;
  }

  /** Destroys the idle rows, which hang on nothing that could take them along. */
  destroyIdle() {
    for (const { node } of this.idle.splice(0)) node.destroy();
  }
}

/** Room that a row takes in its list. */
export function sizeOf(row: Node | Prefab["root"]["settings"]): Size {
  const { width = 0, height = 0, scale = 1, scaleX = scale, scaleY = scale } = row;
  return { width: width * Math.abs(scaleX), height: height * Math.abs(scaleY) };
}
