/*
 * Sends four records through CloudScore on a faked WeChat host and checks which of them are
 * written to the friends' storage.
 */
import { expect, test, vi } from "vitest";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { runOn } from "@/startup/hosts/current";
import { CloudScore } from "./CloudScore";

test("friends on WeChat see the player's level and force as soon as one of them has changed", () => {
  // Without a release build `update` returns before it writes anything.
  vi.spyOn(ClientConfig, "isRelease", "get").mockReturnValue(true);
  const setUserCloudStorage = vi.fn();
  runOn({ wx: { getSystemInfoSync: () => ({ platform: "ios" }), setUserCloudStorage } as never });
  const write = (grade: number, low: number) =>
    CloudScore.update({ name: "刘备", grade, force: [0, low] } as never);
  write(9, 5000);
  // Same level and force as before, so nothing is written; the next call changes only the force,
  // the last only the level.
  write(9, 5000);
  write(9, 5001);
  write(10, 5001);
  const values = setUserCloudStorage.mock.calls.map(([{ KVDataList }]) =>
    KVDataList.map(({ key, value }: { key: string; value: string }) => `${key} ${value}`).join(),
  );
  expect(values).toEqual([
    "name 刘备,grade 9,power 5000",
    "name 刘备,grade 9,power 5001",
    "name 刘备,grade 10,power 5001",
  ]);
});
