/*
 * Plays the server to the paid offers: cards, growth gifts, top-ups, activities and pushed offers.
 * Each test feeds static classes through their `rpc_client_` handlers, opens screens from real
 * prefabs, moves the clock, and then reads labels, red dots, open screens and the requests in
 * `sent`. End times are written as START plus seconds, the same count that `passTo` takes, so a
 * test can stop exactly on an end. As static state can outlast a test, several begin by sending a
 * complete list, even an empty one.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { begin, DAY, lit, passTo, START } from "@/activities/testing";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType, ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { isRedDot, light } from "@/foundation/service/light";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { loseConnection, open, pass, press, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { runOn } from "@/startup/hosts/current";
import { PayPto } from "@/startup/pay/PayPto";
import { firstRequests } from "@/startup/requestQueue";
import voucherTip from "../../assets/common/prefab/voucher_tip_view.prefab";
import complianceView from "../../assets/res/prefab/act_compliance/act_compliance_view.prefab";
import czView from "../../assets/res/prefab/activity/activity_cz_view.prefab";
import hubView from "../../assets/res/prefab/activity/activity_view.prefab";
import chargeView from "../../assets/res/prefab/activity/charge_award_view.prefab";
import growthView from "../../assets/res/prefab/activity/development_gift_view.prefab";
import offersView from "../../assets/res/prefab/activity/gift_rec_view.prefab";
import cardView from "../../assets/res/prefab/activity/month_card_view.prefab";
import newbieView from "../../assets/res/prefab/activity/new_people_gift_view.prefab";
import { CardType } from "./cards/CardType";
import { YuekaPto } from "./cards/YuekaPto";
import { ChargeAmountPto } from "./charge/ChargeAmountPto";
import { ChargeDaysPto } from "./charge/ChargeDaysPto";
import { GiftChaozhiPto } from "./gifts/GiftChaozhiPto";
import { GiftNewbiePto } from "./gifts/GiftNewbiePto";
import { GiftGrowPto } from "./growth/GiftGrowPto";
import { openDoors } from "./hub/doors";
import { yuanbaoWares } from "./hub/topUps";
import { GiftRcmdPto } from "./pushed/GiftRcmdPto";
import { ActivityTargetPto } from "./targets/ActivityTargetPto";
import { switchOn } from "./testing";

let sent: unknown[][];

const painting = () => engine.scene.seek("imgScene")?.getComponent(SpriteExtends)?.src;
const isOpen = (entry: ViewInfo) => ViewManager.Instance.isOpen(entry);

beforeEach(async () => {
  ({ sent } = await begin({
    "common/prefab/voucher_tip_view": voucherTip,
    "prefab/act_compliance/act_compliance_view": complianceView,
    "prefab/activity/activity_cz_view": czView,
    "prefab/activity/activity_view": hubView,
    "prefab/activity/charge_award_view": chargeView,
    "prefab/activity/development_gift_view": growthView,
    "prefab/activity/gift_rec_view": offersView,
    "prefab/activity/month_card_view": cardView,
    "prefab/activity/new_people_gift_view": newbieView,
  }));
  // Sets the switches that most tests rely on; a test that needs others calls it again before it
  // opens a screen or reads the wares.
  switchOn();
});

test("two taps make one purchase, and the card is not the player's before the server says so", async () => {
  // In an internal pack the purchase is a request to the server, so it can be counted in `sent`.
  vi.spyOn(ClientConfig, "isInternalPack", "get").mockReturnValue(true);
  await open(ViewConfig.MONTH_CARD, CardType.MONTH);
  press("btnBuy");
  press("btnBuy");
  expect(sent).toEqual([["pay_internal_buy", "com.vemo.quib.yueka"]]);
  // The request alone changes nothing: the button keeps its price until the card's info arrives.
  expect(wordsOf("lblBuy")).toBe("￥30");
  YuekaPto.rpc_client_yueka_info([{ type: 1, expireDay: 30, rwrdDrawed: 0 }]);
  expect({ button: wordsOf("lblBuy"), days: wordsOf("lblDays") }).toEqual({
    button: "领 取",
    days: "月卡剩余30天",
  });
});

// The second message doesn't mention type 2, so the handler has to keep what it knew of that card
// instead of taking the list as the whole truth.
test("news of the month card alone leaves the lifetime card as it is", () => {
  YuekaPto.rpc_client_yueka_info([{ type: 2, expireDay: 1, rwrdDrawed: 0 }]);
  YuekaPto.rpc_client_yueka_info([{ type: 1, expireDay: 0, rwrdDrawed: 0 }]);
  expect({ month: YuekaPto.isOpenMonth, forever: YuekaPto.isOpenForever }).toEqual({
    month: false,
    forever: true,
  });
  // The lifetime card's reward of the day is untaken (`rwrdDrawed` 0). The month card's is too,
  // but with 0 days left there is no card to draw it with.
  expect(lit(RedDotConfig.ACTIVITY_MOUTH_GET, RedDotConfig.ACTIVITY_FOREVER_GET)).toEqual([
    RedDotConfig.ACTIVITY_FOREVER_GET,
  ]);
});

// State 1 waits and 2 is taken. Everything but the free reward of 902 is taken, so that one alone
// decides both the door and the dot.
test.each([
  [1, true],
  [2, false],
])("a growth gift without paid rewards and a free one in state %i has a door: %s", (freeDrawed, hasDoor) => {
  const rewardList = [
    { id: 901, freeDrawed: 2, payDrawed: 2 },
    { id: 902, freeDrawed, payDrawed: 2 },
  ];
  GiftGrowPto.rpc_client_gift_grow_info([{ type: 4, paied: 1, curLevel: 30, rewardList }]);
  expect(openDoors().some(({ image }) => image === "btn_activities_zx")).toBe(hasDoor);
  expect(isRedDot(RedDotConfig.ACTIVITY_DEVELOP3_GET)).toBe(hasDoor);
});

// Without `pay` a single tab is left, and it goes too once `ads` is off. Four tabs are 155 wide,
// one or two are 200; the last row's 0 is not compared, since it has no names.
test.each([
  [{}, ["超值礼包", "福 利", "充 值", "点 券"], 155],
  [{ pay: false }, ["福 利"], 200],
  [{ review: true }, ["福 利", "充 值"], 200],
  [{ pay: false, ads: false }, [], 0],
])("the hub with the switches %o", async (switches, names, width) => {
  switchOn(switches);
  await open(ViewConfig.ACTIVITY);
  const tabs = engine.scene.seek("tabs")!.getComponent(List)!.content.children;
  expect(tabs.map((tab) => [tab.getComponentInChildren(Label)?.text, tab.width])).toEqual(
    names.map((name) => [name, width]),
  );
  expect(engine.scene.seek("nodeEmpty")?.active).toBe(!names.length);
});

test("the top-up page promises no bonus that an unheard purchase may have brought", async () => {
  // A hidden label keeps its text, so the words alone would count bonuses that the player can't
  // see.
  const promised = () =>
    engine.scene
      .getComponentsInChildren(Label)
      .filter(({ text, node }) => text.startsWith("首充") && node.activeInHierarchy).length;
  // No product has been bought yet, so this is the full number of promises.
  PayPto.rpc_client_pay_first_donate({ productIds: [] });
  await open(ViewConfig.ACTIVITY, ShopType.PAY_VIEW_ID);
  const all = promised();
  PayPto.rpc_client_pay_sent(yuanbaoWares().keys[0]);
  expect(promised()).toBe(all - 1);
  // A purchase may have gone through while the client could not hear of it, so until the server
  // tells again no bonus may be promised.
  loseConnection();
  expect(promised()).toBe(0);
  // Emptied so that the request found below must have been made after the loss.
  sent.length = 0;
  firstRequests.start();
  pass(1);
  expect(sent).toContainEqual(["pay_first_donate"]);
  // The new list replaces the guess: two products are bought, one more than the client had heard
  // of, and the other bonuses return.
  PayPto.rpc_client_pay_first_donate({ productIds: yuanbaoWares().keys.slice(0, 2) });
  expect(promised()).toBe(all - 2);
});

// The reward waits from the start, but at grade 1 the gift is closed and the dot stays dark. No
// new info comes after the grade rises, so the opening itself must look again at what is already
// known.
test("the dot of the adventure's growth gift is lit when that gift opens", () => {
  const level = vi.spyOn(PlayerProgress, "grade").mockReturnValue(1);
  const rewardList = [{ id: 901, freeDrawed: 1, payDrawed: 0 }];
  GiftGrowPto.rpc_client_gift_grow_info([{ type: 4, paied: 0, curLevel: 30, rewardList }]);
  expect(isRedDot(RedDotConfig.ACTIVITY_DEVELOP3_GET)).toBe(false);
  level.mockReturnValue(10);
  FuncOpenManager.ins.onFuncOpenHandler(UnLockConfig.ZXCZLB);
  expect(isRedDot(RedDotConfig.ACTIVITY_DEVELOP3_GET)).toBe(true);
});

test("a growth gift opens at its first reward that waits, also when it comes late, and then stays where the player is", async () => {
  // The first `taken` of 20 free rewards are taken and the rest wait, so the first that waits is
  // number `taken` + 1.
  const tell = (taken: number) => {
    const rewardList = Array.from({ length: 20 }, (_, i) => ({
      id: i + 1,
      freeDrawed: i < taken ? 2 : 1,
      payDrawed: 0,
    }));
    GiftGrowPto.rpc_client_gift_grow_info([{ type: 1, paied: 0, curLevel: 300, rewardList }]);
  };
  const offset = () => engine.scene.seek("list")!.getComponent(List)!.scrollView.offset;
  await open(ViewConfig.DEVELOP, 1);
  // The screen is already open when its first info comes, and the list must still move to reward
  // 11.
  tell(10);
  const led = offset();
  // Now reward 16 is the first that waits, but the list must not jump away under the player's
  // finger.
  tell(15);
  expect({ led: led > 0, offset: offset() }).toEqual({ led: true, offset: led });
  // Opening again leads anew, this time to reward 16, which lies further down than 11.
  await open(ViewConfig.DEVELOP, 1);
  expect(offset()).toBeGreaterThan(led);
});

// It takes both Huawei and the review to get the 14 wares; either one alone leaves the usual 9.
test.each([
  ["Huawei", { hbs: { exitApplication() {} } }, true, 14],
  ["Huawei", { hbs: { exitApplication() {} } }, false, 9],
  ["the web", {}, true, 9],
])("on %s there are other top-ups in review", (_, globals, review, count) => {
  // Registered before the host is changed, so that it is put back even if the expectation fails.
  onTestFinished(() => runOn({}));
  switchOn({ review });
  runOn(globals);
  expect(yuanbaoWares().keys).toHaveLength(count);
});

// The player has come to 7 where the target asks for 5, and the bar stops at 5/5. No answer comes
// between the taps, so the second has to be held back by the client itself.
test("a goal that is surpassed shows no more than it asks for, and two taps claim it once", async () => {
  const times = { startTime: 1, endTime: START + DAY };
  const targets = [{ rewardId: 1, drawed: 0 }];
  ActivityTargetPto.rpc_client_activity_target_info({ ...times, actId: 1001, curVal: 7, targets, gifts: [] });
  await open(ViewConfig.ACT_COMPLIANCE);
  expect(engine.scene.seek("taskList")?.seek("bar")?.getComponentInChildren(Label)?.text).toBe("5/5");
  press("btnGet");
  press("btnGet");
  expect(sent).toEqual([["activity_target_draw", 1]]);
});

test("when another theme takes the place of this one, nobody pays for a pack of the one before", async () => {
  const tell = (actId: number) =>
    ActivityTargetPto.rpc_client_activity_target_info({
      actId,
      startTime: 1,
      endTime: START + DAY,
      curVal: 0,
      targets: [],
      gifts: [],
    });
  const shown = () => [ViewConfig.ACT_COMPLIANCE, ViewConfig.VOUCHER_TIP].map(isOpen);
  tell(1001);
  await open(ViewConfig.ACT_COMPLIANCE);
  // This dialog stands for a payment begun from the theme's screen.
  await open(ViewConfig.VOUCHER_TIP, yuanbaoWares().keys[0]);
  // News of the same theme must leave the payment alone; a change of `actId` is what ends it,
  // while the screen stays to show the new theme.
  tell(1001);
  pass(0.5);
  expect(shown()).toEqual([true, true]);
  tell(1003);
  pass(0.5);
  expect(shown()).toEqual([true, false]);
});

test("the lowest newbie gift is offered, and the screen closes after the last", async () => {
  // Out of order on purpose: gift 2 is offered because it is the lowest, not because it comes
  // first.
  GiftNewbiePto.rpc_client_gift_newbie_info([5, 2, 3]);
  await open(ViewConfig.NEW_PEOPLE);
  expect(painting()).toBe("ui/activity/img_xslb03");
  await open(ViewConfig.VOUCHER_TIP, yuanbaoWares().keys[0]);
  // With 2 gone the lowest is 3, so the screen changes to another gift.
  GiftNewbiePto.rpc_client_gift_newbie_info([3, 5]);
  pass(0.5);
  // Its price was that of the gift before.
  expect(isOpen(ViewConfig.VOUCHER_TIP)).toBe(false);
  GiftNewbiePto.rpc_client_gift_newbie_info([]);
  pass(0.5);
  expect(isOpen(ViewConfig.NEW_PEOPLE)).toBe(false);
});

// Two days are shown as 48 hours, and exactly at the reset the whole band is hidden.
test("the value gifts count down to their reset", async () => {
  GiftChaozhiPto.rpc_client_gift_chaozhi_info([{ giftType: 1, resetTime: START + 2 * DAY, gifts: [] }]);
  await open(ViewConfig.CZ_GIFT);
  expect({ time: wordsOf("lblTime"), after: wordsOf("after") }).toEqual({
    time: "48:00:00",
    after: "后刷新",
  });
  passTo(2 * DAY);
  expect(engine.scene.seek("timeBand")?.active).toBe(false);
});

test("the awards for topping up go by stages, and their screen follows their ends", async () => {
  // `ids` are the awards already taken. Since 1 to 8 are all among them, the list moves on to 9 to
  // 15, with the taken 10 put last.
  const info = { startTime: 1, actType: 1, cnt: 2500, ids: [1, 2, 3, 4, 5, 6, 7, 8, 10] };
  ChargeAmountPto.rpc_client_accumulated_charge_amount_info({ ...info, endTime: START + 10 });
  ChargeDaysPto.rpc_client_accumulated_charge_days_info({ ...info, cnt: 0, ids: [1], endTime: START + 20 });
  expect(ChargeAmountPto.award.listed).toEqual([9, 11, 12, 13, 14, 15, 10]);
  // 2500 is enough for award 9, which asks for 2000; the award by days has a count of 0 and
  // nothing to give.
  expect(lit(RedDotConfig.CHARGE_ADD, RedDotConfig.CHARGE_DAY)).toEqual([RedDotConfig.CHARGE_ADD]);
  await open(ViewConfig.CHARGE);
  expect(engine.scene.seek("bar")?.getComponentInChildren(Label)?.text).toBe("2500/2000");
  // The award by amount ends here and takes its dot along. The one by days runs until 20, so the
  // screen changes over to it and closes only then.
  passTo(10);
  expect({ painting: painting(), isRed: isRedDot(RedDotConfig.CHARGE_ADD) }).toEqual({
    painting: "img_recharge_02",
    isRed: false,
  });
  passTo(20);
  expect(isOpen(ViewConfig.CHARGE)).toBe(false);
});

/**
 * One good is always left to buy, so whether the offer stands depends on its end alone.
 */
const offer = (rcmdId: number, seconds: number) => ({
  rcmdId,
  toBoughtList: [1],
  expireTime: START + seconds,
});
const push = (rcmdId: number, seconds: number) =>
  GiftRcmdPto.rpc_client_gift_rcmd_push(offer(rcmdId, seconds));

test("a pushed offer opens when its turn comes, but only when it is new, and not when it has run out by then", () => {
  const jump = vi.spyOn(JumpViewUtils, "gotoView").mockReturnValue(true);
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(false);
  // Gives the queue a moment to take its turn, then removes the calls it returns, so each look
  // sees just the new ones.
  const jumps = () => {
    pass(0.1);
    return jump.mock.calls.splice(0);
  };
  GiftRcmdPto.rpc_client_gift_rcmd_info([]);
  push(1, 100);
  // The same offer while it still stands is no news, so the two pushes make one jump.
  push(1, 100);
  expect({ jumps: jumps(), expireTime: GiftRcmdPto.expireTime }).toEqual({
    jumps: [[25]],
    expireTime: START + 100,
  });
  // In battle the jump has to wait. Of the ends at 100, 50 and 200 the nearest counts.
  isInBattle.mockReturnValue(true);
  push(2, 50);
  push(3, 200);
  expect({ jumps: jumps(), expireTime: GiftRcmdPto.expireTime }).toEqual({
    jumps: [],
    expireTime: START + 50,
  });
  // The offers go while their jump is queued. The queue asks `isOpen` again when its turn comes,
  // so nothing opens after the battle.
  GiftRcmdPto.rpc_client_gift_rcmd_info([]);
  isInBattle.mockReturnValue(false);
  expect(jumps()).toEqual([]);
});

test("the offers' dot goes out with the last one, also with one that was renewed", () => {
  // Keeps the offers' screen from opening, which would put the dot out by itself.
  vi.spyOn(JumpViewUtils, "gotoView").mockReturnValue(true);
  GiftRcmdPto.rpc_client_gift_rcmd_info([]);
  // The second round renews an offer that has ended. It works only because `updateTime` resets
  // `loopFlag` when it stops; otherwise `watch` would not start again.
  for (const end of [10, 20]) {
    light(RedDotConfig.ACTIVITY_REC, true);
    push(1, end);
    // An offer stands while its end is later than now: one second before it still does, on the
    // second itself no longer.
    passTo(end - 1);
    expect(isRedDot(RedDotConfig.ACTIVITY_REC)).toBe(true);
    passTo(end);
    expect(isRedDot(RedDotConfig.ACTIVITY_REC)).toBe(false);
  }
  expect(sent).toEqual(Array(2).fill(["common_tips_click", "giftRcmdRead"]));
});

test("the offers open on the one that was made last, and their dot goes out once they are seen", async () => {
  // Offer 1 comes second in the list but ends later, so its tab is chosen. Its name is split at
  // the colon and joined with a dot for the slogan.
  GiftRcmdPto.rpc_client_gift_rcmd_info([offer(2, 50), offer(1, 100)]);
  light(RedDotConfig.ACTIVITY_REC, true);
  await open(ViewConfig.RCMD_VIEW);
  expect({ slogan: wordsOf("lblSlogan"), isRed: isRedDot(RedDotConfig.ACTIVITY_REC) }).toEqual({
    slogan: "锻造礼包 · 百炼钢不足",
    isRed: false,
  });
});

test("an offer that runs out loses its tab, chosen or not, and the last one closes the screen", async () => {
  // The screen opens on offer 1, which ends last. At 6 the tab that goes is therefore the one not
  // chosen; at 11 it is the chosen one, and with no offer left the screen ends.
  GiftRcmdPto.rpc_client_gift_rcmd_info([offer(2, 5), offer(1, 10)]);
  await open(ViewConfig.RCMD_VIEW);
  passTo(6);
  expect(engine.scene.seek("tabs")?.getComponent(List)?.numItems).toBe(1);
  passTo(11);
  pass(1);
  expect(isOpen(ViewConfig.RCMD_VIEW)).toBe(false);
});
