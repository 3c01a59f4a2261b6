import { vi } from "vitest";
import { BasicPto } from "./BasicPto";
import type { BasicInfo } from "./protocol";

/** For tests: the player's own record, at level 1 unless it says otherwise. */
export const playerOf = (more: Partial<BasicInfo> = {}): BasicInfo => ({
  uid: 7,
  name: "刘备",
  grade: 1,
  exp: 0,
  force: [0, 1],
  avatar: "",
  firstLoginFlag: 0,
  firstRename: 0,
  ...more,
});

/** For tests: from now on this is who plays. */
export const playAs = (more: Partial<BasicInfo>) =>
  vi.spyOn(BasicPto, "playerInfo", "get").mockReturnValue(playerOf(more));
