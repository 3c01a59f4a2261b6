/*
 * Drives PayPto from the press of a price to the server's answer about a payment, with the clock,
 * the bag and the host's SDK replaced. By default each request is a mock that pushes a word into
 * `seen`; payAtHost restores the senders it needs and reads what really leaves. PayPto keeps its
 * state in statics that outlive a test, and beforeEach clears only what a lost connection clears.
 * Tests that leave a confirmation open therefore end by answering it, or it would leave again in a
 * later test.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { measureWithoutBrowser } from "@/engine/testing";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { openView } from "@/foundation/view/habits";
import { touchDown } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PlayerBag } from "@/foundation/widget/items/PlayerBag";
import { GameConst } from "@/startup/config/GameConst";
import { firstRequests } from "@/startup/requestQueue";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import { SDK } from "@/startup/sdk/SDK";
import { CHANNEL_LIST, PayStatus } from "@/startup/sdk/SDKConst";
import { PayPto } from "./PayPto";
import { Money } from "./payKinds";
import type { Receipt } from "./protocol";

/**
 * Keys of rows in the loaded tables, whose prices and kinds the expectations rely on: PACK costs 6
 * yuan and may be paid either way, VOUCHER_GIFT costs 30 and takes vouchers only, VOUCHER_PACK
 * goes to money whatever is held.
 */
const PACK = "com.vemo.type.6";
const VOUCHER_PACK = "com.vemo.quib.60dq";
const VOUCHER_GIFT = "gift_voucher_1";
const MONTH_CARD = "com.vemo.quib.yueka";

/** What the player has met and the server has heard, in order. */
let seen: string[];
let vouchers: number;
/**
 * Seconds, never reset between tests: PayPto remembers the time of its last order, so a restarted
 * clock could fall into that order's pause.
 */
let now = 1000;

beforeAll(async () => {
  measureWithoutBrowser();
  // Without the tables productOf finds no row, and createOrder would silently do nothing.
  await TableManager.Instance.init();
});

beforeEach(() => {
  vi.restoreAllMocks();
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  // PayPto hears this and forgets the confirmations sent, the answers counted and the first
  // purchases. Unsettled confirmations and paid products stay.
  EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
  seen = [];
  vouchers = 0;
  // More than the 5 seconds in which a second order is dropped, so no test is muted by the order
  // of the one before.
  now += 100;
  ServerTime.now = () => now;
  PlayerBag.count = (id) => (id === Money.VOUCHER ? vouchers : 0);
  GameConst.setUpAppConfig({ channel: "wechat_1001" });
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void seen.push(text));
  vi.spyOn(JumpViewUtils, "gotoVoucher").mockImplementation(() => {
    seen.push("voucher page");
    return true;
  });
  // Each mock returns true, because push gives the new length, which is at least 1. Callers take
  // that for a request that has left: the voucher dialog closes on it, and a confirmation is noted
  // as sent.
  const requests = {
    rpc_server_pay_create_order: "order",
    rpc_server_pay_by_voucher: "vouchers",
    rpc_server_pay_internal_buy: "internal",
    rpc_server_pay_confirm: "confirm",
    rpc_server_pay_first_donate: "first purchases?",
  } as const;
  for (const [name, word] of Object.entries(requests))
    vi.spyOn(PayPto, name as keyof typeof requests).mockImplementation(() => seen.push(word) > 0);
  return () => GameConst.setUpAppConfig({});
});

// Both sides of the price: 6 yuan × 100 makes 600, so 600 vouchers open the dialog and 599 lead to
// an order with money. The gift at 3000 has no way with money, so 2999 lead to the voucher page.
test.each([
  [PACK, 600, "dialog"],
  [PACK, 599, "order"],
  [VOUCHER_PACK, 60_000, "order"],
  [VOUCHER_GIFT, 3000, "dialog"],
  [VOUCHER_GIFT, 2999, "voucher page"],
])("buys %s with %i vouchers: %s", (product, held, way) => {
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async () => {
    seen.push("dialog");
    return new Node();
  });
  vouchers = held;
  PayPto.createOrder(product);
  expect(seen).toEqual([way]);
});

test("a server whose clock goes back sells on", () => {
  PayPto.callCreateOrder(PACK);
  // The time since the last order is now -3600. Were it only compared with the pause, every order
  // would be dropped until the clock had caught up.
  now -= 3600;
  PayPto.callCreateOrder(PACK);
  expect(seen).toEqual(["order", "order"]);
});

test("takes two orders within five seconds for one, but for internal builds", () => {
  PayPto.callCreateOrder(PACK);
  // After 4 seconds the order is dropped, and the remembered time stays that of the first one.
  now += 4;
  PayPto.callCreateOrder(PACK);
  expect(seen).toEqual(["order"]);
  // Exactly 5 seconds after the first order the pause is over. Had the dropped press restarted it,
  // only 1 second would have passed.
  now += 1;
  PayPto.callCreateOrder(PACK);
  // With an empty configuration the pack counts as internal, which buys at once and skips the
  // pause: two presses, two purchases.
  GameConst.setUpAppConfig({});
  PayPto.callCreateOrder(PACK);
  PayPto.callCreateOrder(PACK);
  expect(seen).toEqual(["order", "order", "internal", "internal"]);
});

test.each([
  ["btnSure", PACK, ["vouchers"]],
  ["btnClose", PACK, ["order"]],
  ["btnClose", VOUCHER_GIFT, []],
  ["beside", PACK, []],
])("the voucher dialog: %s for %s", async (place, product, requests) => {
  engine.run(new Node("scene"));
  ViewManager.Instance.init();
  const dialog = await openView(ViewConfig.VOUCHER_TIP, product);
  engine.step(1);
  // No node is called "beside", so seek finds nothing and the touch falls on a fixed point outside
  // the dialog.
  const touch = dialog.seek(place)?.toWorld() ?? { x: 0, y: 600 };
  touchDown(touch);
  engine.touches.end(1, touch);
  engine.step(1);
  expect(seen).toEqual(requests);
  expect(ViewManager.Instance.isOpen(ViewConfig.VOUCHER_TIP)).toBe(false);
  engine.scene.destroy();
});

// Only a yuanbao product makes PayPto ask for the first purchases anew, and it does so before the
// tip is shown.
test.each([
  [PACK, ["first purchases?", "充值成功"]],
  [MONTH_CARD, ["充值成功"]],
])("announces the purchase of %s", (product, words) => {
  PayPto.rpc_client_pay_sent(product);
  expect(seen).toEqual(words);
});

/** The player asks for a product, and the server makes this order of it. */
function order(text: string, key = PACK) {
  // The request has to come first: an order that answers no waiting request is ignored and never
  // reaches the SDK.
  PayPto.rpc_server_pay_create_order(key, text);
  PayPto.rpc_client_pay_create_order(text, key);
}

/** The host says of these orders that they are paid, and what the server hears of it is seen. */
function payAtHost(...orders: string[]) {
  const { rpc_server_pay_create_order, rpc_server_pay_confirm, rpc_server_pay_first_donate } = PayPto;
  // The true senders are needed here, since PendingCall has to know which requests wait for an
  // answer. Voucher and internal purchases stay mocked.
  for (const request of [rpc_server_pay_create_order, rpc_server_pay_confirm, rpc_server_pay_first_donate])
    vi.mocked(request).mockRestore();
  const sent = hearRequests();
  // The host reports success within the call itself and hands the order's text back as the
  // confirmation, so the texts can be recognised in what is sent.
  vi.spyOn(SDK, "pay").mockImplementation((order, _id, _name, _yuanbao, callback) =>
    callback(PayStatus.PAID, "1", order),
  );
  for (const text of orders) order(text);
  return {
    // Loses the connection, starts the first requests of a new one and lets one second pass in ten
    // steps, which is shorter than the first pause before a repetition.
    enter() {
      EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
      firstRequests.start();
      for (let i = 0; i < 10; i++) GlobalSchedule.Instance.update(0.1);
    },
    // Empties the list while reading it, so each call returns only the confirmations that have
    // left since the call before.
    confirmed: () =>
      sent.splice(0).flatMap(([name, confirmation]) => (name === "pay_confirm" ? [confirmation] : [])),
  };
}

test("a confirmation is heard, though the server answers later requests before it", () => {
  const { enter, confirmed } = payAtHost("slow");
  PayPto.rpc_server_pay_first_donate();
  passOverRequests();
  PayPto.rpc_client_pay_confirm(1);
  expect(confirmed()).toEqual(["slow"]);
  enter();
  expect(confirmed()).toEqual([]);
});

test.each([
  ["the connection is lost", () => PendingCall.forgetAll()],
  ["the other one is passed over", passOverRequests],
])("when one of two confirmations is answered and %s, both leave again", (_, happen) => {
  const { enter, confirmed } = payAtHost("first", "second");
  expect(confirmed()).toEqual(["first", "second"]);
  // One answer for two sent confirmations settles neither, as it does not say which one it means.
  PayPto.rpc_client_pay_confirm(1);
  happen();
  enter();
  expect(confirmed()).toEqual(["first", "second"]);
  for (let i = 0; i < 2; i++) PayPto.rpc_client_pay_confirm(1);
  enter();
  expect(confirmed()).toEqual([]);
  // Whoever reads "please try again" might pay once more.
  expect(seen).not.toContain("服务器没有回应，请重试");
});

test("the server may answer what it has passed over: that does not pass for the answer to the next payment", () => {
  const { enter, confirmed } = payAtHost("slow");
  passOverRequests();
  // Two seconds are the first pause, so "slow" leaves a second time and two answers may now be
  // owed for it.
  GlobalSchedule.Instance.update(2);
  PayPto.rpc_client_pay_confirm(1);
  order("next");
  PayPto.rpc_client_pay_confirm(1);
  // Three have been sent and two answers have come. Both may belong to "slow", so "next" must not
  // be settled yet and leaves again on entry.
  expect(confirmed()).toEqual(["slow", "slow", "next"]);
  enter();
  expect(confirmed()).toEqual(["slow", "next"]);
  for (let i = 0; i < 2; i++) PayPto.rpc_client_pay_confirm(1);
});

test("an answer that was owed to the connection before does not pass for that to a later payment", () => {
  const { enter, confirmed } = payAtHost("first");
  // The second answer is surplus. The count is capped at the one confirmation sent; uncapped it
  // would stand at 2, and the single answer below would make 3 of 3 and settle "unheard" and
  // "next".
  for (let i = 0; i < 2; i++) PayPto.rpc_client_pay_confirm(1);
  for (const text of ["unheard", "next"]) order(text);
  PayPto.rpc_client_pay_confirm(1);
  expect(confirmed()).toEqual(["first", "unheard", "next"]);
  enter();
  expect(confirmed()).toEqual(["unheard", "next"]);
  for (let i = 0; i < 2; i++) PayPto.rpc_client_pay_confirm(1);
});

test("a confirmation that the server passes over each time leaves again and again, but ever more seldom", () => {
  const { confirmed, enter } = payAtHost("unheard");
  // Returns how many one-second steps go by until the confirmation is waiting for an answer again.
  const passOver = () => {
    passOverRequests();
    let seconds = 0;
    for (; !PendingCall.awaits(PayPto.rpc_server_pay_confirm); seconds++) GlobalSchedule.Instance.update(1);
    return seconds;
  };
  const pauses = Array.from({ length: 10 }, () => {
    expect(confirmed()).toEqual(["unheard"]);
    return passOver();
  });
  // The pause doubles from 2 seconds and is held at 300, where the next doubling would give 512.
  expect(pauses).toEqual([2, 4, 8, 16, 32, 64, 128, 256, 300, 300]);
  // The next payment does not wait for minutes.
  order("next");
  expect(passOver()).toBe(2);
  enter();
  for (let i = 0; i < 2; i++) PayPto.rpc_client_pay_confirm(1);
});

test.each([
  ["it has come", () => PayPto.rpc_client_pay_sent(PACK)],
  ["the server knows of it", () => PayPto.rpc_client_pay_confirm(1)],
])("whoever has paid is asked before he pays for the same again, until %s", (_, happen) => {
  const { enter } = payAtHost("slow");
  const question = vi.spyOn(SureTipView, "openSureTip").mockReturnValue();
  const press = () => {
    // Well past the 5-second pause, so a missing order can only come from the question.
    now += 60;
    PayPto.createOrder(PACK);
    // The count of questions is cumulative: staying at 2 after the goods or the answer have come
    // means that no third one was asked.
    return {
      asked: question.mock.calls.length,
      sold: PendingCall.awaits(PayPto.rpc_server_pay_create_order),
    };
  };
  passOverRequests();
  expect(press()).toEqual({ asked: 1, sold: false });
  enter();
  expect(press()).toEqual({ asked: 2, sold: false });
  happen();
  expect(press()).toEqual({ asked: 2, sold: true });
  // When only the goods have come, the confirmation is still open and has to be settled here.
  PayPto.rpc_client_pay_confirm(1);
});

test("nobody reads for ever that his goods are on their way, when they came unseen or before the host told of it", () => {
  const question = vi.spyOn(SureTipView, "openSureTip").mockReturnValue();
  payAtHost("unseen");
  // A little over an hour after the payment, the product no longer raises the question although
  // nothing has told of its arrival.
  now += 3601;
  PayPto.createOrder(PACK);
  PayPto.rpc_client_pay_sent(PACK);
  // The goods arrive inside the host's call, before it reports the payment. The late report must
  // not mark them as still to come.
  vi.mocked(SDK.pay).mockImplementation((order, _id, _name, _yuanbao, callback) => {
    PayPto.rpc_client_pay_sent(PACK);
    callback(PayStatus.PAID, "1", order);
  });
  order("quick");
  PayPto.createOrder(PACK);
  expect(question).not.toHaveBeenCalled();
  for (let i = 0; i < 2; i++) PayPto.rpc_client_pay_confirm(1);
});

test("of two orders for one wish, as the first came too late, the player is asked to pay one", () => {
  payAtHost();
  PayPto.rpc_server_pay_create_order(PACK, "");
  passOverRequests();
  PayPto.rpc_server_pay_create_order(PACK, "");
  for (const late of ["first", "second"]) PayPto.rpc_client_pay_create_order(late, PACK);
  expect(SDK.pay).toHaveBeenCalledOnce();
  PayPto.rpc_client_pay_confirm(1);
});

test("a voucher pack promises the bonus of a first purchase no longer than until it is bought", () => {
  // PayPto adds a bought key only to a list it already has; without this answer firstRecharge
  // would stay undefined.
  PayPto.rpc_client_voucher_market_buy_info({ productIds: [] });
  PayPto.rpc_client_pay_sent(VOUCHER_PACK);
  expect(PayPto.firstRecharge).toEqual({ productIds: [VOUCHER_PACK] });
});

test("where receipts count, pressing the price of one that was never credited has it credited, or says why not", () => {
  vi.mocked(PayPto.rpc_server_pay_create_order).mockRestore();
  GameConst.setUpAppConfig({ channel: CHANNEL_LIST.NESK_HUAWEI });
  const sent = hearRequests();
  const owned = { productId: "com.vemo.type.6" } as Receipt;
  vi.spyOn(SDK, "consumePay").mockImplementation((_order, _id, _name, _yuanbao, callback) =>
    callback(PayStatus.FAILED, [], new Error("owned")),
  );
  vi.spyOn(SDK, "checkPurchasesStatus").mockImplementation((callback) => callback(PayStatus.PAID, [owned]));
  // The refusal makes PayPto remember the product and look for owned purchases, whose receipt then
  // goes to the server.
  order("order");
  expect(sent.at(-1)).toEqual(["pay_update_consume_receipt", [owned]]);
  const told = vi.spyOn(ShowQueue, "show").mockReturnValue();
  // Status 1 means credited and says nothing. The first 0 explains the refusal and forgets it, so
  // the second 0 stays silent.
  const words = [1, 0, 0].map((status) => {
    PayPto.rpc_client_pay_update_consume_receipt([{ ...owned, status }]);
    return told.mock.calls.length;
  });
  expect(words).toEqual([0, 1, 1]);
  // Whoever has just paid is not told that he cannot.
  vi.mocked(SDK.consumePay).mockImplementation((_order, _id, _name, _yuanbao, callback) =>
    callback(PayStatus.PAID, [owned]),
  );
  order("another");
  PayPto.rpc_client_pay_update_consume_receipt([{ ...owned, status: 0 }]);
  expect(told).toHaveBeenCalledOnce();
});

test("a product that is on its way is asked about no more, and neither is one that has come", async () => {
  vi.mocked(PayPto.rpc_server_pay_by_voucher).mockRestore();
  hearRequests();
  vouchers = 60_000;
  engine.run(new Node("scene"));
  ViewManager.Instance.init();
  const isAsked = () => ViewManager.Instance.isOpen(ViewConfig.VOUCHER_TIP);
  const press = async (product: string) => {
    PayPto.createOrder(product);
    // createOrder does not wait for the dialog, which may still be loading its code.
    await vi.dynamicImportSettled();
    engine.step(1);
  };
  PayPto.useVoucher(MONTH_CARD);
  await press(MONTH_CARD);
  expect(isAsked()).toBe(false);
  await press(PACK);
  // The dialog asks about PACK, so the arrival of another product leaves it open.
  PayPto.rpc_client_pay_sent(MONTH_CARD);
  expect(isAsked()).toBe(true);
  PayPto.rpc_client_pay_sent(PACK);
  engine.step(1);
  expect(isAsked()).toBe(false);
  engine.scene.destroy();
});
