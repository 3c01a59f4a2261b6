import { FillGradient } from "pixi.js";

const gradients = new Map<string, FillGradient>();

/** The two hands that everything is written in. */
export const fonts = {
  body: ["PingFang SC", "HarmonyOS Sans SC", "MiSans", "Noto Sans CJK SC", "sans-serif"],
  title: ["Songti SC", "Noto Serif CJK SC", "Source Han Serif SC", "serif"],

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
