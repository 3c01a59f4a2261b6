/*
 * Runs the item dialogs from their real prefabs in an empty scene, pressing buttons by name and
 * moving time on with `pass`. Server messages are played by calling the `rpc_client_` methods of
 * `ItemPto`. Requests are either replaced by spies, to look at what would be sent, or caught by
 * `hearRequests`, where the wait for an answer matters. Each test starts from the same holdings,
 * which the numbers in the tests rest on.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { openView } from "@/foundation/view/habits";
import { open, openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { List } from "@/foundation/widget/list/List";
import { MarketPto } from "@/shop/market/MarketPto";
import { hearRequests } from "@/startup/rpc/testing";
import fastBuy from "../../../../assets/common/prefab/item_fast_buy_view.prefab";
import bag from "../../../../assets/res/prefab/bag/bag_view.prefab";
import compose from "../../../../assets/res/prefab/bag/item_compose_view.prefab";
import reward from "../../../../assets/res/prefab/bag/item_get_view.prefab";
import choose from "../../../../assets/res/prefab/bag/item_select_use_view.prefab";
import use from "../../../../assets/res/prefab/bag/item_use_view.prefab";
import mail from "../../../../assets/res/prefab/mail/mail_view.prefab";
import { ItemPto } from "../ItemPto";

const PILLS = 103017;
const CHOICE_BOX = 200201;

let view: Node;
let tips: string[];

// A new scene for each test, with the prefabs under the paths by which the views load them; `tips`
// collects the texts that float by.
beforeEach(async () => {
  tips = await openEmptyScene({
    "common/prefab/item_fast_buy_view": fastBuy,
    "prefab/bag/bag_view": bag,
    "prefab/bag/item_compose_view": compose,
    "prefab/bag/item_get_view": reward,
    "prefab/bag/item_select_use_view": choose,
    "prefab/bag/item_use_view": use,
    "prefab/mail/mail_view": mail,
  });
  // Replaces the holdings: 12 pills, 2 choice boxes and 100 of the item that pays for quick
  // purchases.
  ItemPto.rpc_client_item_list([
    { id: PILLS, amount: 12 },
    { id: CHOICE_BOX, amount: 2 },
    { id: 101000, amount: 100 },
  ]);
});

// Seven presses from 1 would make 8, and 12 are held, so the 5 that is sent comes from the item's
// own limit.
test("of an item no more is used at once than it allows", async () => {
  const send = vi.spyOn(ItemPto, "rpc_server_item_use").mockReturnValue(true);
  view = await open(ViewConfig.ITEM_USE_VIEW, PILLS);
  for (let i = 0; i < 7; i++) press("btnAdd");
  press("btnUse");
  expect(send).toHaveBeenCalledWith(PILLS, 5, "");
});

test("an open dialog follows what the player holds, and keeps the amount that was chosen while it is to be had", async () => {
  view = await open(ViewConfig.ITEM_USE_VIEW, PILLS);
  press("btnAdd");
  press("btnAdd");
  // Plays a change of the holdings and gives the dialog a moment to follow; returns the count in
  // the head and the amount picked.
  const afterwards = (amount: number) => {
    ItemPto.rpc_client_item_update([{ id: PILLS, amount }]);
    pass(0.1);
    const head = view.seek("head")!.getComponentInChildren(ItemBase)!;
    return [head.counts, view.seek("picker")!.getComponent(AmountPicker)!.amount];
  };
  // The calls build on each other. The amount is 3 after two presses; 4 held leave it alone, 2
  // held cut it to 2, and 9 held do not bring the 3 back.
  expect([afterwards(4), afterwards(2), afterwards(9)]).toEqual([
    [4, 3],
    [2, 2],
    [9, 2],
  ]);
});

// An answer must reach the dialog that sent the request, though the same view may have been closed
// and opened again in between.
test("only a yes closes the dialog that has asked, and not one that was opened anew meanwhile", async () => {
  hearRequests();
  const { ITEM_USE_VIEW } = ViewConfig;
  const isOpenAfter = (result: number) => {
    ItemPto.rpc_client_item_use(result);
    pass(0.5);
    return ViewManager.Instance.isOpen(ITEM_USE_VIEW);
  };
  view = await open(ITEM_USE_VIEW, PILLS);
  press("btnUse");
  ViewManager.Instance.closeView(ITEM_USE_VIEW);
  view = await open(ITEM_USE_VIEW, PILLS);
  // This yes belongs to the dialog closed above, so the new one stays.
  expect(isOpenAfter(1)).toBe(true);
  press("btnUse");
  // With 2 the server refuses; the dialog stays, and the player can press again.
  expect(isOpenAfter(2)).toBe(true);
  press("btnUse");
  expect(isOpenAfter(1)).toBe(false);
  // Three answers but two tips: the yes for the closed dialog says nothing.
  expect(tips).toEqual(["使用失败", "使用成功"]);
});

test("rewards that come while a full screen is on its way are shown over it", async () => {
  const { ITEM_GET_VIEW, MAIL } = ViewConfig;
  // Not awaited yet, so that the rewards arrive while the screen is still loading.
  const screen = open(MAIL);
  ItemPto.rpc_client_item_tips("checkin.day", [{ id: PILLS, amount: 3 }], []);
  pass(0.1);
  await screen;
  // Their own layout comes after that.
  await new Promise((done) => setTimeout(done));
  expect([MAIL, ITEM_GET_VIEW].map((entry) => ViewManager.Instance.isOpen(entry))).toEqual([true, true]);
});

// The countdown stands at 3 right after opening, and rewards replaced at that value count as
// unread.
test("rewards that others replace before anybody can have read them float by once those have been seen", async () => {
  const { ITEM_GET_VIEW } = ViewConfig;
  const first = [{ id: PILLS, amount: 3 }];
  const second = [{ id: 101000, amount: 50 }];
  const later = vi.spyOn(TipsManager.Instance, "showItemTips");
  view = await open(ITEM_GET_VIEW, first);
  view = await open(ITEM_GET_VIEW, second);
  // One second brings the countdown to 2, so the second rewards count as seen when the third
  // opening replaces them.
  pass(1);
  view = await open(ITEM_GET_VIEW, first);
  // A single call, with the first rewards: neither the opening of the empty popup nor the
  // replacing of seen rewards adds one.
  expect(later.mock.calls).toEqual([[first]]);
});

// Walks through one dialog: nothing chosen sends nothing, a third press finds no third box, and a
// box lost meanwhile lowers the choice from 2 to 1.
test("the player chooses for each box once", async () => {
  const send = vi.spyOn(ItemPto, "rpc_server_item_choose").mockReturnValue(true);
  view = await open(ViewConfig.ITEM_SELECT_USE_VIEW, CHOICE_BOX);
  press("btnUse");
  expect(send).not.toHaveBeenCalled();
  for (let i = 0; i < 3; i++) press("btnAdd");
  press("btnUse");
  expect(send).toHaveBeenLastCalledWith(CHOICE_BOX, [{ idx: 1, num: 2 }], "");
  // Stands for boxes used up elsewhere; the dialog has to trim its choices without a further
  // press.
  ItemPto.rpc_client_item_update([{ id: CHOICE_BOX, amount: 1 }]);
  pass(0.1);
  press("btnUse");
  expect(send).toHaveBeenLastCalledWith(CHOICE_BOX, [{ idx: 1, num: 1 }], "");
  ViewManager.Instance.closeView(ViewConfig.ITEM_SELECT_USE_VIEW);
  // Gives the closed view time to be destroyed, which is when the map goes.
  pass(0.5);
  expect(ItemPto.selectMap).toBeUndefined();
});

// Nothing missing still begins with 1, and 150 goes beyond the usual top of 100.
test.each([
  [0, 1],
  [3, 3],
  [150, 150],
])("a quick purchase of %i begins with %i", async (counts, amount) => {
  const buy = vi.spyOn(MarketPto, "rpc_server_market_fast_buy").mockReturnValue(true);
  view = await open(ViewConfig.ITEM_FAST_BUY, { itemId: 106000, fastBuyKey: "key", counts });
  expect(view.seek("picker")!.getComponent(AmountPicker)!.amount).toBe(amount);
  // 150 would cost 300, so the price check holds the request back and the list of calls stays
  // empty.
  press("btnSure");
  // One costs 2 yuanbao, and the player holds 100.
  expect(buy.mock.calls).toEqual(amount <= 50 ? [[106000, amount, "key"]] : []);
});

// The second order asks for another amount than the first and is refused all the same: what counts
// is that the first has no answer yet.
test.each<[string, order: (amount: number) => boolean]>([
  ["bought", (amount) => MarketPto.rpc_server_market_fast_buy(106000, amount, "")],
  ["used", (amount) => ItemPto.rpc_server_item_use(103017, amount, "")],
  ["chosen", (amount) => ItemPto.rpc_server_item_choose(200201, [{ idx: 1, num: amount }], "")],
  ["composed", (amount) => ItemPto.rpc_server_item_compose(1, amount)],
])("while one is being %s, two are not as well", (_, order) => {
  hearRequests();
  expect([1, 2].map(order)).toEqual([true, false]);
});

// One press on the minus button takes 3 down to 2, unless a key makes the number missing the least
// that can be bought.
test.each([
  ["", 2],
  ["a draw", 3],
])("of three that are missing for '%s' at least %i are bought", async (fastBuyKey, amount) => {
  view = await open(ViewConfig.ITEM_FAST_BUY, { itemId: 106000, fastBuyKey, counts: 3 });
  press("btnReduce");
  expect(view.seek("picker")!.getComponent(AmountPicker)!.amount).toBe(amount);
});

// Four would be picked after three presses, but 7 held at 3 each pay for 2.
test("no more is composed than the player can pay for", async () => {
  const send = vi.spyOn(ItemPto, "rpc_server_item_compose").mockReturnValue(true);
  const [bronze, silver] = [103004, 103013];
  ItemPto.rpc_client_item_update([{ id: bronze, amount: 7 }]);
  view = await open(ViewConfig.ITEM_COMPOSE_VIEW, silver);
  for (let i = 0; i < 3; i++) press("btnAdd");
  press("btnSure");
  // One takes three of the lesser kind.
  expect(send).toHaveBeenCalledWith(ItemPto.getComposeFragmentId(silver), 2);
});

// Four rewards fit one line and the low window; a fifth needs a second line and the high one.
test("rewards stay for three seconds, counted anew when more come", async () => {
  const rewards = (count: number) => Array(count).fill({ id: 101000, amount: 1 });
  view = await open(ViewConfig.ITEM_GET_VIEW, rewards(4));
  expect(view.height).toBe(380);
  pass(2);
  view = await open(ViewConfig.ITEM_GET_VIEW, rewards(5));
  // The width stays at four columns for five rewards: four cells of 140, three gaps of 20, and one
  // unit to spare, 621 in all.
  expect({ height: view.height, width: view.seek("list")!.width }).toEqual({
    height: 560,
    width: 4 * 140 + 3 * 20 + 1,
  });
  // Four seconds after the first opening but two after the second, so the popup must still be
  // there; one more second ends it.
  pass(2);
  expect(ViewManager.Instance.isOpen(ViewConfig.ITEM_GET_VIEW)).toBe(true);
  pass(1);
  expect(ViewManager.Instance.isOpen(ViewConfig.ITEM_GET_VIEW)).toBe(false);
});

test("rewards that find no room come up by themselves before the popup goes", async () => {
  // The list has a cell only for rows near the visible part, so a missing cell means that the row
  // is out of sight.
  const isSeen = (index: number) =>
    view.seek("list")!.getComponent(List)!.getItemByListId(index) !== undefined;
  view = await open(ViewConfig.ITEM_GET_VIEW, Array(20).fill({ id: PILLS, amount: 1 }));
  expect({ first: isSeen(0), last: isSeen(19) }).toEqual({ first: true, last: false });
  // Past the 1.2 seconds of reading, with the glide under way, and well before the popup closes at
  // 3.
  pass(1.6);
  expect({ first: isSeen(0), last: isSeen(19) }).toEqual({ first: false, last: true });
  // Opening it again must start from the top, although the list was left at its end.
  view = await open(ViewConfig.ITEM_GET_VIEW, Array(20).fill({ id: PILLS, amount: 1 }));
  expect(isSeen(0)).toBe(true);
});

test("rewards that come while those before are still appearing stand in line", async () => {
  const rewards = [PILLS, CHOICE_BOX].map((id) => ({ id, amount: 1 }));
  view = await openView(ViewConfig.ITEM_GET_VIEW, rewards);
  // The first reward begins to grow at 0.16 seconds and the second at 0.21, so at 0.2 the first is
  // caught while growing.
  pass(0.2);
  view = await open(ViewConfig.ITEM_GET_VIEW, rewards);
  const [first, second] = view.seek("content")!.children;
  // Same height, and one cell of 140 plus a gap of 20 apart; cells measured while still growing
  // would stand closer or askew.
  expect({ down: second.y - first.y, right: second.x - first.x }).toEqual({ down: 0, right: 160 });
});

test("the bag lists the best first, says when it is empty, and puts its own dot out", async () => {
  ItemPto.rpc_client_item_update([{ id: 230100, amount: 1 }]);
  view = await open(ViewConfig.BAG);
  expect(ItemPto.giftRed).toBe(0);
  // Holds the next dialog back, so that the test sees just which view is asked for and with which
  // item.
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(view);
  press("bag_item");
  expect(show).toHaveBeenCalledWith(ViewConfig.ITEM_USE_VIEW, PILLS);
  // The bag itself has to open once more below, which the replaced method would prevent.
  show.mockRestore();
  ItemPto.rpc_client_item_list([]);
  view = await open(ViewConfig.BAG);
  expect(view.seek("nodeEmpty")!.active).toBe(true);
});
