import { Component } from "@/engine/Component";
import { Sprite } from "@/engine/components/Sprite";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";

/** Seconds in which a screen's own parts fade in: until then one looks through them. */
const ENTRY = 0.25;

/** For a full screen through which nothing shows: while it stands, nothing is drawn that lies below it. */
export class Opaque extends Component {
  private hidden: readonly Node[] = [];
  /** Seconds since it has been seen with all of its pictures: what comes later lies on them. */
  private painted = 0;

  /** On each step, since its view may slide, and a screen from below may be shown again and so come to the top. */
  override update(dt: number) {
    const isPainted =
      this.painted > 0 || !this.node.getComponentsInChildren(Sprite).some(({ isComing }) => isComing);
    if (isPainted) this.painted += dt;
    this.hide(this.painted > ENTRY && this.fillsScreen ? this.node.line.flatMap(siblingsBelow) : []);
  }

  override onDisable() {
    this.painted = 0;
    this.hide([]);
  }

  private get fillsScreen() {
    const { x, y } = this.node.worldBox;
    const screen = engine.scene.box;
    return x === screen.x && y === screen.y && this.node.line.every(({ opacity }) => opacity === 255);
  }

  private hide(nodes: readonly Node[]) {
    for (const node of this.hidden) if (node.isValid && !nodes.includes(node)) node.renderable = true;
    // Another full screen may have shown them since.
    for (const node of nodes) node.renderable = false;
    this.hidden = nodes;
  }
}

const siblingsBelow = ({ parent, siblingIndex }: Node) => parent?.children.slice(0, siblingIndex) ?? [];
