import { FillGradient, TextStyle, type TextStyleOptions } from "pixi.js";

/** How letters look; a label has one look, a rich text several. */
export interface Letters {
  size: number;
  color: string;
  outline: number;
  outlineColor: string;
  bold: boolean;
  serif?: boolean;
  gradient?: string[];
}

/** Lines of a text, for the drawing library. */
type Lines = Pick<TextStyleOptions, "align" | "lineHeight" | "wordWrap" | "wordWrapWidth" | "breakWords">;

const styles = new Map<string, TextStyle>();
const gradients = new Map<string, FillGradient>();

/** The two hands that everything is written in. */
export const fonts = {
  body: ["PingFang SC", "HarmonyOS Sans SC", "MiSans", "Noto Sans CJK SC", "sans-serif"],
  title: ["Songti SC", "Noto Serif CJK SC", "Source Han Serif SC", "serif"],

  /** The drawing library's style for a look: the same object for the same look, since equal texts then share a picture. */
  style(
    { size, color, outline, outlineColor, bold, serif, gradient }: Letters,
    lines: Lines = {},
  ): TextStyle {
    const key = JSON.stringify([size, color, outline, outlineColor, bold, serif, gradient, lines]);
    let style = styles.get(key);
    if (!style) {
      style = new TextStyle({
        fontFamily: serif ? fonts.title : fonts.body,
        fontSize: size,
        fontWeight: serif ? "900" : bold ? "700" : "500",
        fill: gradient ? fonts.gradient(gradient) : color,
        padding: 4,
        ...(outline && { stroke: { color: outlineColor, width: outline, join: "round" } }),
        ...lines,
      });
      styles.set(key, style);
    }
    return style;
  },

  /** Colours from above to below each line of letters. */
  gradient(colors: string[]): FillGradient {
    const key = colors.join();
    let gradient = gradients.get(key);
    if (!gradient) {
      gradient = new FillGradient({
        end: { x: 0, y: 1 },
        colorStops: colors.map((color, i) => ({ offset: i / (colors.length - 1), color })),
      });
      gradients.set(key, gradient);
    }
    return gradient;
  },
};
