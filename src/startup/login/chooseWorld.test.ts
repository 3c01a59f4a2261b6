/*
 * Checks which world chooseWorld picks when a player's own choice competes with the server's
 * lists. Each call reads and changes keys in DeviceStore, so the order of calls within a test
 * stands for successive logins. keepChoice and forgetChoice stand for a world that lets the player
 * in or does not.
 */
import { expect, test } from "vitest";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { chooseWorld, forgetChoice, HANDLE_SELECT_HOST_KEY, keepChoice } from "./chooseWorld";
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

test("a choice holds on a server that lists the oldest player first, and gives way to one that knows better", () => {
  const [old, other, last] = [3, 5, 7].map((hostId) => ({ ...account, hostId, uid: 100 + hostId }));
  const next = (...accounts: (typeof account)[]) => chooseWorld([[world], accounts, []]);
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "5");
  // The first call stores "5 103", the choice with the uid listed first; the later ones still see
  // 103 in front and stay with 5.
  const byAge = [next(old), next(old, other), next(old, other)];
  // Uid 1 in front does not match the stored 103, so the choice is passed over and the first
  // account's world 3 wins.
  const ofAnotherAccount = next({ ...old, uid: 1 }, { ...other, uid: 2 });
  // Here the player has been in a third world with another device, and then back in the first.
  const byLastUse = [next(other, old), next(last, other, old), next(old, last, other)];
  expect({ byAge, ofAnotherAccount, byLastUse }).toEqual({
    byAge: [5, 5, 5],
    ofAnotherAccount: 3,
    byLastUse: [5, 7, 3],
  });
});

test("a choice holds when the page loads anew before the player has been there", () => {
  const worlds = [3, 5].map((hostId) => ({ ...world, hostId }));
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "5");
  // The second call finds 5 only among all worlds, since the player has no account there yet.
  const next = [1, 2].map(() => chooseWorld([worlds, [account], []]));
  expect(next).toEqual([5, 5]);
});

test("a new choice that does not let the player in gives way to the one before", () => {
  const worlds = [3, 5, 7].map((hostId) => ({ ...world, hostId }));
  const next = () => chooseWorld([worlds, [account, { ...account, hostId: 5, uid: 2 }], []]);
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "5");
  next();
  // Turns the pending "5 1" into the last choice, which a failed try of 7 leaves untouched.
  keepChoice(5);
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "7");
  const chosen = next();
  forgetChoice();
  expect([chosen, next()]).toEqual([7, 5]);
  // Back in the world that the server lists first, he needs no choice any more.
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "3");
  // The second call sees the chosen 3 listed first and drops both keys, the older "5 1" too; the
  // third needs no choice to reach 3.
  expect([next(), next(), next()]).toEqual([3, 3, 3]);
});

test("a new choice that closes before the player has been there does not take him away from where he plays then", () => {
  const next = (...open: number[]) =>
    chooseWorld([open.map((hostId) => ({ ...world, hostId })), [account], []]);
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "5");
  const before = [next(3, 5), next(3)];
  // The pending choice is 5, not 3, so it is dropped without being kept, and 5 does not win when
  // it opens again.
  keepChoice(3);
  expect([...before, next(3, 5)]).toEqual([5, 3, 3]);
});

test("a choice holds on a server that lists no players, but not for one whom it knows", () => {
  const worlds = [1, 5].map((hostId) => ({ ...world, hostId }));
  DeviceStore.set(HANDLE_SELECT_HOST_KEY, "5");
  // With no accounts the uid is stored as the text "undefined", which matches again on the second
  // call; the account with uid 1 does not match it.
  const next = [[], [], [{ ...account, hostId: 3 }]].map((accounts) => chooseWorld([worlds, accounts, [1]]));
  expect(next).toEqual([5, 5, 3]);
});
