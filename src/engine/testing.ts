import { DOMAdapter } from "pixi.js";

/** Lets tests without a browser measure words: every sign is ten units wide. */
export function measureWithoutBrowser() {
  const context = {
    measureText: (words: string) => ({
      width: 10 * words.length,
      actualBoundingBoxLeft: 0,
      actualBoundingBoxRight: 10 * words.length,
      actualBoundingBoxAscent: 8,
      actualBoundingBoxDescent: 2,
    }),
    createLinearGradient: () => ({ addColorStop() {} }),
    ...Object.fromEntries(
      ["fillRect", "clearRect", "scale", "fillText", "strokeText"].map((name) => [name, () => {}]),
    ),
  };
  const canvas = { getContext: () => context };
  DOMAdapter.set({
    ...DOMAdapter.get(),
    createCanvas: () => canvas as never,
    getCanvasRenderingContext2D: () => Object as never,
  });
}
