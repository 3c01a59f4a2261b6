/*
 * Checks where PixiJS breaks Chinese lines under the rule that importing Label sets, so that
 * import must stay.
 */
import { CanvasTextMetrics, TextStyle } from "pixi.js";
import { expect, test, vi } from "vitest";
import "./Label";

// Every sign is ten wide.
const context = { measureText: (text: string) => ({ width: text.length * 10 }) };
vi.stubGlobal("document", { createElement: () => ({ getContext: () => context }) });
vi.stubGlobal("CanvasRenderingContext2D", class {});

test.each([
  ["一二三。四五", "一二|三。四|五"],
  ["一二【三】四", "一二|【三】|四"],
  ["一！！！！！", "一！！|！！！"],
])("%s breaks as %s", (text, lines) => {
  // Three signs fit into 31; a fourth that may not begin a line takes its neighbour down with it.
  const style = new TextStyle({ wordWrap: true, breakWords: true, wordWrapWidth: 31 });
  expect(CanvasTextMetrics.measureText(text, style).lines.join("|")).toBe(lines);
});
