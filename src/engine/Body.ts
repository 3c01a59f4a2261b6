import { ExtensionType, extensions, type InstructionSet, Sprite, SpritePipe, Texture } from "pixi.js";
import type { Rect } from "./geometry";

/**
 * What the drawing library knows of a node: a container that can wear one picture itself, below all else on it. With a
 * second container for each picture, moving five thousand of them would take half as long again.
 */
export class Body extends Sprite {
  override readonly renderPipeId = "body";
  override allowChildren = true;

  /** @internal Whether it was drawn when the library last listed what there is to draw. */
  listed = false;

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

  override collectRenderablesSimple(...args: Parameters<Sprite["collectRenderablesSimple"]>) {
    if (!this.reorder) {
      super.collectRenderablesSimple(...args);
      return;
    }
    this.reorder((part, without) => {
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

/** Lets the library draw the bodies that wear a picture, as it draws its own sprites, and pass over the others. */
class BodyPipe extends SpritePipe {
  override addRenderable(body: Body, instructions: InstructionSet) {
    body.listed = body.dressed;
    if (body.listed) super.addRenderable(body, instructions);
  }

  override updateRenderable(body: Body) {
    if (body.listed) super.updateRenderable(body);
  }

  /** Whether everything has to be listed anew. */
  override validateRenderable(body: Body) {
    return body.listed !== body.dressed || (body.listed && super.validateRenderable(body));
  }
}

extensions.add({ type: ExtensionType.WebGLPipes, name: "body", ref: BodyPipe });
