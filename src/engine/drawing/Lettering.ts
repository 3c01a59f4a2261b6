import { Text, type TextOptions } from "pixi.js";
import { engine } from "../Engine";

/** Frames without a change of size after which words are at rest: a display may show each step more than once. */
const REST = 6;
/** The most pixels to a unit that any letters are drawn with. */
const SHARPEST = 2;
/** Units by which words lie off their place: in the very middle between two pixels their edges would part. */
const HAIR = 0.1;

/**
 * Words as a picture, drawn as large as they are seen and shown on whole pixels: a smaller or shifted copy of the picture
 * would lose strokes.
 */
export class Lettering extends Text {
  /** Pixels to a unit, as seen in the last frame, and for how many frames. */
  private seen = 0;
  private frames = 0;

  constructor(options?: TextOptions) {
    super({ ...options, resolution: engine.screen.sharpness, roundPixels: true, pivot: HAIR });
    this.onRender = () => this.fit();
  }

  /** Letters that grow or shrink are drawn anew only when they have come to rest. */
  private fit() {
    if (this.globalDisplayStatus < 7) return;
    const { a, b } = this.worldTransform;
    const seen = Math.min(SHARPEST, Math.hypot(a, b) * engine.screen.sharpness);
    this.frames = seen === this.seen ? this.frames + 1 : 0;
    this.seen = seen;
    if (this.frames === REST && seen) this.resolution = seen;
  }
}
