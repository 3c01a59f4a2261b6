import { CanvasSource, Rectangle, Texture } from "pixi.js";

/** Units between two pictures, so that none shows its neighbour at the edge. */
const GAP = 2;

/** A large canvas on which many small pictures lie, so that one draw call shows them all. */
export class TexturePage {
  /** Pictures on it that somebody uses. */
  users = 0;

  private readonly source: CanvasSource;
  private readonly context: CanvasRenderingContext2D;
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
    const canvas = document.createElement("canvas");
    canvas.width = Math.ceil(width * sharpness);
    canvas.height = Math.ceil(height * sharpness);
    this.context = canvas.getContext("2d")!;
    this.source = new CanvasSource({ resource: canvas, resolution: sharpness });
  }

  /** Draws a picture on the next free place; nothing if the page is full. */
  add(width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): Texture | undefined {
    if (this.x + width + GAP > this.width) {
      this.x = GAP;
      this.y += this.shelf + GAP;
      this.shelf = 0;
    }
    if (this.x + width + GAP > this.width || this.y + height + GAP > this.height) return undefined;
    // Whole display pixels keep edges sharp.
    const snap = (value: number) => Math.ceil(value * this.sharpness) / this.sharpness;
    const [left, top] = [snap(this.x), snap(this.y)];
    const { context } = this;
    context.save();
    context.scale(this.sharpness, this.sharpness);
    context.translate(left, top);
    context.beginPath();
    context.rect(0, 0, width, height);
    context.clip();
    draw(context);
    context.restore();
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

  /** Forgets all pictures and begins anew. */
  wipe() {
    this.context.clearRect(0, 0, this.context.canvas.width, this.context.canvas.height);
    this.x = GAP;
    this.y = GAP;
    this.shelf = 0;
  }

  destroy() {
    this.source.destroy();
  }
}
