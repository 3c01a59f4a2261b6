/**
 * The patterns of a list of words: one for each line, whose alternatives may leave room for other signs. A slip in a
 * line costs only that line its patterns: its words still count as they are written.
 */
export function patternsOf(list: string): RegExp[] {
  return linesOf(list).map((line) => {
    try {
      return new RegExp(line, "g");
    } catch (error) {
      console.error("a line of forbidden words is no pattern", error);
      return plain(line);
    }
  });
}

/** The signs and words of a list, each of which means only itself. */
export function signsOf(list: string): RegExp[] {
  return linesOf(list).map(plain);
}

/** The text with a star for each sign of its forbidden parts. */
export function mask(text: string, forbidden: RegExp[]): string {
  return forbidden.reduce((clean, one) => clean.replace(one, (part) => "*".repeat([...part].length)), text);
}

/** An alternative without a word would match everywhere and hide those behind it. */
function linesOf(list: string): string[] {
  return list
    .split(/\r?\n/)
    .map((line) => line.replace(/(?<!\\)\|(?=\||$)|^\|/g, ""))
    .filter(Boolean);
}

function plain(line: string): RegExp {
  const words = line.split("|").map((word) => word.replace(/[\\^$.*+?()[\]{}]/g, "\\$&"));
  return new RegExp(words.join("|"), "g");
}
