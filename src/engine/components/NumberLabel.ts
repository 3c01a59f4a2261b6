import { BitmapFont, BitmapText, Cache } from "pixi.js";
import { Component } from "../Component";
import { engine } from "../Engine";
import { shown } from "../shown";
import { fonts, type Letters } from "./fonts";

const DIGITS = "0123456789+-.,%/:万亿";

/**
 * A number that changes or flies, made of letters that are drawn once for all of its look: many of them cost one draw
 * call. Single letters can stand for words: with `words` {A: "暴击"} the text "A120" reads 暴击120.
 */
export class NumberLabel extends Component {
  @shown accessor text = "";
  /** Height of the letters. It is set before the first text, like all that follows: the letters are drawn once. */
  size = 30;
  color = "#FFFFFF";
  outline = 6;
  /** Words that letters stand for. */
  words: Record<string, string> = {};

  private skin: BitmapText | undefined;

  override onLoad() {
    this.skin = new BitmapText({ anchor: 0.5, style: { fontFamily: this.install(), fontSize: this.size } });
    this.node.addSkin(this.skin);
    this.changed();
  }

  changed() {
    if (!this.skin) return;
    this.skin.text = this.text.replace(/[A-Z]/g, (letter) => this.words[letter] ?? letter);
  }

  /** Draws the letters of this look, unless PixiJS has them from another label; answers their name. */
  private install(): string {
    const { size, color, outline } = this;
    const chars = [...new Set(DIGITS + Object.values(this.words).join(""))].join("");
    const name = ["numbers", size, color, outline, chars].join();
    if (Cache.has(`${name}-bitmap`)) return name;
    const look: Letters = { size, color, outline, outlineColor: "#1C120C", bold: true };
    const resolution = engine.screen.sharpness;
    BitmapFont.install({ name, chars: [chars], resolution, style: fonts.style(look) });
    return name;
  }
}
