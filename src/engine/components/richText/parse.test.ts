/*
 * Checks how marked-up text is split into pieces, mostly by folding each piece into one short
 * string that names only its departures from a base look.
 */
import { expect, test } from "vitest";
import { type Look, parse } from "./parse";

const base: Look = {
  size: 24,
  color: "#FFFFFF",
  outline: 0,
  outlineColor: "#000000",
  bold: false,
  underline: false,
};

/** Each piece as its words and what differs from the base. */
const told = (markup: string) =>
  parse(markup, base).map(({ text, picture, look }) => {
    // Values keep the key order of the base, so "5 3 #231f13" means the text 5, outline width 3,
    // then outline colour. A link would print only as "[object Object]".
    const changes = Object.entries(look).filter(([key, value]) => value !== base[key as keyof Look]);
    return [picture ? `[${picture}]` : text, ...changes.map(([, value]) => value)].join(" ");
  });

test.each<[string, string[]]>([
  [
    "余<color=#5e5550>可<color=#90ff5f>3</color>次</color>完",
    ["余", "可 #5e5550", "3 #90ff5f", "次 #5e5550", "完"],
  ],
  [
    "a<outline color=#231f13 width=3><img src='gold'/>5</outline>b",
    ["a", "[gold] 3 #231f13", "5 3 #231f13", "b"],
  ],
  // Slips that the game's own texts contain.
  ["费</color>买<br/>1", ["费买\n1"]],
  ["分<color=#54a359>+3<color>整", ["分", "+3 #54a359", "整"]],
  ["<color = #56f391>9</color>后<color='ff0000'>x", ["9 #56f391", "后", "x #ff0000"]],
  ["<size=30>大<color=gold>?</size>小", ["大 30", "? 30", "小"]],
  ["1 < 2, <玩家> <i>x</i>", ["1 < 2, <玩家> <i>x</i>"]],
  ["&lt;color=#ff0000&gt;&amp;lt;", ["<color=#ff0000>&lt;"]],
])("reads %s", (markup, pieces) => {
  expect(told(markup)).toEqual(pieces);
});

test("a link covers all that stands within it", () => {
  // The underline splits the linked words into two pieces; both keep the link, because each tag
  // rebuilds the look from all changes still open.
  const pieces = parse(`看<on click='onClicked' param="uid:uid,2"><u>他</u>的</on>!`, base);
  expect(pieces.map(({ look }) => look.link?.param)).toEqual([
    undefined,
    "uid:uid,2",
    "uid:uid,2",
    undefined,
  ]);
});
