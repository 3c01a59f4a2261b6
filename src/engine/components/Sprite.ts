import { NineSliceSprite } from "pixi.js";
import type { Sides } from "../../../art/Picture";
import type { Frame } from "../assets/Frame";
import { freeFrame, useFrame } from "../assets/frames";
import { Component } from "../Component";
import { shown } from "../shown";

/**
 * Shows one picture over the node's box. A node without a size takes the picture's; a picture with fixed borders keeps
 * them at any size.
 */
export class Sprite extends Component {
  /** Path of the picture with its bundle, like "common/atlas/kit/card"; empty shows nothing. */
  @shown accessor picture = "";
  /** Shows the picture without its colours. */
  @shown accessor grey = false;
  /** Whether it lights up what lies behind it instead of covering it; set before the node appears. */
  bright = false;
  /** Lets the node take each new picture's own size. */
  sizeToPicture = false;

  /** The picture that shows, and one that is to replace it as soon as it is there. */
  private frame: Frame | undefined;
  private next: Frame | undefined;
  private ownSize = false;
  /** Draws a picture with fixed borders; every other one is worn by the node itself. */
  private skin: NineSliceSprite | undefined;

  /** Whether its picture is still on the way: from a file, or from art that has to be fetched first. */
  get isComing() {
    return !!this.next;
  }

  /** How far the picture that shows rises above the node's box: a roof over a footprint. */
  get overhang() {
    const { frame } = this;
    return frame?.height ? (frame.bleed[1] * this.node.height) / frame.height : 0;
  }

  changed() {
    if (this.stage.loaded && this.isValid) this.fetch();
  }

  override onLoad() {
    this.ownSize = this.sizeToPicture || (this.node.width === 0 && this.node.height === 0);
    this.fetch();
  }

  override onResize() {
    this.draw();
  }

  override onEnable() {
    this.draw();
  }

  override onDisable() {
    // A node that is hidden hides its picture with it.
    if (!this.enabled) this.clear();
  }

  override onDestroy() {
    this.clear();
    this.replace(undefined);
  }

  private fetch() {
    const next = this.picture ? useFrame(this.picture, this.grey) : undefined;
    // One that was overtaken never shows.
    if (this.next) freeFrame(this.next);
    this.next = next;
    if (!next) {
      this.clear();
      this.replace(undefined);
    }
    next?.whenReady(() => {
      if (this.next === next) this.show(next);
    });
  }

  private replace(frame: Frame | undefined) {
    const { frame: old, next } = this;
    this.frame = frame;
    this.next = undefined;
    if (old) freeFrame(old);
    if (next && next !== frame) freeFrame(next);
  }

  private show(frame: Frame) {
    this.clear();
    this.replace(frame);
    if (this.ownSize) this.node.resize(frame.width, frame.height);
    this.draw();
  }

  private clear() {
    this.node.container.undress();
    if (!this.skin) return;
    this.node.removeSkin(this.skin);
    this.skin.destroy();
    this.skin = undefined;
  }

  /** Lays the picture over the node's box, with its shadow beyond the edges. */
  private draw() {
    const { node, frame, stage } = this;
    if (!stage.running || !frame?.width || !frame.height) return;
    if (frame.insets) this.drawSliced(frame, frame.insets);
    else this.drawWhole(frame);
    if (this.bright) node.shade("light", 1);
  }

  private drawWhole(frame: Frame) {
    const { node } = this;
    const { x, y, width, height } = node.box;
    const { texture, bleed } = frame;
    const [scaleX, scaleY] = [width / frame.width, height / frame.height];
    node.container.wear(texture, {
      x: x - bleed[0] * scaleX,
      y: -(y + height) - bleed[1] * scaleY,
      width: texture.width * scaleX,
      height: texture.height * scaleY,
    });
  }

  private drawSliced({ texture, bleed }: Frame, insets: Sides) {
    const { node } = this;
    if (!this.skin) {
      const [leftWidth, topHeight, rightWidth, bottomHeight] = insets.map((inset, i) => inset + bleed[i]);
      this.skin = new NineSliceSprite({ texture, leftWidth, topHeight, rightWidth, bottomHeight });
      node.addSkin(this.skin);
    }
    const { skin } = this;
    const { x, y, width, height } = node.box;
    const [left, top, right, bottom] = bleed;
    // Narrower than its two ends it would crumple: a bar's fill begins at that width.
    const missing = Math.max(0, skin.leftWidth + skin.rightWidth - (width + left + right));
    skin.width = width + left + right + missing;
    skin.height = height + top + bottom;
    skin.position.set(x - left - missing * node.anchorX, -(y + height) - top);
  }
}
