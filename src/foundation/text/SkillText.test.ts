/*
 * Checks that flagged numbers are divided by 100 and that values beyond the flags are dropped.
 */
import { expect, test } from "vitest";
import { skillText } from "./SkillText";

test.each([
  ["每%s秒回血:+%s%", [0, 1], [5, 500], "每5秒回血:+5%"],
  ["为自身附加%s%最大血量的护盾", [1], [1000, 7], "为自身附加10%最大血量的护盾"],
])("%s", (desc, descTag, values, text) => {
  expect(skillText({ name: "", desc, descTag }, values)).toBe(text);
});
