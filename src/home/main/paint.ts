import type { Component } from "@/engine/Component";
import type { Node } from "@/engine/Node";

/** A cell that knows how to show what it is given. */
interface Painter extends Component {
  updateData(...what: unknown[]): void;
}

const isPainter = (component: Component): component is Painter => "updateData" in component;

/** Hands a cell what it shows. Generals, magicals and horses are drawn by cells of their own features. */
export function paint(cell: Node, ...what: unknown[]) {
  cell.components.find(isPainter)?.updateData(...what);
}
