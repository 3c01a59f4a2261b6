/*
 * Checks that `keepApart` narrows a name only when it would run into its value.
 */
import { expect, test } from "vitest";
import { Label } from "@/engine/components/Label";
import { node, prefab, use } from "@/engine/layout";
import { measureWithoutBrowser } from "@/engine/testing";
import { keepApart } from "./keepApart";

test("a long name ends before its value, a short one keeps its size", () => {
  measureWithoutBrowser();
  const line = prefab(() =>
    node(
      "line",
      {},
      node("name", { x: -40, anchorX: 0 }, use(Label)),
      node("value", { x: 40, anchorX: 1 }, use(Label, { text: "12.5%" })),
    ),
  ).create();
  const [name, value] = line.getComponentsInChildren(Label);
  const widthOf = (text: string) => {
    name.text = text;
    keepApart(name, value);
    return name.textWidth;
  };
  const short = widthOf("暴击");
  // Lifts the limit that `keepApart` has set, to compare with the natural width.
  name.fit = 0;
  expect(short).toBe(name.textWidth);
  // The line reaches from -40 to 40, hence 80; the gap takes another 6.
  expect(widthOf("暴击伤害减免")).toBeLessThan(80 - value.textWidth);
});
