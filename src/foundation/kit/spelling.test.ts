/*
 * Checks typed text against its drawn form.
 */
import { expect, test } from "vitest";
import { asCaption, asLevel } from "./spelling";

// Gaps close only between Han signs, so "鼓 12 级" keeps its spaces.
test.each([
  [asCaption, "领取", "领 取"],
  [asCaption, "领  取", "领 取"],
  [asCaption, "加 好 友", "加好友"],
  [asCaption, "鼓 12 级", "鼓 12 级"],
  [asCaption, "￥6", "￥6"],
  [asLevel, "#12", "Lv.12"],
])("%o draws %s as %s", (spell, typed, drawn) => {
  expect(spell(typed)).toBe(drawn);
});
