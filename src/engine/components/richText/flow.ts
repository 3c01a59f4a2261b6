import type { Piece } from "./parse";

/** Height of a line to that of its letters. */
export const LINE_HEIGHT = 1.35;

/** A piece at its place in a line. */
export interface Part extends Piece {
  /** Distance from the line's left end. */
  x: number;
  width: number;
}

export interface Line {
  parts: Part[];
  width: number;
  height: number;
  /** Height of the largest letters: all stand on one ground. */
  size: number;
}

/** Single signs of Chinese texts, words and numbers of others, spaces, line breaks. */
const ATOM =
  /\n|[^\S\n]+|[\u2e80-\u9fff\uf900-\ufaff\ufe30-\uffef‘-”…]|[^\s\u2e80-\u9fff\uf900-\ufaff\ufe30-\uffef‘-”…]+/gu;
/** Signs that never begin a line, and those that never end one. */
const CLOSING = /^[，。！？：；、）》」』】”’…%,.!?:;)\]]/;
const OPENING = /[（《「『【“‘([]$/;
const WORD = /[\w+\-./%:]/;

/**
 * Breaks pieces into lines no wider than `wrap` (0: only where the text says so): Chinese between any two signs, other
 * words as a whole where they fit. `measure` gives the width of a piece.
 */
export function flow(pieces: Piece[], wrap: number, measure: (piece: Piece) => number): Line[] {
  if (!pieces.length) return [];
  const lines: Line[] = [];
  let line = begin();

  function begin(): Line {
    const next: Line = { parts: [], width: 0, height: 0, size: 0 };
    lines.push(next);
    return next;
  }

  /** Goes on below, without the space between the words. */
  function turn() {
    const last = line.parts.at(-1)!;
    last.text = last.text.trimEnd();
    line = begin();
  }

  function add(piece: Piece, width: number) {
    const last = line.parts.at(-1);
    if (last && last.look === piece.look && last.picture === undefined && piece.picture === undefined)
      last.text += piece.text;
    else line.parts.push({ ...piece, x: 0, width: 0 });
    line.width += width;
    line.size = Math.max(line.size, piece.look.size);
  }

  for (const word of words(pieces)) {
    const [first] = word;
    if (first.text === "\n") {
      line.size ||= first.look.size;
      line = begin();
      continue;
    }
    const widths = word.map(measure);
    const width = widths.reduce((sum, one) => sum + one, 0);
    if (!wrap || line.width + width <= wrap) {
      word.forEach((piece, i) => {
        add(piece, widths[i]);
      });
      continue;
    }
    // A space at the end of a full line is not carried over.
    if (!first.text.trim() && first.picture === undefined) continue;
    if (line.parts.length) turn();
    for (const piece of width > wrap ? word.flatMap(signs) : word) {
      const own = measure(piece);
      if (line.parts.length && line.width + own > wrap) turn();
      add(piece, own);
    }
  }
  line.size ||= pieces.at(-1)!.look.size;
  for (const one of lines) settle(one, measure);
  return lines;
}

/** Puts the parts side by side. Signs stand closer together than each alone, so only now are the widths exact. */
function settle(line: Line, measure: (piece: Piece) => number) {
  line.height = Math.round(line.size * LINE_HEIGHT);
  line.width = 0;
  for (const part of line.parts) {
    part.x = line.width;
    part.width = measure(part);
    line.width += part.width;
  }
}

/** What must stay on one line, as long as it fits into one. */
function words(pieces: Piece[]): Piece[][] {
  const groups: Piece[][] = [];
  const atoms = pieces.flatMap((piece) =>
    piece.picture === undefined
      ? (piece.text.match(ATOM) ?? []).map((text) => ({ ...piece, text }))
      : [piece],
  );
  let before = "";
  for (const atom of atoms) {
    const { text } = atom;
    if (before.trim() && text.trim() && sticks(before, text)) groups.at(-1)!.push(atom);
    else groups.push([atom]);
    before = text;
  }
  return groups;
}

/** Whether a line may end between two signs: not between a mark and its word, but within a run of marks. */
export function mayBreak(before: string, after: string) {
  const closes = CLOSING.test(after) && !CLOSING.test(before);
  const opens = OPENING.test(before) && !OPENING.test(after);
  return !closes && !opens;
}

/** Whether no line may end between two texts. */
function sticks(before: string, after: string) {
  return CLOSING.test(after) || OPENING.test(before) || (WORD.test(before.at(-1)!) && WORD.test(after[0]));
}

/** Every sign of a word that is too long for any line. */
function signs(piece: Piece): Piece[] {
  return piece.picture === undefined ? [...piece.text].map((text) => ({ ...piece, text })) : [piece];
}
