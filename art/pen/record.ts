/** For tests, which have no canvas. */
import type { Picture } from "../Picture";

/** Everything that a picture asks of its canvas, as a text: equal for equal pictures. Throws at a broken path. */
export function record(picture: Picture): string {
  const calls: unknown[] = [];
  const note = (...values: unknown[]) => void calls.push(values);
  globalThis.DOMMatrix ??= class {} as unknown as typeof DOMMatrix;
  globalThis.Path2D ??= class {
    constructor(readonly path = "") {
      if (/NaN|undefined/.test(path)) throw new Error(`broken path: ${path}`);
    }
    addPath() {}
    ellipse() {}
    rect() {}
  } as unknown as typeof Path2D;
  const canvas = new Proxy({} as CanvasRenderingContext2D, {
    get: (_, name) =>
      name === "globalAlpha"
        ? 1
        : (...values: unknown[]) => {
            note(name, ...values);
            return { addColorStop: note, width: 10, a: 1, b: 0 };
          },
    set: (_, name, value) => {
      note(name, value);
      return true;
    },
  });
  picture.draw(canvas);
  return JSON.stringify(calls);
}
