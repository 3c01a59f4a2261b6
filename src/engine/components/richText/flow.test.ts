/*
 * Checks where `flow` breaks marked-up text and how it places the parts, with made-up widths
 * instead of real fonts.
 */
import { expect, test } from "vitest";
import { flow } from "./flow";
import { type Look, type Piece, parse } from "./parse";

const base: Look = { size: 20, color: "", outline: 0, outlineColor: "", bold: false, underline: false };

/** Chinese signs are as wide as they are high, others half as wide; a picture is 30 wide. */
const measure = ({ text, look, picture }: Piece) =>
  picture ? 30 : [...text].reduce((sum, sign) => sum + look.size / (sign > "\u2e80" ? 1 : 2), 0);

const lines = (markup: string, wrap: number) => flow(parse(markup, base), wrap, measure);

// Bars in the last column part the lines. In the second case 三。 stays together and needs 40 after
// 40, so both go below; in the last, 10 and 0 form one word of 30 across two colours.
test.each<[string, number, string]>([
  ["一二三四五六", 60, "一二三|四五六"],
  ["一二三。四五", 60, "一二|三。四|五"],
  ["一二<color=#ff0000>三</color>，四", 60, "一二|三，四"],
  ["ab cde fg", 60, "ab cde|fg"],
  ["ab abcdefgh", 60, "ab|abcdef|gh"],
  ["一\n\n二", 0, "一||二"],
  ["一二<img src='gold'/>三", 60, "一二|三"],
  ["<color=#ff0000>10</color>0元", 40, "100|元"],
])("breaks %s at %d", (markup, wrap, wanted) => {
  const told = lines(markup, wrap).map((line) => line.parts.map((part) => part.text).join(""));
  expect(told.join("|")).toBe(wanted);
});

test("places parts side by side in lines as high as their largest letters", () => {
  const [first, second] = lines("一<size=40>二</size><img src='gold'/>三\n四", 0);
  expect(first.parts.map(({ x }) => x)).toEqual([0, 20, 60, 90]);
  // The largest letters set the height: 40 * 1.35 = 54, and 20 * 1.35 = 27 below.
  expect({ width: first.width, height: first.height, nextHeight: second.height }).toEqual({
    width: 110,
    height: 54,
    nextHeight: 27,
  });
  expect(flow([], 100, measure)).toEqual([]);
});
