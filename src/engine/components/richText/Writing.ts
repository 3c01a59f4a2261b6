import { CanvasTextMetrics, Container, Sprite, Texture } from "pixi.js";
import type { Frame } from "../../assets/Frame";
import { Lettering } from "../../drawing/Lettering";
import { fonts } from "../fonts";
import type { Look } from "./parse";

/** From the ground of the letters to the middle of the line under them, in letter heights. */
const UNDERLINE = 0.14;

const measure = (text: string, look: Look) =>
  CanvasTextMetrics.measureText(text, fonts.style(look), undefined, false);

/** Width of some words in one line. */
export const widthOf = (text: string, look: Look) => measure(text, look).lineWidths[0];

/** What a rich text has on the screen. Words that look as before are kept: a countdown draws anew only its number. */
export class Writing {
  readonly skin = new Container();

  private words: { key: string; skin: Lettering }[] = [];
  private kept: { key: string; skin: Lettering }[] = [];

  /** Begins anew; y runs down here, as everywhere in the drawing library. */
  begin() {
    this.kept = this.words;
    this.words = [];
    for (const { skin } of this.kept) this.skin.removeChild(skin);
    for (const other of this.skin.removeChildren()) other.destroy();
  }

  /** Writes words from this point on the ground of their line. */
  write(text: string, look: Look, x: number, ground: number, width: number) {
    const key = JSON.stringify([text, { ...look, link: undefined }]);
    const index = this.kept.findIndex((one) => one.key === key);
    const [word] =
      index >= 0
        ? this.kept.splice(index, 1)
        : [{ key, skin: new Lettering({ text, style: fonts.style(look) }) }];
    this.words.push(word);
    this.skin.addChild(word.skin);
    const { ascent } = measure(text, look).fontProperties;
    word.skin.position.set(x - look.outline / 2, ground - ascent - look.outline / 2);
    if (!look.underline) return;
    const line = this.skin.addChild(new Sprite({ texture: Texture.WHITE, tint: look.color }));
    line.setSize(width, Math.max(1, look.size / 14));
    line.position.set(x, ground + look.size * UNDERLINE);
  }

  /** Shows a picture whose box begins at this upper left corner. */
  show({ texture, bleed }: Frame, x: number, top: number, scale: number) {
    const picture = this.skin.addChild(new Sprite({ texture, scale }));
    picture.position.set(x - bleed[0] * scale, top - bleed[1] * scale);
  }

  /** Lets go of the words that are no longer there. */
  end() {
    for (const { skin } of this.kept.splice(0)) skin.destroy();
  }
}
