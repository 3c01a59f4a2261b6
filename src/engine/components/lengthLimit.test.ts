/*
 * Checks what `withinLimit` leaves of a text when the limit is 6.
 */
import { expect, test } from "vitest";
import { withinLimit } from "./lengthLimit";

/**
 * Small Latin letters count one, all else two.
 */
const measure = (character: string) => (character < "a" || character > "z" ? 2 : 1);

// The bar marks the caret. In "ab王|cde" the three behind it leave room for 3, and 王 would make 4.
test.each([
  ["room is left", "ab", "abc|", "abc"],
  ["written at the end", "abcdef", "abcdefgh|", "abcdef"],
  ["pasted in the middle", "abcde", "abxyz|cde", "abxcde"],
  ["a character that counts two", "abcde", "ab王|cde", "abcde"],
  ["pasted in place of all", "abcdef", "王王王王|", "王王王"],
  ["longer from the start, and shortened", "abcdefghij", "abd|efghij", "abdefghij"],
  ["longer from the start, and not to become longer", "abcdefghij", "abcx|defghij", "abcdefghij"],
])("a text of at most 6 that is changed before the caret: %s", (_, before, written, text) => {
  const caret = written.indexOf("|");
  expect(withinLimit(written.replace("|", ""), caret, before, 6, measure)).toBe(text);
});
