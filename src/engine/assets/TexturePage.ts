import { Rectangle, Texture } from "pixi.js";
import { PageSource } from "./PageSource";

/** Units between two pictures, so that none shows its neighbour at the edge. */
const GAP = 2;

/** A large texture on which many small pictures lie, so that one draw call shows them all. */
export class TexturePage {
  /** Pictures on it that somebody uses. */
  users = 0;
  /** Seconds since the last of them was given back. */
  idle = 0;

  private readonly source: PageSource;
  private x = GAP;
  private y = GAP;
  private shelf = 0;
  private dirty = false;

  /** Width and height in design units, display pixels to a unit. */
  constructor(
    readonly width: number,
    readonly height: number,
    private sharpness: number,
  ) {
    this.source = new PageSource(Math.ceil(width * sharpness), Math.ceil(height * sharpness), sharpness);
  }

  /** Lays a picture on the next free place; nothing if the page is full. */
  add(width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): Texture | undefined {
    if (this.x + width + GAP > this.width) {
      this.x = GAP;
      this.y += this.shelf + GAP;
      this.shelf = 0;
    }
    if (this.x + width + GAP > this.width || this.y + height + GAP > this.height) return undefined;
    // Whole display pixels keep edges sharp.
    const { sharpness } = this;
    const [x, y] = [Math.ceil(this.x * sharpness), Math.ceil(this.y * sharpness)];
    const [left, top] = [x / sharpness, y / sharpness];
    this.source.add({
      x,
      y,
      width: Math.ceil(width * sharpness),
      height: Math.ceil(height * sharpness),
      draw(context) {
        context.scale(sharpness, sharpness);
        draw(context);
      },
    });
    this.x = left + width + GAP;
    this.shelf = Math.max(this.shelf, height);
    this.dirty = true;
    return new Texture({ source: this.source, frame: new Rectangle(left, top, width, height) });
  }

  /** Hands what was drawn since to the graphics card. */
  upload() {
    if (!this.dirty) return;
    this.dirty = false;
    this.source.update();
  }

  destroy() {
    this.source.destroy();
  }
}
