/*
 * Plays the server by calling the market's client handlers, opens the shop and its purchase dialog
 * from their real prefabs, presses buttons, and compares the tips and requests that follow.
 * `begin` supplies fresh lists of both before each test, and the market's static state is cleared
 * because it would outlive a test. The `ver` of a record decides whether goods count as the same:
 * purchases carry it, and questions or dialogs about an older one have to go.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { begin, passTo, START } from "@/activities/testing";
import { engine } from "@/engine/Engine";
import { FastBuyConfig } from "@/equipment/FastBuyConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ShopType, ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { open, pass, press, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { hold } from "@/home/items/testing";
import buyView from "../../../assets/res/prefab/shop/shop_buy_view.prefab";
import shopView from "../../../assets/res/prefab/shop/shop_view.prefab";
import { MarketPto } from "./MarketPto";
import type { Goods } from "./protocol";

const YUANBAO = 101000;
const { SECRET_ID, LEGION_ID } = ShopType;

/**
 * Because `totalAmount` follows `amount`, `goods(10, 0)` has no limit, while `goods(10, 0, 2)` is
 * sold out.
 */
const goods = (price: number, amount: number, totalAmount = amount, percent = 100): Goods => ({
  pid: 7,
  cost: { id: YUANBAO, amount: price },
  reward: { id: 103000, amount: 1 },
  amount,
  totalAmount,
  percent,
  extra: "",
});
const record = (type: ShopType, mps: Goods[] = [], ts = 0, ver = 3) =>
  MarketPto.rpc_client_market_info(type, ver, mps, { k: YUANBAO, v: 0, type: 0, ts });

let tips: string[];
/**
 * A request stands here as its name without `rpc_server_`, then its arguments.
 */
let sent: unknown[][];

beforeEach(async () => {
  ({ tips, sent } = await begin({ "prefab/shop/shop_view": shopView, "prefab/shop/shop_buy_view": buyView }));
  MarketPto.clearMarketInfo();
});

// The middle function runs between the request and its answer.
test.each<[string, () => void, string[]]>([
  ["its own shop's record", () => {}, ["刷新成功"]],
  ["its record, though the shop was left and opened again", () => MarketPto.fetch(SECRET_ID), ["刷新成功"]],
  ["a record after its refusal", () => MarketPto.rpc_client_market_tips(SECRET_ID), ["刷新失败"]],
])("a refresh and %s", (_, between, words) => {
  const counted = vi.fn();
  EventManager.Instance.on(EventConfig.MARKET_REFRESH_MISSION, counted, counted);
  MarketPto.sendRefresh(SECRET_ID);
  between();
  record(SECRET_ID);
  // No refresh waits for this second record, so it may add neither a tip nor an event.
  record(SECRET_ID);
  expect(tips).toEqual(words);
  expect(counted).toHaveBeenCalledTimes(Number(words[0] === "刷新成功"));
});

test("whoever is asked to pay for other goods is asked no more once they have come", async () => {
  const ask = vi.spyOn(SureTipView, "openSureTip").mockReturnValue();
  const market = (ver: number) =>
    MarketPto.rpc_client_market_info(SECRET_ID, ver, [], { k: YUANBAO, v: 100, type: 0, ts: 0 });
  market(3);
  await open(ViewConfig.SHOP);
  press("btnRefresh");
  // Version 3 is the one asked about, so `ask` still returns a question; version 4 brings other
  // goods and it returns undefined.
  const asks = [3, 4].map((ver) => {
    market(ver);
    return ask.mock.lastCall?.[0].renewal?.ask() !== undefined;
  });
  expect(asks).toEqual([true, false]);
});

// By `mostOf`, free goods with 4 left give min(4, 4) = 4; without a limit the amount is 0, and the
// floor of 1 applies.
test.each([
  [4, 4],
  [0, 1],
])("free goods with a limit of %i are taken %i at once, with two taps too", async (limit, count) => {
  // The first goods have a price and are sold out, so the second are the gift.
  record(SECRET_ID, [goods(10, 0, 2), goods(0, limit)]);
  await open(ViewConfig.SHOP);
  press("btnGet");
  press("btnGet");
  expect(sent.slice(1)).toEqual([["market_buy", SECRET_ID, 7, count, 3]]);
});

test.each([
  [80, true],
  [100, false],
])("goods at %i percent carry a tag: %s", async (percent, hasTag) => {
  record(SECRET_ID, [goods(10, 1, 1, percent)]);
  await open(ViewConfig.SHOP);
  const tag = engine.scene.seek("discountLabel")!;
  // `&&` yields false for a hidden tag and the picture's name for a visible one, so one comparison
  // covers both rows.
  expect(tag.activeInHierarchy && tag.getComponent(SpriteExtends)?.src).toBe(hasTag && "txt_shop_08");
});

// At a price of 10, 100 yuanbao would buy 10 but the limit cuts that to 3; 45 buy 4; 0 buy none,
// yet the dialog shows 1 and sends nothing.
test.each([
  [100, 3, "3/3", 3],
  [45, 0, "4/4", 4],
  [0, 3, "1/1", 0],
])("with %i yuanbao and a limit of %i the dialog goes up to %s", async (held, limit, most, bought) => {
  hold(YUANBAO, held);
  await open(ViewConfig.SHOP_BUY, [goods(10, limit), SECRET_ID, 3]);
  for (let i = 0; i < 6; i++) press("btnAdd");
  expect(wordsOf("lblAmount")).toBe(most);
  press("btnSure");
  expect(sent).toEqual(bought ? [["market_buy", SECRET_ID, 7, bought, 3]] : []);
});

test("of goods that others have bought meanwhile the dialog offers no more than are left", async () => {
  hold(YUANBAO, 100);
  await open(ViewConfig.SHOP_BUY, [goods(10, 5), SECRET_ID, 3]);
  for (let i = 0; i < 3; i++) press("btnAdd");
  // The same version with 2 left: the chosen count drops to 2 and the price to 2 × 10.
  record(SECRET_ID, [goods(10, 2)]);
  expect({ amount: wordsOf("lblAmount"), price: wordsOf("lblPrice") }).toEqual({
    amount: "2/2",
    price: "20",
  });
  press("btnSure");
  expect(sent).toEqual([["market_buy", SECRET_ID, 7, 2, 3]]);
});

// The closing needs both the dialog's own shop and a new version; an empty list under version 3 is
// not enough.
test.each([
  ["its shop sells less of the same", SECRET_ID, 3, true],
  ["another shop has other goods", LEGION_ID, 4, true],
  ["its shop has other goods", SECRET_ID, 4, false],
])("while %s the dialog stays or goes", async (_, type, ver, stays) => {
  await open(ViewConfig.SHOP_BUY, [goods(10, 1), SECRET_ID, 3]);
  record(type, [], 0, ver);
  pass(0.5);
  expect(ViewManager.Instance.isOpen(ViewConfig.SHOP_BUY)).toBe(stays);
});

test("when the goods' time has come the screen asks at a pace, and gives up after five times", async () => {
  record(SECRET_ID, [], START + 5);
  await open(ViewConfig.SHOP);
  pass(3);
  passTo(6);
  // Second 6 is just past the end, and one ask has joined the request made on opening. Eleven
  // seconds later four more have gone out, which makes five asks, and the screen still stands
  // until the next is due.
  expect(sent).toHaveLength(2);
  pass(11);
  expect(sent).toHaveLength(6);
  expect(ViewManager.Instance.isOpen(ViewConfig.SHOP)).toBe(true);
  pass(2);
  expect(ViewManager.Instance.isOpen(ViewConfig.SHOP)).toBe(false);
});

// Result 1 is success. A key then replaces the tip with the request that the purchase was for;
// after a failure the key is ignored.
test.each([
  [1, "", ["购买成功"], []],
  [1, FastBuyConfig.TREASURE_RECRUIT_5, [], [["treasure_recruit", 5]]],
  [0, FastBuyConfig.TREASURE_RECRUIT_5, ["购买失败"], []],
])("a quick purchase with the result %i and the key '%s'", (result, key, words, requests) => {
  MarketPto.rpc_client_market_fast_buy(result, key);
  expect({ tips, sent }).toEqual({ tips: words, sent: requests });
});
