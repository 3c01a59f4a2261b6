import { Component } from "@/engine/Component";

/** Keeps a painted scene standing on its parent's lower edge, and enlarges one that would leave the parent bare. */
export class Scenery extends Component {
  /** Units from the picture's upper edge to the line that lies on the lower edge; 0 for the picture's own end. */
  foot = 0;

  override onEnable() {
    this.cover();
  }

  override onResize() {
    this.cover();
  }

  override onParentResize() {
    this.cover();
  }

  private cover() {
    const { node } = this;
    const { parent } = node;
    if (!parent || !node.width || !node.height) return;
    const foot = this.foot || node.height;
    node.scale = Math.max(parent.width / node.width, parent.height / foot);
    node.y = parent.box.y + (foot - node.height / 2) * node.scale;
  }
}
