/*
 * Starts the game inside fake WeChat and Huawei hosts and inside a native shell, and checks what a
 * player meets there. Each test hands Play.start a query and a script that defines the host's
 * global object. No session is shared: a test ends its own one in a finally block, so that a
 * failed expectation leaves nothing running.
 */
import { expect, test } from "vitest";
import { ShopType } from "@/foundation/config/ViewConfig";
import { FakeHuawei } from "../standin/hosts/FakeHuawei";
import { FakeWechat } from "../standin/hosts/FakeWechat";
import { Play } from "./setup/play";

const WECHAT = "authType=11&channel=wechat_1001";

// The page gets the source of the fake hosts, since they must be there before it: they import nothing but types.
test.each([
  ["WeChat", WECHAT, `wx = new (${FakeWechat})()`, []],
  ["Huawei", "authType=15&channel=nesk_40001", `hbs = new (${FakeHuawei})()`, ["btnSure"]],
])("a player of the %s host comes home with the host's account", async (_, build, host, touches) => {
  const play = await Play.start(`?internalDebug=false&${build}`, host);
  try {
    for (const button of touches) await play.click(button);
    await play.home();
  } finally {
    await play.end();
  }
});

test("a release of the native application shows nobody its inside", async () => {
  const config = JSON.stringify({ serverType: "release", clientVersion: "1.0.3" });
  // The configuration is quoted a second time here, so that readText answers its text and not an
  // object.
  const shell = `
    Object.defineProperty(navigator, "userAgent", { value: "Android" });
    AppUtils = { getVersionCode: () => "7", getVersionName: () => "2.0" };
    nativeShell = { readText: () => ${JSON.stringify(config)} };`;
  const play = await Play.start("", shell);
  try {
    // The login screen asks for this when all of the launch is over.
    await play.page.waitForFunction(() =>
      performance.getEntriesByType("resource").some(({ name }) => /clientinfo/.test(name)),
    );
    // Before the launch is over this would hold for any build, hence the wait above.
    expect(await play.page.evaluate(() => window.game)).toBeUndefined();
  } finally {
    await play.end();
  }
});

test("who leaves the WeChat host before the server has heard of his payment gets his goods at the next start", async () => {
  // localStorage outlives the reload below; what the fake host keeps in the page's memory does
  // not.
  const storage = `{
    get: (key) => localStorage.getItem(key),
    set: (key, text) => localStorage.setItem(key, text),
    delete: (key) => localStorage.removeItem(key),
  }`;
  const host = `wx = Object.assign(new (${FakeWechat})(), { storage: ${storage} })`;
  const play = await Play.start(`?internalDebug=false&${WECHAT}`, host);
  try {
    await play.home();
    await play.execute("pass over pay_confirm");
    await play.page.evaluate((tab) => window.game!.open("ACTIVITY", tab), ShopType.PAY_VIEW_ID);
    await play.click("btnBuy", "", 0);
    // The reload must not come before the payment has been noted, or there would be nothing to
    // find at the next start.
    await play.page.waitForFunction(() => Object.keys(localStorage).some((key) => key.startsWith("pay_")));
    await play.page.reload();
    await play.home();
    await play.click("lblTips");
    await play.page.waitForFunction(() => !Object.keys(localStorage).some((key) => key.startsWith("pay_")));
  } finally {
    await play.end();
  }
});
