/*
 * Plays two members of one legion in two sessions on the same server. Every step builds on the one
 * before: the leader's count goes from 19 to 18 and back to 19 as the other leaves and is accepted
 * again.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let leader: Play;

beforeAll(async () => {
  leader = await Play.start();
});
afterAll(() => leader.end());

test("a member leaves the legion, finds it again and applies; the leader accepts, and both see it", async () => {
  await leader.login("liubei");
  await leader.click("btnLegion");
  await leader.find("lblMembers", "19/22");

  const member = await leader.another();
  await member.login("zhaoyun");
  await member.click("btnLegion");
  await member.click("caption", "列表");
  await member.find("btnCheck");
  const { rect: own } = await member.find("lblName", "zhaoyun");
  const arrows = await member.seeAll("btnCheck");
  // Takes the first arrow whose lower edge lies below the top of the player's own name. With the
  // name at 300, an arrow at 200 of height 40 ends at 240 and is passed over; one at 310 ends at
  // 350 and is taken.
  await member.click(
    "btnCheck",
    "",
    arrows.findIndex(({ rect: [, top, , height] }) => top + height > own[1]),
  );
  await member.click("lblOp", "退出");
  await member.click("btnSure");
  await expect.poll(() => member.views()).toEqual(["MAIN"]);
  await leader.find("lblMembers", "18/22");

  await member.click("btnLegion");
  await member.write("editName", "桃园");
  await member.click("btnSearch");
  await member.find("quaLabel", "1/1");
  await member.click("btnJoin");
  await member.find("lblState", "已申请");

  await leader.click("btnApply");
  await leader.find("lblName", "zhaoyun");
  await leader.click("btnAgree");
  await member.find("lblMembers", "19/22");
  await leader.find("lblMembers", "19/22");
  await expect.poll(() => leader.see("lblName", "zhaoyun")).toBeUndefined();
});
