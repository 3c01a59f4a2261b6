import type { Frame } from "../assets/Frame";
import { freeFrame, useFrame } from "../assets/frames";
import { Component } from "../Component";
import { Node } from "../Node";
import { shown } from "../shown";
import type { Touch } from "../touch/Touch";
import type { Align } from "./Label";
import { flow, LINE_HEIGHT, type Line, type Part } from "./richText/flow";
import { type Link, type Look, type Piece, parse } from "./richText/parse";
import { Writing, widthOf } from "./richText/Writing";

/** From the top of a line to the ground of its letters, in letter heights. */
const GROUND = 1.05;
/** A finger may miss a link by this much above and below. */
const SLACK = 8;

/**
 * Words in several looks with pictures and links among them: `<color=#90ff5f>`, `<size=30>`,
 * `<outline color=#231f13 width=3>`, `<b>`, `<u>`, `<br/>`, `<img src='name'/>`, `<on click='handler' param='word'>`.
 * Its size can be read right after the text was set.
 */
export class RichText extends Component {
  @shown accessor text = "";
  /** Height of the letters where the text sets none; the same holds for the next four. */
  @shown accessor size = 24;
  /** "#RRGGBB". */
  @shown accessor color = "#FFFFFF";
  @shown accessor outline = 0;
  @shown accessor outlineColor = "#1C120C";
  @shown accessor bold = false;
  /** Where each line lies in the node's box or, without one, in the width of the longest line. */
  @shown accessor align: Align = "center";
  /** Width at which lines break; 0 breaks them only where the text does. */
  @shown accessor wrap = 0;
  /** Atlas of the pictures in the text, with its bundle; it may come later than the text. */
  @shown accessor atlas = "";

  /** Called when a link is clicked, with the handler's name and the word that the text gives it. */
  onLink: ((handler: string, param: string, touch: Touch) => void) | undefined;

  private lines: Line[] | undefined;
  private frames = new Map<string, Frame>();
  private links: Node[] = [];
  private readonly writing = new Writing();

  /** Width of the longest line. */
  get textWidth() {
    return Math.max(0, ...this.flowed.map((line) => line.width));
  }

  /** Height of all lines. */
  get textHeight() {
    return this.flowed.reduce((sum, line) => sum + line.height, 0);
  }

  /** Lines, those included that broke at `wrap`. */
  get lineCount() {
    return this.flowed.length;
  }

  changed() {
    this.lines = undefined;
    if (!this.stage.running) return;
    this.draw();
    this.node.parent?.tellChildren();
  }

  override onLoad() {
    this.node.addSkin(this.writing.skin);
  }

  override onEnable() {
    this.writing.skin.visible = true;
    this.draw();
  }

  override onDisable() {
    this.writing.skin.visible = false;
    this.dropLinks();
  }

  override onResize() {
    if (this.stage.running) this.draw();
  }

  override onDestroy() {
    this.node.removeSkin(this.writing.skin);
    this.writing.skin.destroy({ children: true });
    for (const frame of this.frames.values()) freeFrame(frame);
  }

  private get flowed(): Line[] {
    if (!this.lines) {
      const { size, color, outline, outlineColor, bold } = this;
      const look: Look = { size, color, outline, outlineColor, bold, underline: false };
      this.lines = flow(parse(this.text, look), this.wrap, (piece) => this.measure(piece));
    }
    return this.lines;
  }

  private measure({ text, look, picture }: Piece): number {
    if (picture === undefined) return widthOf(text, look);
    const frame = this.frame(picture);
    return frame ? frame.width * scaleOf(frame, look) : 0;
  }

  /** The picture of this name, once there is an atlas. */
  private frame(name: string): Frame | undefined {
    if (!this.atlas) return undefined;
    const path = `${this.atlas}/${name}`;
    let frame = this.frames.get(path);
    if (!frame) {
      frame = useFrame(path);
      this.frames.set(path, frame);
      // One that comes late moves the words around it.
      if (!frame.ready) frame.whenReady(() => this.isValid && this.changed());
    }
    return frame;
  }

  private draw() {
    const { node, writing, textWidth, textHeight } = this;
    const width = node.width || textWidth;
    const height = node.height || textHeight;
    const share = { left: 0, center: 0.5, right: 1 }[this.align];
    const left = -node.anchorX * width;
    let top = (node.anchorY - 1) * height + (height - textHeight) / 2;
    this.dropLinks();
    writing.begin();
    for (const line of this.flowed) {
      const start = left + (width - line.width) * share;
      for (const part of line.parts) this.drawPart(part, start + part.x, top, line);
      top += line.height;
    }
    writing.end();
  }

  private drawPart({ text, look, picture, width }: Part, x: number, top: number, line: Line) {
    if (look.link) this.addLink(look.link, x + width / 2, -top - line.height / 2, width, line.height);
    if (picture === undefined) {
      this.writing.write(text, look, x, top + line.size * GROUND, width);
      return;
    }
    const frame = this.frame(picture);
    if (!frame) return;
    const scale = scaleOf(frame, look);
    this.writing.show(frame, x, top + (line.height - frame.height * scale) / 2, scale);
  }

  /** A node of its own takes the touches on a link, so that those beside it fall through. */
  private addLink({ handler, param }: Link, x: number, y: number, width: number, height: number) {
    const link = new Node(handler);
    link.position = { x, y };
    link.resize(width, height + 2 * SLACK);
    link.touch.on("end", (touch) => {
      if (touch.inside) this.onLink?.(handler, param, touch);
    });
    this.links.push(link);
    this.node.addChild(link);
  }

  private dropLinks() {
    for (const link of this.links.splice(0)) link.destroy();
  }
}

/** Pictures higher than a line are drawn smaller. */
function scaleOf(frame: Frame, look: Look) {
  return frame.height ? Math.min(1, (look.size * LINE_HEIGHT) / frame.height) : 0;
}
