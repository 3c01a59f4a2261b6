/*
 * Checks that kept reports belong to one player on one server, do not expire and survive
 * unreadable storage. Each case starts with one stored report under a known role, server and
 * clock, and reads back through a new `KeptReports`, as a restarted game would.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ServerTime } from "@/foundation/service/ServerTime";
import { KeptReports } from "./KeptReports";
import { LoginHandler } from "./login/LoginHandler";
import { SDK } from "./sdk/SDK";
import type { GameRoleInfo } from "./sdk/SDKConst";

const DAY = 86_400;

/** What the next run of the game finds. */
const next = () => new KeptReports("paid").reports;

let now: number;

beforeEach(() => {
  now = 1_800_000_000;
  vi.spyOn(ServerTime, "now").mockImplementation(() => now);
  LoginHandler.ins.server = "gServerList";
  SDK.role = { serverID: "1", gameRoleId: "7" } as GameRoleInfo;
  new KeptReports("paid").reports = [["first"]];
});

afterEach(() => {
  // An empty list removes the device key. It must go before role and server are reset, because the
  // key depends on them.
  new KeptReports("paid").reports = [];
  SDK.role = undefined;
  LoginHandler.ins.server = "";
  vi.restoreAllMocks();
});

test.each([
  ["player", () => Object.assign(SDK.role!, { gameRoleId: "8" })],
  ["game world", () => Object.assign(SDK.role!, { serverID: "2" })],
  ["server", () => Object.assign(LoginHandler.ins, { server: "ws://test" })],
])("another %s has reports of his own", (_, change) => {
  const { server } = LoginHandler.ins;
  // A copy is needed, as `change` alters the role object in place.
  const role = { ...SDK.role! };
  change();
  expect(next()).toEqual([]);
  SDK.role = role;
  LoginHandler.ins.server = server;
  expect(next()).toEqual([["first"]]);
});

test("each lasts until it is heard, however late its player comes back", () => {
  now += 400 * DAY;
  const kept = new KeptReports("paid");
  // Setting the list again keeps the old date of "first" and gives "second" the present one.
  kept.reports = [...kept.reports, ["second"]];
  expect(next()).toEqual([["first"], ["second"]]);
});

// The first two fail to parse, `null` falls back to an empty object and 7 has no entries. The
// characters of a string and the date "today" are dropped because they are not numbers.
test.each(["", "{", "null", "7", '"first"', '{"first":"today"}'])(
  "a device that holds %s holds none",
  (text) => {
    vi.spyOn(DeviceStore, "get").mockReturnValue(text);
    expect(next()).toEqual([]);
  },
);
