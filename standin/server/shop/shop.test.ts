/*
 * Tests the shop features from outside, by sending requests as a client would and reading the
 * messages that come back. The features are imported for their side effects alone: without these
 * imports their requests and products would not be registered. Each test enters a player of its
 * own and mostly looks at the latest message of a kind.
 */
import { expect, test } from "vitest";
import type { MboxGradeInfo } from "@/forge/protocol";
import type { Goods } from "@/shop/market/protocol";
import { timesDone } from "../../deeds";
import { enter } from "../../testing";
import "../startup/ads";
import "../forge/level";
import "./cards";
import "./charge";
import "./fund";
import "./newbieGifts";
import "./valueGifts";
import "./growth";
import "./market";
import "./pushed";
import "./targets";
import { give } from "../home/items";

test("hands over what is bought besides items", () => {
  const { told, ask } = enter();
  // Each product belongs to a different feature, so this covers three ways of handing over. After
  // the first newbie gift, for example, the list begins with 2.
  for (const product of ["com.vemo.quib.yueka", "gift_newbie_01", "gift_chaozhi_daily_1"])
    ask("rpc_server_pay_internal_buy", product);
  expect(told.get("rpc_client_yueka_info")).toMatchObject([[{ expireDay: 30 }, { expireDay: 0 }]]);
  expect(told.get("rpc_client_gift_newbie_info")).toEqual([[2, 3, 4, 5, 6]]);
  expect(told.get("rpc_client_gift_chaozhi_info")?.[0]).toMatchObject([
    { gifts: expect.arrayContaining([{ giftId: 102, bought: 1 }]) },
    {},
  ]);
});

test("brings the forge's next level nearer for a watched advertisement, once a credential", () => {
  const { told, ask } = enter();
  const endTime = () => {
    ask("rpc_server_mbox_grade");
    const [{ endTime }] = told.get("rpc_client_mbox_grade") as MboxGradeInfo[];
    return endTime;
  };
  const before = endTime();
  ask("rpc_server_ads_request", 1);
  const credential = told.get("rpc_client_ads_request")?.[0];
  // The same credential is used twice, but the time falls by 1800 seconds and not by 3600.
  for (let i = 0; i < 2; i++) ask("rpc_server_ads_finish", 1, credential);
  expect(endTime()).toBe(before - 1800);
});

test("a shop takes the price, and refuses a stale offer, too many, and goods that the score has not opened", () => {
  const { player, told, ask } = enter();
  const stall = (type: number) => {
    ask("rpc_server_market_info", type);
    return told.get("rpc_client_market_info") as [number, number, Goods[]];
  };
  give(player, 101000, 100_000);
  // The second ware is taken because the first one in this shop is free, and a free one could not
  // show that a price is paid.
  const [, ver, [, { pid, cost, amount }]] = stall(1);
  const held = player.items.get(cost.id)!;
  // A wrong version, one too many and a negative count are refused, then the whole stock is
  // bought, and the last request finds it sold out. Only the fourth costs anything, hence the
  // price times amount below.
  for (const [count, version] of [
    [1, ver + 1],
    [amount + 1, ver],
    [-1, ver],
    [amount, ver],
    [1, ver],
  ])
    ask("rpc_server_market_buy", 1, pid, count, version);
  expect(player.items.get(cost.id)).toBe(held - cost.amount * amount);
  // Subtracting another new player's count cancels the deeds that a player may start with, leaving
  // the single purchase that went through.
  expect(timesDone(player, "ShopBuyTemplate") - timesDone(enter("other", 2).player, "ShopBuyTemplate")).toBe(
    1,
  );

  const [, brawlVer] = stall(7);
  // The first ware is free and has a limit of 1, so it ends at 0. The second stays at 1 for want
  // of a score and not of money: it costs 9,800, and the purchase above takes at most 6,000 of the
  // 100,000 given.
  for (const pid of [50001, 50002]) ask("rpc_server_market_buy", 7, pid, 1, brawlVer);
  expect(
    stall(7)[2]
      .slice(0, 2)
      .map(({ amount }) => amount),
  ).toEqual([0, 1]);
});

test.each([
  ["rpc_server_yueka_draw_reward", [1], "com.vemo.quib.yueka"],
  ["rpc_server_gift_grow_draw", [1, 1], "grow_product_id_type_1"],
  ["rpc_server_gift_feedback_draw", [1], "gift_feedback"],
  ["rpc_server_accumulated_charge_amount_pick_reward", [4], "com.vemo.type.98"],
])("%s pays only after the purchase, and once", (request, args, product) => {
  const { told, ask } = enter();
  // A reward shows itself by the item message. Earlier messages are cleared first, or one from the
  // purchase would be mistaken for it.
  const isPaid = () => {
    told.clear();
    ask(request, ...args);
    return told.has("rpc_client_item_tips");
  };
  expect(isPaid()).toBe(false);
  ask("rpc_server_pay_internal_buy", product);
  expect([isPaid(), isPaid()]).toEqual([true, false]);
});

test.each([
  "com.vemo.quib.zhongshenka",
  "gift_newbie_01",
  "gift_chaozhi_weekly_1",
  "gift_rcmd_11",
  "startup_1",
])("%s is sold once", (product) => {
  const { told, ask } = enter();
  // The messages are not cleared between the two attempts. That does no harm, as the first must
  // leave no refusal behind.
  const refusals = [0, 1].map(() => {
    ask("rpc_server_pay_internal_buy", product);
    return told.has("rpc_client_pay_clear");
  });
  expect(refusals).toEqual([false, true]);
});

// The click names one key, while the answer carries another with the value 0.
test("the month card's page stays seen, although its mark has another key", () => {
  const { told, ask } = enter();
  ask("rpc_server_common_tips_click", "yuekaRead");
  expect(told.get("rpc_client_common_tips")).toEqual(["yuekaExpire", 0]);
});
