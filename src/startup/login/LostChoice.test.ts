import { expect, test } from "vitest";
import { LostChoice } from "./LostChoice";

const MINUTE = 60_000;

test.each<[what: string, lostAt: number[], toldAt: number[], explained: boolean[]]>([
  ["none was lost", [], [0], [false]],
  ["one may still be on its way", [0], [MINUTE], [true]],
  ["that was long ago", [0], [3 * MINUTE], [false]],
  ["another device answers the return", [0, MINUTE], [0, 2 * MINUTE], [true, false]],
  ["it happens again, much later", [0, 20 * MINUTE], [0, 20 * MINUTE], [true, true]],
])("a login elsewhere when %s", (_, lostAt, toldAt, explained) => {
  const choice = new LostChoice();
  const answers = toldAt.map((now) => {
    const last = lostAt.findLast((time) => time <= now);
    if (last !== undefined) choice.lose(last);
    return choice.explains(now);
  });
  expect(answers).toEqual(explained);
});
