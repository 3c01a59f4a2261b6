import { ExtensionType, extensions, type GlTexture, TextureSource } from "pixi.js";

/** A picture's place on the page in pixels, and what draws it from the upper left corner. */
interface Patch {
  x: number;
  y: number;
  width: number;
  height: number;
  draw(context: CanvasRenderingContext2D): void;
}

/**
 * A texture of many pictures, which the graphics card alone holds: each is drawn when the card gets it, and again when
 * the card has lost it.
 */
export class PageSource extends TextureSource {
  override uploadMethodId = "page";

  private patches: Patch[] = [];
  /** How many of them a card's texture has. */
  private sent = new WeakMap<GlTexture, number>();

  /** Width and height in pixels, and pixels to a unit. */
  constructor(width: number, height: number, resolution: number) {
    super({ width, height });
    this.resolution = resolution;
  }

  /** Lays a picture onto the page. */
  add(patch: Patch) {
    this.patches.push(patch);
  }

  /** @internal Brings the texture that is bound up to date. */
  send(texture: GlTexture, gl: WebGL2RenderingContext) {
    const { patches, pixelWidth, pixelHeight } = this;
    const { target, internalFormat, format, type } = texture;
    let sent = this.sent.get(texture);
    if (sent === undefined) {
      sent = 0;
      gl.texImage2D(target, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
    }
    this.sent.set(texture, patches.length);
    if (sent === patches.length) return;
    pen ??= document.createElement("canvas").getContext("2d")!;
    const { canvas } = pen;
    for (const { x, y, width, height, draw } of patches.slice(sent)) {
      // This also wipes the canvas and forgets all settings.
      Object.assign(canvas, { width, height });
      draw(pen);
      gl.texSubImage2D(target, 0, x, y, format, type, canvas);
    }
    // An empty canvas takes no memory.
    Object.assign(canvas, { width: 0, height: 0 });
  }
}

/** Draws one picture after another: phones allow only so much memory for canvases. */
let pen: CanvasRenderingContext2D | undefined;

extensions.add({
  type: ExtensionType.TextureUploaderWebGL,
  name: "page",
  ref: {
    id: "page",
    upload: (source: PageSource, texture: GlTexture, gl: WebGL2RenderingContext) => source.send(texture, gl),
  },
});
