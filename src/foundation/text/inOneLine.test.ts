/*
 * Checks that a line break and the whitespace after it become one space, without slowing down on
 * long runs of spaces.
 */
import { expect, test } from "vitest";
import { inOneLine } from "./inOneLine";

test.each([
  ["line ends of all kinds", "恭喜刘备\r\n\n  锻造出\r神兵", "恭喜刘备 锻造出 神兵"],
  ["a million spaces, which freeze nobody", `${" ".repeat(1e6)}\n刘备`, `${" ".repeat(1e6)} 刘备`],
])("%s", (_, text, line) => {
  expect(inOneLine(text) === line).toBe(true);
});
