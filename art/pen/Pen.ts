/** Draws shapes, groups and letters on a canvas at once, in the order of the calls. */
import { colours } from "./colours";
import type { Gradient, Paint } from "./paint";
import { type Box, bounds } from "./shapes";

/** Draws one thing around the origin. */
export type Drawing = (pen: Pen) => void;

/** The line around a shape: drawn when it has a colour or a width. */
export interface Stroke {
  /** The dark brush line if absent. */
  stroke?: Paint;
  /** 3 if absent. */
  width?: number;
  dash?: number[];
  cap?: CanvasLineCap;
  /** Of fill and line. */
  opacity?: number;
}

/** Where a group stands: moved, then turned (degrees, clockwise), then scaled. */
export interface Place {
  x?: number;
  y?: number;
  rotate?: number;
  scale?: number | [x: number, y: number];
  /** Of each shape in it: what overlaps shows through. */
  opacity?: number;
  /** A path, in the group's own coordinates, outside of which nothing is drawn. */
  clip?: string;
}

export interface TextStyle {
  /** 24 if absent. */
  size?: number;
  fill?: Paint;
  align?: "left" | "center" | "right";
  /** Title letters, for names and signs. */
  serif?: boolean;
  weight?: number;
  /** Width of the dark line around the letters; none if absent. */
  outline?: number;
  outlineColour?: string;
  /** Greatest width; a longer text is made smaller. */
  fit?: number;
  opacity?: number;
}

const SANS = '"PingFang SC","HarmonyOS Sans SC","MiSans","Noto Sans CJK SC",sans-serif';
const SERIF = '"Songti SC","Noto Serif CJK SC","Source Han Serif SC",serif';

export class Pen {
  constructor(readonly context: CanvasRenderingContext2D) {}

  /** A path text as in SVG, filled and, if the style asks for it, outlined. */
  path(path: string, fill?: Paint, style: Stroke = {}): void {
    this.shape(new Path2D(path), () => bounds(path), fill, style);
  }

  /** A path without a fill. */
  line(path: string, style: Stroke): void {
    this.path(path, undefined, style);
  }

  /** A filled shape inside the brush line: whatever acts or can be touched. */
  ink(path: string, fill: Paint | undefined, width = 3.5): void {
    this.path(path, fill, { width });
  }

  /** A shape without a line, partly clear: light and shade. */
  wash(path: string, fill: Paint, opacity: number): void {
    this.path(path, fill, { opacity });
  }

  /** A coloured line. */
  stroke(path: string, colour: Paint, width = 3, opacity = 1): void {
    this.line(path, { stroke: colour, width, opacity });
  }

  /** A coloured line inside a brush line, which is `rim` wider: poles, ropes, limbs. */
  cord(path: string, colour: Paint, width = 5, rim = 5): void {
    this.line(path, { width: width + rim });
    this.stroke(path, colour, width);
  }

  circle(x: number, y: number, r: number, fill?: Paint, style?: Stroke): void {
    this.ellipse(x, y, r, r, fill, style);
  }

  ellipse(x: number, y: number, rx: number, ry: number, fill?: Paint, style: Stroke = {}): void {
    const path = new Path2D();
    path.ellipse(x, y, rx, ry, 0, 0, 2 * Math.PI);
    this.shape(path, () => ({ x: x - rx, y: y - ry, width: 2 * rx, height: 2 * ry }), fill, style);
  }

  rectangle(x: number, y: number, width: number, height: number, fill: Paint, opacity = 1): void {
    const path = new Path2D();
    path.rect(x, y, width, height);
    this.shape(path, () => ({ x, y, width, height }), fill, { opacity });
  }

  /** A shape that is ready, with the box that its gradients span. */
  shape(path: Path2D, box: () => Box, fill: Paint | undefined, style: Stroke = {}): void {
    const { context } = this;
    const { stroke, width, dash, cap = "round", opacity = 1 } = style;
    const before = context.globalAlpha;
    context.globalAlpha = before * opacity;
    if (typeof fill === "function" && fill.stretched) this.fillStretched(path, fill, box());
    else if (fill) {
      context.fillStyle = this.paint(fill, box);
      context.fill(path);
    }
    if (stroke || width) {
      context.strokeStyle = this.paint(stroke ?? colours.line, box);
      context.lineWidth = width ?? 3;
      context.lineJoin = "round";
      context.lineCap = cap;
      context.setLineDash(dash ?? []);
      context.stroke(path);
    }
    context.globalAlpha = before;
  }

  /** Draws what the function draws at another place, and forgets the place afterwards. */
  group(place: Place, draw: () => void): void {
    const { context } = this;
    const { x = 0, y = 0, rotate, scale = 1, opacity = 1, clip } = place;
    const [scaleX, scaleY] = typeof scale === "number" ? [scale, scale] : scale;
    context.save();
    context.translate(x, y);
    if (rotate) context.rotate((rotate * Math.PI) / 180);
    context.scale(scaleX, scaleY);
    context.globalAlpha *= opacity;
    if (clip) context.clip(new Path2D(clip));
    draw();
    context.restore();
  }

  /** A drawing with its origin at x, y, turned clockwise; a negative scale mirrors it: `pen.put(90, 200, -0.8, drawPine)`. */
  put(x: number, y: number, scale: number, draw: (pen: Pen) => void, rotate = 0): void {
    this.group({ x, y, rotate, scale: [scale, Math.abs(scale)] }, () => draw(this));
  }

  /** Draws only inside a path. */
  within(clip: string, draw: () => void): void {
    this.group({ clip }, draw);
  }

  /** Draws twice: as it is, and mirrored at the upright line through `middle`. */
  mirrored(middle: number, draw: () => void): void {
    draw();
    this.group({ x: 2 * middle, scale: [-1, 1] }, draw);
  }

  /** A soft black shadow with the shape of a path; dear, so only large frames and titles have one. */
  shadow(path: string, blur: number, opacity: number): void {
    const { context } = this;
    const { a, b } = context.getTransform();
    const scale = Math.hypot(a, b);
    const away = 4000;
    context.save();
    // The shape itself falls outside the canvas; only its shadow lands on it.
    context.shadowColor = `rgba(0,0,0,${opacity})`;
    context.shadowBlur = 2 * blur * scale;
    context.shadowOffsetX = away * scale;
    context.translate(-away, 0);
    context.fillStyle = "#000";
    context.fill(new Path2D(path));
    context.restore();
  }

  /** One line of letters; `y` is its middle. */
  text(text: string, x: number, y: number, style: TextStyle = {}): void {
    const { context } = this;
    const { size = 24, fill = "#FFFFFF", serif, outline, fit } = style;
    const before = context.globalAlpha;
    context.font = `${style.weight ?? (serif ? 900 : 500)} ${size}px ${serif ? SERIF : SANS}`;
    context.textAlign = style.align ?? "left";
    context.textBaseline = "alphabetic";
    context.globalAlpha = before * (style.opacity ?? 1);
    const wide = fit ? context.measureText(text).width : 0;
    const scale = fit && wide > fit ? fit / wide : 1;
    this.group({ x, y, scale }, () => {
      const base = size * 0.365;
      if (outline) {
        context.strokeStyle = style.outlineColour ?? colours.line;
        context.lineWidth = outline;
        context.lineJoin = "round";
        context.setLineDash([]);
        context.strokeText(text, 0, base);
      }
      context.fillStyle = this.paint(fill, () => ({
        x: 0,
        y: -size * 0.786,
        width: wide,
        height: size * 1.437,
      }));
      context.fillText(text, 0, base);
    });
    context.globalAlpha = before;
  }

  private fillStretched(path: Path2D, fill: Gradient, { x, y, width, height }: Box): void {
    if (!width || !height) return;
    const { context } = this;
    const square = new Path2D();
    square.addPath(path, new DOMMatrix([1 / width, 0, 0, 1 / height, -x / width, -y / height]));
    context.save();
    context.transform(width, 0, 0, height, x, y);
    context.fillStyle = fill(context, { x: 0, y: 0, width: 1, height: 1 });
    context.fill(square);
    context.restore();
  }

  private paint(paint: Paint, box: () => Box): string | CanvasGradient {
    return typeof paint === "string" ? paint : paint(this.context, box());
  }
}
