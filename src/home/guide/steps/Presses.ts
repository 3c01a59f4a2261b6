import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** Hears what the player presses before the views do, whose answer may be a new screen. */
export class Presses {
  private nodes: Node[] = [];

  constructor(private hear: (node: Node) => void) {}

  /** Hears the buttons and rows below a node, and the node itself. */
  watch(root: Node) {
    this.end();
    // A cell may also stand alone, where its button is to be heard.
    const rows = root
      .getComponentsInChildren(ListItem)
      .filter(({ list }) => list)
      .map(({ node }) => node);
    const buttons = root.getComponentsInChildren(Button).map(({ node }) => node);
    this.nodes = [...new Set([...rows, ...buttons])];
    for (const node of this.nodes) {
      if (rows.includes(node)) node.touch.on("end", this.onTouch, this, true);
      else node.getComponent(Button)?.onClick(this.onClick, this, true);
    }
  }

  /** Hears nothing more. */
  end() {
    for (const node of this.nodes.splice(0)) {
      node.touch.offOwner(this);
      node.getComponent(Button)?.offClick(this.onClick, this);
    }
  }

  private onClick(button: Button) {
    this.hear(button.node);
  }

  /** Lists choose their rows by touch, whether these are buttons or not. A button inside a row is heard by itself. */
  private onTouch({ inside, target }: Touch) {
    if (inside && target?.getComponent(ListItem)) this.hear(target);
  }
}
