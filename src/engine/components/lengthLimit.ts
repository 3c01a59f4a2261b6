/** What a character counts towards the greatest length of a text. */
export type Measure = (character: string) => number;

const lengthOf = (text: string, measure: Measure) =>
  [...text].reduce((sum, character) => sum + measure(character), 0);

/**
 * What the limit leaves of a text that the player has just changed before the caret: what is too much goes from there, and
 * none of the words that were there `before`.
 */
export function withinLimit(
  text: string,
  caret: number,
  before: string,
  limit: number,
  measure: Measure,
): string {
  const behind = text.slice(caret);
  const room = Math.max(limit, lengthOf(before, measure)) - lengthOf(behind, measure);
  let length = 0;
  const characters = [...text.slice(0, caret)];
  const surplus = characters.findIndex((character) => {
    length += measure(character);
    return length > room;
  });
  return surplus < 0 ? text : characters.slice(0, surplus).join("") + behind;
}
