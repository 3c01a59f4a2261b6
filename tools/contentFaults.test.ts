/*
 * Feeds contentFaults labels without pictures and counts the faults it reports.
 */
import { expect, test } from "vitest";
import type { VisibleNode } from "@/engine/inspection/inspect";
import { contentFaults } from "./contentFaults";

const label = (text: string): VisibleNode => ({
  path: "view/lbl",
  name: "lbl",
  text,
  picture: "",
  components: ["Label"],
  rect: [0, 0, 10, 10],
  enabled: false,
  settled: true,
});

// Blank labels add one fault together, once there are three and they outnumber the written ones:
// three to one in the third row.
test.each<[texts: string[], faults: number]>([
  [["攻击+5%", "领取", ""], 0],
  [["第undefined关", "NaN万", "[object Object]", "还需%s个"], 4],
  [["标题", "", "", ""], 1],
  [[], 1],
])("the texts %j have %i faults", (texts, faults) => {
  expect(contentFaults(texts.map(label))).toHaveLength(faults);
});
