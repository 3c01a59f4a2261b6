import { type InstructionSet, type Renderer, SpritePipe } from "pixi.js";
import type { Body } from "./Body";

/** Lets the library draw the bodies that wear a picture, as it draws its own sprites, and pass over the others. */
export class BodyPipe extends SpritePipe {
  private readonly rendererId: number;

  constructor(renderer: Renderer) {
    super(renderer);
    this.rendererId = renderer.uid;
  }

  override addRenderable(body: Body, instructions: InstructionSet) {
    if (body.dressed) super.addRenderable(body, instructions);
    body.listed = body.dressed ? body._gpuData[this.rendererId] : undefined;
  }

  override updateRenderable(body: Body) {
    const { listed } = body;
    if (!listed) return;
    // One that has only moved is spared the library's search for its place.
    if (body.didViewUpdate) super.updateRenderable(body);
    else listed._batcher.updateElement(listed);
  }

  /** Whether everything has to be listed anew. */
  override validateRenderable(body: Body) {
    return body.listed ? !body.dressed || super.validateRenderable(body) : body.dressed;
  }
}
