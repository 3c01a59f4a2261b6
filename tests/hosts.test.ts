import { test } from "vitest";
import { FakeHuawei } from "../standin/hosts/FakeHuawei";
import { FakeWechat } from "../standin/hosts/FakeWechat";
import { Play } from "./setup/play";

// The page gets the source of the fake hosts, since they must be there before it: they import nothing but types.
test.each([
  ["WeChat", "authType=11&channel=wechat_1001", `wx = new (${FakeWechat})()`, []],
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
