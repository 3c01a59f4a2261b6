/** How a stretch of a rich text looks, and what a click on it calls. */
export interface Look {
  /** Height of the letters. */
  size: number;
  /** "#RRGGBB". */
  color: string;
  /** Width of the line around the letters. */
  outline: number;
  outlineColor: string;
  bold: boolean;
  underline: boolean;
  link?: Link;
}

/** What a click span names: a handler and a word for it. */
export interface Link {
  handler: string;
  param: string;
}

/** Some words in one look, or a picture among them. */
export interface Piece {
  look: Look;
  /** The words; "\n" breaks the line. Empty for a picture. */
  text: string;
  /** Name of the picture in the text's atlas. */
  picture?: string;
}

type Attributes = Partial<Record<string, string>>;

/** What each tag changes from its beginning to its end; a tag that answers nothing is an end tag without its slash. */
const CHANGES: Record<string, (attributes: Attributes) => Partial<Look> | undefined> = {
  color: ({ value }) => (value ? colored("color", value) : undefined),
  size: ({ value }) => (value ? { ...(Number(value) > 0 && { size: Number(value) }) } : undefined),
  outline: ({ color = "", width }) => ({ outline: Number(width) || 2, ...colored("outlineColor", color) }),
  b: () => ({ bold: true }),
  u: () => ({ underline: true }),
  on: ({ click = "", param = "" }) => ({ link: { handler: click, param } }),
};

const TAG = /<\s*(\/?)\s*(color|size|outline|b|u|on|br|img)\b([^<>]*?)\/?\s*>/gi;
const ATTRIBUTE = /([a-z]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/gi;
const HEX = /^#?((?:[0-9a-f]{3}){1,2})(?:[0-9a-f]{2})?$/i;
const SIGNS: Record<string, string> = { lt: "<", gt: ">", quot: '"', apos: "'", nbsp: "\u00a0", amp: "&" };

/**
 * Splits a marked-up text into pieces of one look each. Tables and chat are full of slips, so nothing is an error: an
 * end tag without a beginning does nothing, a tag never closed lasts to the end, and what is no known tag is text.
 */
export function parse(markup: string, base: Look): Piece[] {
  const pieces: Piece[] = [];
  const open: { tag: string; change: Partial<Look> }[] = [];
  let look = base;
  let place = 0;
  const write = (raw: string) => {
    const text = raw.replace(/\r/g, "").replace(/&(lt|gt|quot|apos|nbsp|amp);/g, (_, sign) => SIGNS[sign]);
    const last = pieces.at(-1);
    if (last && last.look === look && last.picture === undefined) last.text += text;
    else if (text) pieces.push({ look, text });
  };
  for (const match of markup.matchAll(TAG)) {
    const [whole, slash, name, rest] = match;
    write(markup.slice(place, match.index));
    place = match.index + whole.length;
    const tag = name.toLowerCase();
    const attributes = read(rest);
    if (tag === "br") write("\n");
    else if (tag === "img") {
      if (attributes.src) pieces.push({ look, text: "", picture: attributes.src });
    } else {
      const change = slash ? undefined : CHANGES[tag](attributes);
      if (change) open.push({ tag, change });
      else {
        const opener = open.findLastIndex((one) => one.tag === tag);
        if (opener < 0) continue;
        open.splice(opener, 1);
      }
      look = Object.assign({}, base, ...open.map((one) => one.change));
    }
  }
  write(markup.slice(place));
  return pieces;
}

/** The attributes of a tag; that of `<color=…>`, which has no name, is called "value". */
function read(rest: string): Attributes {
  const attributes: Attributes = {};
  for (const [, name, double, single, bare] of rest.matchAll(ATTRIBUTE))
    attributes[name.toLowerCase() || "value"] = (double ?? single ?? bare).trim();
  return attributes;
}

/** Sets a colour if it is one; a broken one leaves the colour around it. */
function colored(key: "color" | "outlineColor", value: string): Partial<Look> {
  const hex = HEX.exec(value)?.[1];
  return hex ? { [key]: `#${hex}` } : {};
}
