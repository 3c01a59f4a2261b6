/*
 * Pins how format uses up its values and how escapeRichText rewrites markup signs.
 */
import { expect, test } from "vitest";
import { StringUtils } from "./StringUtils";

// Values holding "%s" or "$&" must arrive verbatim, and a directive without a value stays.
test.each<[string, unknown[], string]>([
  ["%02d:%02d", [5, "7"], "05:07"],
  ["血量首次低于50%触发，每秒回复%s%%血量", [12], "血量首次低于50%触发，每秒回复12%血量"],
  ["%s击败了%s", ["%s", "$&"], "%s击败了$&"],
  ["%s得到%d个", ["小乔"], "小乔得到%d个"],
])("%s with %j", (pattern, values, text) => {
  expect(StringUtils.format(pattern, ...values)).toBe(text);
});

test("a player's name sets no links", () => {
  expect(StringUtils.escapeRichText("<on click='x'>&</on>")).toBe(
    "&lt;on click=&apos;x&apos;&gt;&amp;&lt;/on&gt;",
  );
});
