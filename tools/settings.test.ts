/*
 * Tests the two judgements on build settings: `faultsOf` on names and values, `openDoors` on what
 * sets a build apart from one for players. Except for the empty environment, each case starts from
 * `RELEASE` and changes or adds at most one setting, so a message can be traced to that change.
 */
import { expect, test } from "vitest";
import { faultsOf, openDoors } from "./settings";

const RELEASE = {
  VITE_SERVER_TYPE: "release",
  VITE_INTERNAL_DEBUG: "false",
  VITE_DEBUG: "false",
  VITE_AUTH_TYPE: "11",
  VITE_CHANNEL: "wechat_1001",
  VITE_CLIENT_CFG_DOMAIN: "https://config.example/",
  VITE_HUAWEI_APP_ID: "7",
};

test("a build for players has no open door, and one for developers names each", () => {
  expect(faultsOf(RELEASE)).toEqual([]);
  expect(openDoors(RELEASE)).toEqual([]);
  expect(openDoors({ ...RELEASE, VITE_EXPERIENCE: "true" })).toEqual(["any account gets in"]);
  expect(openDoors({ ...RELEASE, VITE_AUTH_TYPE: "0" })).toEqual(["without VITE_AUTH_TYPE nobody gets in"]);
  // Four of the five doors are the most that can be open: the second needs `!isTyped`, so it never
  // stands open with the first.
  expect(openDoors({})).toHaveLength(4);
});

test.each([
  ["VITE_INTERNALDEBUG", "false", "is no setting"],
  ["VITE_PUBLISHER_APPKEY", "secret", "is no setting"],
  ["VITE_SERVER_TYPE", "Release", "is one of dev, test, ali, release"],
  ["VITE_EXPERIENCE", "1", "is one of true, false"],
  ["VITE_AUTH_TYPE", "WX", "is one of 0, 11"],
  ["VITE_API_DOMAIN", "api.example", "begins with https://"],
])("refuses %s=%s", (name, value, reason) => {
  const [fault, ...others] = faultsOf({ ...RELEASE, [name]: value });
  expect(others).toEqual([]);
  expect(fault).toContain(`${name} ${reason}`);
  // Matters for the row whose value is "secret": an unknown name is reported without its value.
  expect(fault).not.toContain("secret");
});
