/*
 * Checks the order of avatar ids against the loaded table.
 */
import { beforeAll, expect, test } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { sortAvatars } from "./avatars";

beforeAll(() => TableManager.Instance.init());

test("the player's own avatars come first, each group by number", () => {
  // Ids compare as numbers; as text, "12" would precede "3".
  expect(sortAvatars(["12", "3"]).slice(0, 5)).toEqual(["3", "12", "0", "1", "2"]);
});
