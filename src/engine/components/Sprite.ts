import { NineSliceSprite, Sprite as PixiSprite } from "pixi.js";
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
  /** Lets the node take each new picture's own size. */
  sizeToPicture = false;

  /** The picture that shows, and one that is to replace it as soon as it is there. */
  private frame: Frame | undefined;
  private next: Frame | undefined;
  private skin: PixiSprite | NineSliceSprite | undefined;
  private ownSize = false;

  changed() {
    if (this.stage.loaded && this.isValid) this.fetch();
  }

  override onLoad() {
    this.ownSize = this.sizeToPicture || (this.node.width === 0 && this.node.height === 0);
    this.fetch();
  }

  override onResize() {
    this.fit();
  }

  override onEnable() {
    if (this.skin) this.skin.visible = true;
  }

  override onDisable() {
    if (this.skin) this.skin.visible = false;
  }

  override onDestroy() {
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

  private clear() {
    if (!this.skin) return;
    this.node.removeSkin(this.skin);
    this.skin.destroy();
    this.skin = undefined;
  }

  private show(frame: Frame) {
    const sliced = frame.insets !== undefined;
    if (this.skin && sliced !== this.skin instanceof NineSliceSprite) this.clear();
    if (!this.skin) {
      this.skin = sliced ? new NineSliceSprite({ texture: frame.texture }) : new PixiSprite();
      this.skin.visible = this.enabled;
      this.node.addSkin(this.skin);
    }
    this.skin.texture = frame.texture;
    this.replace(frame);
    if (this.skin instanceof NineSliceSprite && frame.insets) {
      const [left, top, right, bottom] = frame.insets;
      const [bleedLeft, bleedTop, bleedRight, bleedBottom] = frame.bleed;
      this.skin.leftWidth = left + bleedLeft;
      this.skin.topHeight = top + bleedTop;
      this.skin.rightWidth = right + bleedRight;
      this.skin.bottomHeight = bottom + bleedBottom;
    }
    if (this.ownSize) this.node.resize(frame.width, frame.height);
    this.fit();
  }

  private fit() {
    const { skin, frame } = this;
    if (!skin || !frame?.ready || !frame.width || !frame.height) return;
    const { x, y, width, height } = this.node.box;
    const [left, top, right, bottom] = frame.bleed;
    if (skin instanceof NineSliceSprite) {
      // Narrower than its two ends it would crumple: a bar's fill begins at that width.
      const missing = Math.max(0, skin.leftWidth + skin.rightWidth - (width + left + right));
      skin.width = width + left + right + missing;
      skin.height = height + top + bottom;
      skin.position.set(x - left - missing * this.node.anchorX, -(y + height) - top);
      return;
    }
    const [scaleX, scaleY] = [width / frame.width, height / frame.height];
    skin.scale.set(scaleX, scaleY);
    skin.position.set(x - left * scaleX, -(y + height) - top * scaleY);
  }
}
