import { CanvasSource, ExtensionType, extensions, type GlTexture } from "pixi.js";

/** A picture on a canvas of its own, and the pixel of the page at which it begins. */
interface Patch {
  canvas: HTMLCanvasElement;
  x: number;
  y: number;
}

/** A canvas as a texture, which sends the graphics card only the rectangles that were added since the last time. */
export class PageSource extends CanvasSource {
  override uploadMethodId = "page";

  /** What the card lacks; nothing while it lacks the whole canvas. */
  private patches: Patch[] | undefined;

  /** Lays a picture onto the canvas, at this pixel. */
  patch(canvas: HTMLCanvasElement, x: number, y: number) {
    this.context2D.drawImage(canvas, x, y);
    this.patches?.push({ canvas, x, y });
  }

  /** @internal Brings the texture that is bound up to date. */
  send(texture: GlTexture, gl: WebGL2RenderingContext) {
    const { target, internalFormat, format, type } = texture;
    // A new texture, as after the loss of the graphics context, has no size yet.
    if (this.patches && texture.width === this.pixelWidth)
      for (const { canvas, x, y } of this.patches) gl.texSubImage2D(target, 0, x, y, format, type, canvas);
    else gl.texImage2D(target, 0, internalFormat, format, type, this.resource as HTMLCanvasElement);
    texture.width = this.pixelWidth;
    texture.height = this.pixelHeight;
    this.patches = [];
  }
}

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: "page",
  ref: {
    id: "page",
    upload: (source: PageSource, texture: GlTexture, gl: WebGL2RenderingContext) => source.send(texture, gl),
  },
});
