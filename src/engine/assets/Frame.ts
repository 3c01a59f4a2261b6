import { Texture } from "pixi.js";
import type { Picture, Sides } from "../../../art/Picture";
import type { TexturePage } from "./TexturePage";

/** A picture that is ready to be shown, or will be: its place in a texture and its measures in design units. */
export class Frame {
  texture = Texture.EMPTY;
  width = 0;
  height = 0;
  /** How far the drawing reaches beyond its box: left, top, right, bottom. */
  bleed: Sides = [0, 0, 0, 0];
  /** Nine-slice insets; a picture without them is stretched as a whole. */
  insets: Sides | undefined;
  /** False while its file is still on the way. */
  ready = false;

  /** @internal */
  users = 0;
  /** @internal */
  page: TexturePage | undefined;

  private waiting: (() => void)[] = [];

  constructor(readonly path: string) {}

  /** Calls the function as soon as the picture is there: now, if it is. */
  whenReady(action: () => void) {
    if (this.ready) action();
    else this.waiting.push(action);
  }

  /** @internal The picture has been drawn. */
  settle(picture: Picture, texture: Texture, page: TexturePage | undefined) {
    this.width = picture.width;
    this.height = picture.height;
    this.bleed = picture.bleed ?? this.bleed;
    this.insets = picture.insets;
    this.texture = texture;
    this.page = page;
    this.ready = true;
    const { waiting } = this;
    this.waiting = [];
    for (const action of waiting) action();
  }
}
