import { BitmapFont, BitmapText } from "pixi.js";
import { Component } from "../Component";
import { engine } from "../Engine";
import { shown } from "../shown";
import { fonts, type Letters } from "./fonts";

const DIGITS = "0123456789+-.,%/:万亿";
/** Height at which the letters are drawn once; they are shown at any size. */
const DRAWN = 48;

const installed = new Set<string>();

/**
 * A number that changes or flies, made of letters that are drawn once for all of its look: many of them cost one draw
 * call. Single letters can stand for words: with `words` {A: "暴击"} the text "A120" reads 暴击120.
 */
export class NumberLabel extends Component {
  @shown accessor text = "";
  /** Height of the letters. */
  @shown accessor size = 30;
  /** Set before the first text, like the outline: the look of the letters is drawn once. */
  color = "#FFFFFF";
  outline = 6;
  /** Words that letters stand for. */
  words: Record<string, string> = {};

  private skin: BitmapText | undefined;

  override onLoad() {
    this.skin = new BitmapText({ anchor: 0.5, style: { fontFamily: this.install() } });
    this.node.addSkin(this.skin);
    this.changed();
  }

  changed() {
    if (!this.skin) return;
    this.skin.text = this.text.replace(/[A-Z]/g, (letter) => this.words[letter] ?? letter);
    this.skin.style.fontSize = this.size;
  }

  /** Draws the letters of this look, unless another label has; answers their name. */
  private install(): string {
    const { color, outline } = this;
    const chars = [...new Set(DIGITS + Object.values(this.words).join(""))].join("");
    const name = ["numbers", color, outline, chars].join();
    if (installed.has(name)) return name;
    installed.add(name);
    const look: Letters = {
      size: DRAWN,
      color,
      outline: (outline * DRAWN) / this.size,
      outlineColor: "#1C120C",
      bold: true,
    };
    const resolution = Math.max(1, engine.screen.sharpness);
    BitmapFont.install({ name, chars: [chars], resolution, style: fonts.style(look) });
    return name;
  }
}
