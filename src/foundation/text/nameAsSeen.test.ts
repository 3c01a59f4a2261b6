/*
 * Checks which names pass untouched and which are starred or cut.
 */
import { expect, test } from "vitest";
import { nameAsSeen } from "./nameAsSeen";

// The second and third names count exactly 32 bytes, the most that stays uncut.
test.each(["關羽 Zoë 👩🏽‍💻🇨🇳", "桃园结义西凉铁骑虎豹营先锋大将军", "The Three Kingdoms of Luoyang 33"])(
  "%s stays as it is",
  (name) => {
    expect(nameAsSeen(name)).toBe(name);
  },
);

// Both cuts keep 32 bytes: sixteen signs of 2, or 曹 and fifteen marks of 2 each.
test.each([
  ["a sign that nobody sees", "系\u200b统", "系*统"],
  ["spaces at an end", " 刘备　", "*刘备*"],
  ["a book", "长".repeat(1_000_000), `${"长".repeat(16)}…`],
  ["a pile of marks", `曹${"\u0301".repeat(5000)}`, `曹${"\u0301".repeat(15)}…`],
])("%s", (_, name, told) => {
  expect(nameAsSeen(name)).toBe(told);
});
