import type { Component } from "./Component";
import type { Rect } from "./geometry";
import type { Node } from "./Node";

/** A component that draws words and knows how much room they take. */
export interface Worded extends Component {
  text: string;
  align: "left" | "center" | "right";
  readonly textWidth: number;
  readonly textHeight: number;
}

/** The component that draws the node's words, if it has any. */
export const wordsOf = (node: Node) => node.components.find(isWorded);

const isWorded = (component: Component): component is Worded => "textWidth" in component;

/** The box that a node fills, in its own space: a text without a box of its own fills that of its letters. */
export function extent(node: Node): Rect {
  const box = node.box;
  if (box.width && box.height) return box;
  const words = wordsOf(node);
  if (!words) return box;
  const width = box.width || words.textWidth;
  const height = box.height || words.textHeight;
  return { x: -node.anchorX * width, y: -node.anchorY * height, width, height };
}

/** The box that the letters of a text fill, in its node's space. */
export function lettersBox({ node, align, textWidth, textHeight }: Worded): Rect {
  const { x, y, width, height } = extent(node);
  const share = { left: 0, center: 0.5, right: 1 }[align];
  return {
    x: x + (width - textWidth) * share,
    y: y + (height - textHeight) / 2,
    width: textWidth,
    height: textHeight,
  };
}
