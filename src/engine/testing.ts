import { DOMAdapter } from "pixi.js";
import { vi } from "vitest";
import { fetchArt } from "../../art/features";
import { engine } from "./Engine";

/** Asks again until the check holds, for as long as a busy machine may need. */
export const eventually = <T>(check: () => T | Promise<T>) => vi.waitFor(check, 60_000);

/** Fetches the art that makes the figures of this path: tests have no artist who would do it. */
export const fetchFigures = (path: string) => fetchArt(path);

/** Lets this many seconds of the engine pass, step by step. */
export function pass(seconds: number) {
  for (let i = 0; i < Math.round(seconds * 60); i++) engine.step(1 / 60);
}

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
