/*
 * Checks DeviceStore over a map that serves as the browser's storage, and with no storage at all.
 */
import { afterEach, expect, test, vi } from "vitest";
import { DeviceStore } from "./DeviceStore";

afterEach(() => vi.unstubAllGlobals());

test("keeps texts on the device", () => {
  const device = new Map([["old", "1"]]);
  vi.stubGlobal("localStorage", {
    getItem: (key: string) => device.get(key) ?? null,
    setItem: (key: string, text: string) => device.set(key, text),
    removeItem: (key: string) => device.delete(key),
  });
  // An empty text counts as kept, while a missing key gives undefined, not the null of the
  // storage.
  DeviceStore.set("new", "");
  expect([DeviceStore.get("old"), DeviceStore.get("new"), DeviceStore.get("none")]).toEqual([
    "1",
    "",
    undefined,
  ]);
  DeviceStore.remove("old");
  expect([...device]).toEqual([["new", ""]]);
});

test("keeps texts for the run where storage is forbidden", () => {
  // Calls on undefined throw; the store swallows that and answers from its own map.
  vi.stubGlobal("localStorage", undefined);
  DeviceStore.set("tick", "1");
  expect(DeviceStore.get("tick")).toBe("1");
  DeviceStore.remove("tick");
  expect(DeviceStore.get("tick")).toBeUndefined();
});
