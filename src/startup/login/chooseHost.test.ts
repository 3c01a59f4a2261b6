/*
 * Checks the order in which chooseHost falls back: the account's host 3, then the first
 * recommended 7, then the first listed 1, and undefined for empty lists.
 */
import { expect, test } from "vitest";
import { chooseHost } from "./chooseHost";
import type { ServerList } from "./LoginPto";

const host = { hostId: 1, masterHostId: 1, hostName: "", ts: 0, state: 1 };
const account = { hostId: 3, uid: 1, name: "", lv: 1, ts: 0 };

test.each<[ServerList, number | undefined]>([
  [[[host], [account], [7, 9]], 3],
  [[[host], [], [7, 9]], 7],
  [[[host], [], []], 1],
  [[[], [], []], undefined],
])("chooses the host that the player knows best (%#)", (lists, hostId) => {
  expect(chooseHost(lists)).toBe(hostId);
});
