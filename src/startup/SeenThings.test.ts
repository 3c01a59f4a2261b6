/*
 * Checks that seen things are stored per player and outlast the object that wrote them, hence a
 * new `SeenThings` for every call.
 */
import { afterEach, expect, test } from "vitest";
import { SeenThings } from "./SeenThings";
import { SDK } from "./sdk/SDK";
import type { GameRoleInfo } from "./sdk/SDKConst";

const play = (gameRoleId: string) => {
  SDK.role = { serverID: "1", gameRoleId } as GameRoleInfo;
};

afterEach(() => {
  SDK.role = undefined;
});

test("what one player has seen is still new to another one on the same device, and known to him at the next start", () => {
  play("7");
  // The pair "1" and "12" shows that whole words are compared: "2" stays unknown although "1,12"
  // contains it.
  for (const notice of ["1", "12"]) new SeenThings("notices").add(notice);
  const knows = () => ["1", "2", "12"].map((notice) => new SeenThings("notices").has(notice));
  expect(knows()).toEqual([true, false, true]);
  play("8");
  expect(knows()).toEqual([false, false, false]);
});
