/*
 * Checks both treatments of unseen signs, removal and starring, on the same names.
 */
import { expect, test } from "vitest";
import { starUnseen, withoutUnseen } from "./unseen";

// A run of unseen signs gets a single star, so the four between 刘 and 备 give 刘*备.
test.each([
  ["系\u200b统", "系统", "系*统"],
  ["刘\u3164\u115f\u2800\ufe0f备\u202e", "刘备", "刘*备*"],
  ["刘备\n\n\r\n\u2028关羽", "刘备关羽", "刘备*关羽"],
  ["刘 备　Zoë", "刘 备　Zoë", "刘 备　Zoë"],
  ["👩🏽‍💻❤️‍🔥☀️", "👩🏽‍💻❤️‍🔥☀️", "👩🏽‍💻❤️‍🔥☀️"],
  ["👩‍刘‍💻", "👩刘💻", "👩*刘*💻"],
  ["系\u180b\u200d\u180b统1\ufe0f", "系统1", "系*统1*"],
])("%j is %s, and told of somebody else %s", (name, clean, told) => {
  expect({ clean: withoutUnseen(name), told: starUnseen(name) }).toEqual({ clean, told });
});

// The same kinds of signs stay where their neighbours need them: a joiner between two Arabic
// letters is kept, while one beside 刘 above is not.
test.each([
  ["a digit on a key", "1\ufe0f\u20e3"],
  ["an emoji in letters' look", "☺\ufe0e"],
  ["a flag", "🏴\u{e0067}\u{e0062}\u{e0065}\u{e006e}\u{e0067}\u{e007f}"],
  ["letters that have their shape from it", "می\u200cخ ශ්\u200dර ᠯ\u180eᠠ"],
  ["a wide space", "刘\u2003备"],
])("%s stays as it is", (_, name) => {
  expect([withoutUnseen(name), starUnseen(name)]).toEqual([name, name]);
});
