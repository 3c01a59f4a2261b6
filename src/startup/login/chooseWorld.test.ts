import { expect, test } from "vitest";
import { chooseWorld } from "./chooseWorld";
import type { ServerList } from "./LoginPto";

const world = { hostId: 1, masterHostId: 1, hostName: "", ts: 0, state: 1 };
const account = { hostId: 3, uid: 1, name: "", lv: 1, ts: 0 };

test.each<[ServerList, number | undefined]>([
  [[[world], [account], [7, 9]], 3],
  [[[world], [], [7, 9]], 7],
  [[[world], [], []], 1],
  [[[], [], []], undefined],
])("chooses the world that the player knows best (%#)", (lists, hostId) => {
  expect(chooseWorld(lists)).toBe(hostId);
});
