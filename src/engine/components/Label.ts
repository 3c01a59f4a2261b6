import { CanvasTextMetrics } from "pixi.js";
import { Component } from "../Component";
import { Lettering } from "../drawing/Lettering";
import { shown } from "../shown";
import { fonts, type Letters } from "./fonts";
import { mayBreak } from "./richText/flow";

// Left to itself, PixiJS would begin a line with a full stop.
CanvasTextMetrics.canBreakChars = mayBreak;

export type Align = "left" | "center" | "right";

/** One text in one colour. Its size can be read right after the text was set. */
export class Label extends Component {
  @shown accessor text = "";
  /** Height of the letters. */
  @shown accessor size = 24;
  /** "#RRGGBB". */
  @shown accessor color = "#FFFFFF";
  /** Colours from above to below, for titles, in place of the one colour. */
  @shown accessor gradient: string[] | undefined;
  /** Width of the dark line around the letters. */
  @shown accessor outline = 0;
  @shown accessor outlineColor = "#1C120C";
  /** Where the text lies in the node's box, when the box is wider. */
  @shown accessor align: Align = "center";
  /** Width at which lines break; 0 never breaks. */
  @shown accessor wrap = 0;
  /** Greatest width; a longer text is drawn smaller. 0 lets it grow. */
  @shown accessor fit = 0;
  /** Brush letters, for titles and names of people. */
  @shown accessor serif = false;
  @shown accessor bold = false;
  /** Turns the text into what is drawn, where the two differ. */
  @shown accessor spelling: ((text: string) => string) | undefined;
  /** Whether it stands on something that cannot be used; only a label with a `greyLook` changes. */
  @shown accessor grey = false;
  greyLook: Pick<Letters, "color" | "outline" | "outlineColor"> | undefined;

  /** Height of one line of letters of this size. */
  static lineHeight(size = 24) {
    return Math.round(size * 1.35);
  }

  private skin: Lettering | undefined;
  private stale = true;

  /** Width of the text as it is drawn now. */
  get textWidth() {
    return this.measured.width;
  }

  /** Height of the text as it is drawn now, all lines. */
  get textHeight() {
    return this.measured.height;
  }

  override onEnable() {
    this.draw().visible = true;
  }

  override onDisable() {
    if (this.skin) this.skin.visible = false;
  }

  override onResize() {
    this.place();
  }

  changed() {
    this.stale = true;
    if (!this.stage.running) return;
    this.draw();
    this.node.parent?.tellChildren();
  }

  private get measured() {
    const { width, height } = this.draw();
    return { width, height };
  }

  private draw(): Lettering {
    if (!this.skin) {
      this.skin = new Lettering();
      this.node.addSkin(this.skin);
    }
    if (!this.stale) return this.skin;
    this.stale = false;
    const { size, bold, greyLook } = this;
    this.skin.style = fonts.style(this.grey && greyLook ? { size, bold, ...greyLook } : this, {
      align: this.align,
      lineHeight: Label.lineHeight(this.size),
      ...(this.wrap && { wordWrap: true, wordWrapWidth: this.wrap, breakWords: true }),
    });
    this.skin.text = this.spelling?.(this.text) ?? this.text;
    this.place();
    return this.skin;
  }

  private place() {
    const { skin } = this;
    if (!skin) return;
    skin.scale.set(1);
    if (this.fit && skin.width > this.fit) skin.scale.set(this.fit / skin.width);
    const { x, y, width, height } = this.node.box;
    const share = { left: 0, center: 0.5, right: 1 }[this.align];
    skin.anchor.set(width ? share : this.node.anchorX, height ? 0.5 : 1 - this.node.anchorY);
    skin.position.set(width ? x + width * share : 0, height ? -(y + height / 2) : 0);
  }
}
