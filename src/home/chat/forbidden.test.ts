/*
 * Parses small lists of forbidden words and checks which signs `mask` turns into stars.
 */
import { expect, test, vi } from "vitest";
import { mask, patternsOf, signsOf } from "./forbidden";

test.each([
  ["外挂，外 a挂，外abc挂", "**，****，外abc挂"],
  ["折扣充值", "****"],
  ["一行坏了，傻瓜和滚蛋仍在", "一行坏了，**和**仍在"],
])("%s becomes %s", (typed, sent) => {
  vi.spyOn(console, "error").mockReturnValue();
  // The open bracket makes the second line no pattern, so its words count literally; the third
  // loses its empty alternatives.
  const words = patternsOf("外.{0,2}挂|(内部|折扣)充值\r\n坏(行|傻瓜\r\n|滚蛋||");
  expect(mask(typed, words)).toBe(sent);
});

test("signs mean only themselves", () => {
  expect(mask("{系统}.关羽", signsOf("{|}|.\r\n系统"))).toBe("*****关羽");
});
