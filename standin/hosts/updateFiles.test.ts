/*
 * Runs the update that a native build makes at launch, with a fake shell, a stubbed `fetch` and a
 * fake clock. `launch` prepares the versions, starts `updateFiles` and lets the time pass; its
 * answer, the texts in `shown`, the stored entries and the calls of `reload` then tell what
 * happened. These shared variables are set up anew before each test, and the stored entries are
 * removed after it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { CLIENT_VERSION_KEY } from "@/startup/config/GameConst";
import { runOn } from "@/startup/hosts/current";
import { HotUpdateState } from "@/startup/hosts/NativeShell";
import { SEARCH_PATHS_KEY } from "@/startup/launch/HotUpdate";
import { updateFiles } from "@/startup/launch/updateFiles";
import { FakeShell } from "./FakeShell";

const { UPDATE_FAILED, UPDATE_FINISHED } = HotUpdateState;
const reload = vi.fn();
let shell: FakeShell;
let shown: string[];
let requests: number;

/** Launches a native build with these versions and answers whether the game may start. */
async function launch(
  { stored = "", packaged = "1.0.3", serverType = "ali" },
  answer: () => Promise<Response> = remote({}),
) {
  // Left out when empty, so that the device knows no version at all, as on a first launch.
  if (stored) DeviceStore.set(CLIENT_VERSION_KEY, stored);
  shell.files["app_native_cfg.json"] = JSON.stringify({ serverType, clientVersion: packaged });
  vi.stubGlobal("fetch", () => {
    requests++;
    return answer();
  });
  // Not awaited yet: the waits inside end only when the fake clock moves, which happens below.
  const starts = updateFiles(shell, {
    showStep: () => {},
    showVersion: () => {},
    showStatus: (text) => shown.push(text),
    showFiles: (_, downloaded, total) => shown.push(`${downloaded}/${total}`),
  });
  await vi.advanceTimersByTimeAsync(100_000);
  return starts;
}

/**
 * Makes a new response for each request, since the body of a response can be read only once.
 */
const remote = (config: object) => async () => new Response(JSON.stringify(config));

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, "error").mockReturnValue();
  // `mockReset` forgets the earlier calls and returns the mock itself, so `reload` stays the same
  // function throughout.
  vi.stubGlobal("location", { reload: reload.mockReset() });
  shell = new FakeShell({ "resources/project.manifest": "{}", damaged: "abc" });
  shown = [];
  requests = 0;
  const AppUtils = { getVersionCode: () => "7", getVersionName: () => "2.0" };
  runOn({ navigator: { userAgent: "Android" }, AppUtils, nativeShell: shell });
});

afterEach(() => {
  for (const key of [CLIENT_VERSION_KEY, SEARCH_PATHS_KEY]) DeviceStore.remove(key);
  runOn({});
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// The stored version ends as the higher of the stored and the packaged one: 1.0.5 stays above
// 1.0.3, and 1.0.2 rises to 1.0.3. In the last row even the offered 1.0.9 is not fetched.
test.each([
  ["an older package leaves the version alone", { stored: "1.0.5" }, { gVersion: "1.0.5" }, "1.0.5"],
  ["a newer package raises it", { stored: "1.0.2" }, { gVersion: "1.0.3" }, "1.0.3"],
  [
    "nothing changes under a store's review",
    { serverType: "release" },
    { gVersion: "1.0.9", verifyVersion: "2.0.0" },
    "1.0.3",
  ],
])("starts without an update: %s", async (_, build, config, version) => {
  expect(await launch(build, remote(config))).toBe(true);
  expect(DeviceStore.get(CLIENT_VERSION_KEY)).toBe(version);
  expect(shell.manager).toBeUndefined();
});

test("downloads what is new, also when two rounds fail, and restarts with it", async () => {
  shell.rounds = [UPDATE_FAILED, UPDATE_FAILED, UPDATE_FINISHED];
  // 1.0.10 is newer than 1.0.9 only when the parts are compared as numbers; as text it would come
  // first. The answer is false because the game restarts instead of going on.
  expect(await launch({ stored: "1.0.9" }, remote({ gVersion: "1.0.10" }))).toBe(false);
  expect(shown).toContain("1/2");
  expect(DeviceStore.get(CLIENT_VERSION_KEY)).toBe("1.0.10");
  // The order counts: the downloaded files stand before the packaged ones.
  expect(DeviceStore.get(SEARCH_PATHS_KEY)).toBe('["/data/remote-assets/","packaged/"]');
  expect(reload).toHaveBeenCalledTimes(1);
});

test("stays when three rounds fail", async () => {
  // A fourth round would succeed, so an attempt too many would show as a restart.
  shell.rounds = [UPDATE_FAILED, UPDATE_FAILED, UPDATE_FAILED, UPDATE_FINISHED];
  expect(await launch({}, remote({ gVersion: "1.0.10" }))).toBe(false);
  // One more text follows the failure, hence the second from the end.
  expect(shown.at(-2)).toBe("游戏更新失败：部分文件下载失败，请重启后重试");
  expect(reload).not.toHaveBeenCalled();
});

test("takes no file that is not what the manifest says", async () => {
  // Run only so that the shell gets its manager. The two sums below differ in their last digit
  // alone.
  await launch({}, remote({ gVersion: "1.0.10" }));
  expect(shell.manager?.verify?.("damaged", "900150983cd24fb0d6963f7d28e17f72")).toBe(true);
  expect(shell.manager?.verify?.("damaged", "900150983cd24fb0d6963f7d28e17f73")).toBe(false);
});

test("throws away the files of an older version when a newer application is installed", async () => {
  // The entry only has to exist, so that its removal can be seen.
  DeviceStore.set(SEARCH_PATHS_KEY, "[]");
  expect(await launch({ stored: "1.0.5", packaged: "1.1.0" })).toBe(false);
  expect(shell.removed).toEqual(["/data/remote-assets"]);
  expect(DeviceStore.get(SEARCH_PATHS_KEY)).toBeUndefined();
  expect(reload).toHaveBeenCalledTimes(1);
});

test.each([
  ["超时", () => Promise.reject(new DOMException("", "TimeoutError"))],
  ["失败", async () => new Response("<html>")],
])("gives up after 30 requests for the configuration: %s", async (words, answer) => {
  expect(await launch({}, answer)).toBe(false);
  // The 30 requests must fit into the 100 seconds that `launch` lets pass. A rejected request and
  // a body that is not JSON are both tried again, and differ only in the words shown at the end.
  expect(requests).toBe(30);
  expect(shown).toEqual([`加载配置文件${words}，请检查网络后重试`]);
});
