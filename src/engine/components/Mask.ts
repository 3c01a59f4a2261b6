import { Graphics as PixiGraphics } from "pixi.js";
import { Component } from "../Component";
import { shown } from "../shown";
import { Graphics } from "./Graphics";

/**
 * Shows only what lies inside a shape: the node's box, or what the `Graphics` on the same node draws. Switched off by
 * `enabled`, everything shows.
 */
export class Mask extends Component {
  /** Shows only what lies outside the shape: a hole in a cover. */
  @shown accessor inverted = false;

  private box: PixiGraphics | undefined;

  changed() {
    if (this.stage.running) this.onEnable();
  }

  override onLoad() {
    // Switched off from the start, it must not show its shape either.
    this.shape.renderable = false;
  }

  override onEnable() {
    const { node, shape } = this;
    shape.renderable = true;
    node.container.setMask({ mask: shape, inverse: this.inverted });
    node.clips = !this.inverted;
  }

  override onDisable() {
    const { node, shape } = this;
    node.container.mask = null;
    node.clips = false;
    // What no longer masks would be drawn like any picture.
    shape.renderable = false;
  }

  override onResize() {
    if (!this.box) return;
    const { x, y, width, height } = this.node.box;
    this.box
      .clear()
      .rect(x, -(y + height), width, height)
      .fill();
  }

  override onDestroy() {
    if (!this.box) return;
    this.node.removeSkin(this.box);
    this.box.destroy();
  }

  private get shape(): PixiGraphics {
    const drawn = this.getComponent(Graphics);
    if (drawn) return drawn.skin;
    if (!this.box) {
      this.box = new PixiGraphics();
      this.node.addSkin(this.box);
      this.onResize();
    }
    return this.box;
  }
}
