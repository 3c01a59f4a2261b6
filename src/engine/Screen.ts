import { type Container, WebGLRenderer } from "pixi.js";
import { useShading } from "./drawing/shading";
import type { Point, Rect, Size } from "./geometry";

/** Width that every layout is drawn for. */
export const DESIGN_WIDTH = 750;
/** Height that every layout is drawn for; the screen is never lower, only taller. */
export const DESIGN_HEIGHT = 1340;
/** Taller pages get bars above and below: no background reaches further. */
const GREATEST_HEIGHT = 1680;
/** Milliseconds after which the keyboard of a telephone has gone. */
const KEYBOARD_MS = 1000;

/** The picture of the scene in the page: as large as fits, in design units, sharp on every display. */
export class Screen {
  /** What a player can see, in design units. */
  size: Size = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
  /** Display pixels to a design unit. */
  sharpness = 1;
  /** Called after the size changed, when the picture is empty. */
  onResize: (() => void) | undefined;

  private renderer: WebGLRenderer | undefined;
  private refit = () => {};
  /** Pixels of the display to one of the page, when the picture was measured. */
  private pixelRatio = 1;

  /** Puts the picture into the element and keeps it fitted there. */
  async open(holder: HTMLElement) {
    this.renderer = new WebGLRenderer();
    this.measure(holder);
    await this.renderer.init({
      ...this.size,
      resolution: this.sharpness,
      antialias: true,
      backgroundColor: 0x0c1418,
      powerPreference: "high-performance",
    });
    useShading(this.renderer);
    const { canvas } = this.renderer;
    canvas.style.touchAction = "none";
    // The library would go on believing what it had bound before the loss, and draw black boxes for those textures.
    canvas.addEventListener("webglcontextrestored", () => this.renderer?.resetState());
    holder.prepend(canvas);
    let [width, height] = [0, 0];
    const refit = () => {
      // The keyboard of a telephone takes half the page: the game keeps its size behind it.
      const isWriting = document.activeElement?.matches("input, textarea");
      if (isWriting && holder.clientWidth === width && holder.clientHeight < height) return;
      [width, height] = [holder.clientWidth, holder.clientHeight];
      this.measure(holder);
      this.renderer!.resize(this.size.width, this.size.height, this.sharpness);
      canvas.style.width = `${this.size.width * this.pageScale}px`;
      canvas.style.height = `${this.size.height * this.pageScale}px`;
      this.onResize?.();
    };
    new ResizeObserver(refit).observe(holder);
    // What is still missing when the keyboard has gone was taken by something else.
    holder.addEventListener("blur", () => setTimeout(refit, KEYBOARD_MS), true);
    this.refit = refit;
    refit();
    return canvas;
  }

  draw(stage: Container) {
    // The observer does not hear of a window that was moved to a display with other pixels: its page is as large there.
    if (this.renderer && devicePixelRatio !== this.pixelRatio) this.refit();
    this.renderer?.render(stage);
  }

  /** Textures on the graphics card that hold the letters of texts now. */
  get textTextures() {
    // Our pictures travel as pages, and a texture that waits for the next text has no picture to send.
    return (
      this.renderer?.texture.managedTextures.filter((one) => one?.uploadMethodId === "image").length ?? 0
    );
  }

  /** Red, green, blue and opacity of each unit in a box of the scene; only right after `draw`. */
  read({ x, y, width, height }: Rect): Uint8ClampedArray {
    const { size, sharpness } = this;
    const copy = new OffscreenCanvas(Math.ceil(width), Math.ceil(height));
    const pen = copy.getContext("2d", { willReadFrequently: true })!;
    pen.translate(-x - size.width / 2, y + height - size.height / 2);
    pen.scale(1 / sharpness, 1 / sharpness);
    pen.drawImage(this.renderer!.canvas, 0, 0);
    return pen.getImageData(0, 0, copy.width, copy.height).data;
  }

  /** Page pixels to a design unit. */
  private pageScale = 1;

  private measure(holder: HTMLElement) {
    this.pixelRatio = devicePixelRatio;
    const { clientWidth, clientHeight } = holder;
    if (!clientWidth || !clientHeight) return;
    const shape = (clientHeight / clientWidth) * DESIGN_WIDTH;
    const height = Math.round(Math.min(GREATEST_HEIGHT, Math.max(DESIGN_HEIGHT, shape)));
    this.size = { width: DESIGN_WIDTH, height };
    this.pageScale = Math.min(clientWidth / DESIGN_WIDTH, clientHeight / height);
    // Beyond twice the design size nobody sees a difference, and every texture costs four times as much.
    this.sharpness = Math.min(2, this.pageScale * devicePixelRatio);
  }

  /** A point of the scene for a point of the page, as pointer events give it. */
  fromPage(x: number, y: number): Point {
    const frame = this.renderer!.canvas.getBoundingClientRect();
    return {
      x: (x - frame.left) / this.pageScale - this.size.width / 2,
      y: this.size.height / 2 - (y - frame.top) / this.pageScale,
    };
  }

  /** Where a box of the scene lies in the page: left, top, width, height. */
  toPage(box: Rect): [number, number, number, number] {
    const frame = this.renderer?.canvas.getBoundingClientRect() ?? { left: 0, top: 0 };
    return [
      frame.left + (box.x + this.size.width / 2) * this.pageScale,
      frame.top + (this.size.height / 2 - box.y - box.height) * this.pageScale,
      box.width * this.pageScale,
      box.height * this.pageScale,
    ];
  }
}
