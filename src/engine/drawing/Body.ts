import {
  type BatchableSprite,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  type RenderLayer,
  Sprite,
  Texture,
} from "pixi.js";
import type { Rect } from "../geometry";
import { BodyPipe } from "./BodyPipe";

/**
 * What the drawing library knows of a node: a container that can wear one picture itself, below all else on it. With a
 * second container for each picture, moving five thousand of them would take half as long again.
 */
export class Body extends Sprite {
  override readonly renderPipeId = "body";
  override allowChildren = true;

  /** @internal Its place in the batch, if it was drawn when the library last listed what there is to draw. */
  listed: BatchableSprite | undefined;

  /** What draws in place of its children, where they are to be drawn in another order. */
  reorder: ((list: (part: Body, without: Body[]) => void) => void) | undefined;

  private readonly area = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  /** Whether it wears a picture. */
  get dressed() {
    return this.texture !== Texture.EMPTY;
  }

  /** Wears the picture over this box, in the library's space with y down. */
  wear(texture: Texture, { x, y, width, height }: Rect) {
    Object.assign(this.area, { minX: x, minY: y, maxX: x + width, maxY: y + height });
    this.texture = texture;
    this.onViewUpdate();
  }

  /** Takes the picture off. */
  undress() {
    this.texture = Texture.EMPTY;
  }

  /** Has everything listed anew before the next picture. */
  relist() {
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer) {
    if (this.reorder) this.collectReordered(instructions, renderer, layer);
    else if (this.dressed) super.collectRenderablesSimple(instructions, renderer, layer);
    else {
      // Most bodies only hold others: they need no pipe and no blend mode.
      this.listed = undefined;
      this.didViewUpdate = false;
      for (const child of this.children) child.collectRenderables(instructions, renderer, layer);
    }
  }

  private collectReordered(...args: Parameters<Sprite["collectRenderablesSimple"]>) {
    this.reorder?.((part, without) => {
      for (const child of without) child.includeInBuild = false;
      if (part === this) super.collectRenderablesSimple(...args);
      else part.collectRenderables(...args);
      for (const child of without) child.includeInBuild = true;
    });
  }

  override get visualBounds() {
    return this.area;
  }

  protected override updateBounds() {
    const { minX, minY, maxX, maxY } = this.area;
    this._bounds.set(minX, minY, maxX, maxY);
  }
}

extensions.add({ type: ExtensionType.WebGLPipes, name: "body", ref: BodyPipe });
