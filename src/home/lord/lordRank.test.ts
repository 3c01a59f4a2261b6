import { beforeEach, expect, test } from "vitest";
import { openEmptyScene } from "@/foundation/view/testing";
import { rankLine } from "./lordRank";

beforeEach(async () => void (await openEmptyScene()));

test.each([
  [12, "12级 伍长(上) 二阶"],
  // Just promoted: the levels that the old rank held back are still on their way.
  [10, "10级 伍长(上) 一阶"],
  [7, "7级 伍长(上) 一阶"],
])("a lord of the third rank with level %i is %s", (grade, line) => {
  expect(rankLine(grade, 3)).toBe(line);
});
