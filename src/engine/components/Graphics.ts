import { Graphics as PixiGraphics } from "pixi.js";
import { Component } from "../Component";

/**
 * Areas and lines that code draws in the node's own space: first the shapes, then `fill` or `stroke` for all shapes
 * since the last one. With a `Mask` on the same node they are its shape instead.
 */
export class Graphics extends Component {
  /** @internal Its scale turns the drawing library's y-down round. */
  readonly skin = new PixiGraphics({ scale: { x: 1, y: -1 } });

  override onLoad() {
    this.node.addSkin(this.skin);
  }

  override onEnable() {
    this.skin.visible = true;
  }

  override onDisable() {
    this.skin.visible = false;
  }

  override onDestroy() {
    this.node.removeSkin(this.skin);
    this.skin.destroy();
  }

  /** Forgets everything drawn so far. */
  clear() {
    this.skin.clear();
    return this;
  }

  /** An upright rectangle from its lower left corner. */
  rect(x: number, y: number, width: number, height: number) {
    this.skin.rect(x, y, width, height);
    return this;
  }

  /** An upright rectangle with round corners, from its lower left one. */
  roundRect(x: number, y: number, width: number, height: number, radius: number) {
    this.skin.roundRect(x, y, width, height, radius);
    return this;
  }

  circle(x: number, y: number, radius: number) {
    this.skin.circle(x, y, radius);
    return this;
  }

  /** Part of a circle's edge, from one angle to another in degrees, counter-clockwise. */
  arc(x: number, y: number, radius: number, from: number, to: number) {
    const start = (from * Math.PI) / 180;
    // Without a new beginning the arc would hang on the shape before it.
    this.skin.moveTo(x + radius * Math.cos(start), y + radius * Math.sin(start));
    this.skin.arc(x, y, radius, start, (to * Math.PI) / 180);
    return this;
  }

  /** Begins a line. */
  moveTo(x: number, y: number) {
    this.skin.moveTo(x, y);
    return this;
  }

  /** Goes on with a line. */
  lineTo(x: number, y: number) {
    this.skin.lineTo(x, y);
    return this;
  }

  /** Fills the shapes; opacity from 0 to 255. */
  fill(color = "#FFFFFF", opacity = 255) {
    this.skin.fill({ color, alpha: opacity / 255 });
    return this;
  }

  /** Draws the edges of the shapes, or the lines. */
  stroke(width = 1, color = "#FFFFFF", opacity = 255) {
    this.skin.stroke({ width, color, alpha: opacity / 255 });
    return this;
  }
}
