import { afterAll, beforeAll, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start("?guide=0");
});
afterAll(() => play.end());

test("a horse is tamed, mounted and fed, goes on patrol and brings feed home", async () => {
  await play.login("rider");
  await play.execute("lag 700");
  await play.click("box_print_item");
  await play.click("btnCatch");
  await play.click("btnTame", "", 1);
  await play.click("lblTips");
  await play.find("tagTamed");
  await play.click("btnClose");

  // The fan's general has no horse yet.
  await play.click("typeImg", "", 3);
  await play.click("btnMount");
  await play.click("lblName", "的卢");
  await play.click("btnSure");
  await play.click("btnStrength");
  await play.find("lblLv", "2级");

  await play.click("btnOnhook");
  await play.click("lblTips", "派出坐骑");
  await play.find("lblSpeed", "200/小时");
  // A little more than two periods: the client may believe that it is a second earlier than the server does.
  await play.execute("horse patrol 2.1");
  await play.find("lblBar", "900/8000");
  await play.click("btnGet");
  await play.find("item_get_view");
  await play.find("lblDesc", "800");
});
