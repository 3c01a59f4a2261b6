/*
 * Runs configure against a stubbed fetch and checks what it answers and which address it leaves in
 * ClientConfig. ClientConfig is shared, so configuration and IP are put back after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { configure } from "./configure";

const config = "/configs/internal/config.json";
const answers = (pages: Record<string, string | Error>) => {
  vi.stubGlobal("fetch", async (url: string) => {
    // The query is cut off, so pages are keyed by path alone; a path without a page gives an empty
    // 404.
    const page = pages[url.split("?")[0]] ?? "";
    if (page instanceof Error) throw page;
    return new Response(page, { status: page ? 200 : 404 });
  });
};

beforeEach(() => {
  for (const kind of ["log", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
});
afterEach(() => {
  ClientConfig.initWithRemote("{}");
  ClientConfig.IP = "127.0.0.1";
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// The HTML page comes with status 200 but is no configuration, so it reads like a failed status.
// In the last case verifyVersion equals the client's version, which lifts the maintenance.
test.each([
  ["加载配置文件失败，请稍后重试", ""],
  ["加载配置文件失败，请稍后重试", "<html>a hotel's login page"],
  ["加载配置文件超时，请检查网络后重试", new DOMException("", "TimeoutError")],
  ["加载配置文件失败，请检查网络后重试", new TypeError("offline")],
  ["游戏正在维护中...", '{"isMaintenance":true}'],
  [undefined, `{"isMaintenance":true,"verifyVersion":"${GameConst.CLIENT_VERSION}"}`],
])("the way to the login: %s", async (fault, page) => {
  answers({ [config]: page });
  expect(await configure(() => {})).toBe(fault);
});

test("tells the server the client's address only when it is known", async () => {
  // The HTML makes JSON.parse throw inside loadAddress, which catches it and leaves the IP as it
  // was.
  answers({ [config]: "{}", "/clientinfo": "<html>" });
  await configure(() => {});
  expect(ClientConfig.IP).toBe("127.0.0.1");
  answers({ [config]: "{}", "/clientinfo": '{"IP":"10.0.0.7"}' });
  await configure(() => {});
  expect(ClientConfig.IP).toBe("10.0.0.7");
});
