/*
 * Calls `reloadGame` under a faked platform id and checks that it takes exactly one way out: a
 * reload, or an exit in the WeChat mini game.
 */
import { afterEach, expect, test, vi } from "vitest";
import { PLATFORM_ID, Platform } from "@/startup/config/Platform";
import { reloadGame } from "./reloadGame";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // `Object.assign` writes into the shared `Platform.hosts`, which neither call above undoes.
  delete Platform.hosts.wx;
});

test.each([
  [PLATFORM_ID.ANDROID, "reload"],
  [PLATFORM_ID.HUAWEI_QUICK, "reload"],
  [PLATFORM_ID.DESKTOP_BROSER, "reload"],
  [PLATFORM_ID.WECHAT_MINI_GAME, "exit"],
])("a failed login can begin anew on every host: %s", (id, way) => {
  const done: string[] = [];
  vi.spyOn(Platform, "id", "get").mockReturnValue(id);
  vi.stubGlobal("location", { reload: () => done.push("reload") });
  Object.assign(Platform.hosts, { wx: { exitMiniProgram: () => done.push("exit") } });
  reloadGame();
  expect(done).toEqual([way]);
});
