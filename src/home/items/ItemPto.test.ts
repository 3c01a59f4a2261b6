/*
 * Drives ItemPto as the server would, by calling its client methods directly, and checks what
 * reaches the player. Sounds, tips, opened views and item events all land in one shared list, so a
 * test compares their order as well as their content. Time moves only when a test advances the
 * scheduler, which makes the gathering of changes and the delayed popups predictable.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { isRedDot } from "@/foundation/service/light";
import { TableManager } from "@/foundation/service/TableManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { hearRequests } from "@/startup/rpc/testing";
import { ItemPto } from "./ItemPto";

const STEEL = 103000;
const BOX = 200101;

/** What the player saw and heard, and which events told of it. */
let seen: unknown[] = [];

beforeAll(async () => {
  hearRequests();
  // The real design tables are needed: without the item table, rpc_client_item_tips returns before
  // it shows anything.
  await TableManager.Instance.init();
  vi.spyOn(AudioManager.ins, "playSound").mockImplementation(() => seen.push("sound"));
  const { ITEM_UPDATE, ITEM_INCREASE, ITEM_REDUCE, ITEM_COUNTS_UPDATE } = EventConfig;
  // ITEM_COUNTS_UPDATE carries a single id, the other three carry a list of ids.
  for (const event of [ITEM_UPDATE, ITEM_INCREASE, ITEM_REDUCE, ITEM_COUNTS_UPDATE])
    EventManager.Instance.on(event, (ids) => seen.push([event, ids]), {});
  vi.spyOn(TipsManager.Instance, "showItemTips").mockImplementation((items) => seen.push(["tips", items]));
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((text) => void seen.push(text));
  // Only the first argument after the view's config is recorded, so the expectations below say
  // nothing about further ones.
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async ({ viewName }, ...[args]) => {
    seen.push([viewName, args]);
    return new Node();
  });
  vi.spyOn(ViewManager.Instance, "isCovered", "get").mockReturnValue(false);
  vi.spyOn(ViewManager.Instance, "checkIsInGeneralView").mockReturnValue(true);
  vi.spyOn(ViewManager.Instance, "checkViewIsTop").mockReturnValue(true);
});

beforeEach(() => {
  // What the test before has changed is announced by then.
  wait(0.1);
  ItemPto.mineRwardsTag = false;
  // The list replaces all holdings, so each test starts with 5 of STEEL and nothing else. It emits
  // its events at once, which is why `seen` is emptied only afterwards.
  ItemPto.rpc_client_item_list([{ id: STEEL, amount: 5 }]);
  seen = [];
});

/**
 * Moves the scheduler on by hand; `wait(0)` runs what is due at the next tick without letting time
 * pass.
 */
const wait = (seconds: number) => GlobalSchedule.Instance.update(seconds);

test("changes are counted at once and announced together, a tenth of a second after the first", () => {
  ItemPto.rpc_client_item_update([{ id: STEEL, amount: 8 }]);
  wait(0.05);
  ItemPto.rpc_client_item_update([{ id: STEEL, amount: 8 }]);
  // Each update reports its count at once, even while the gathered news still waits.
  expect(seen).toEqual(Array(2).fill(["item_counts_update", STEEL]));
  wait(0.05);
  // The second update, 8 against 8 held, joins the `updated` window that is already running, so
  // its id appears twice. It also opens a window of its own for `reduced`, 0.05 later, which
  // therefore ends at 0.15.
  expect(seen.slice(2)).toEqual([
    ["item_update", [STEEL, STEEL]],
    ["item_increase", [STEEL]],
  ]);
  // An update that changes no amount counts as a reduction.
  wait(0.05);
  expect(seen.slice(4)).toEqual([["item_reduce", [STEEL]]]);
});

// An amount of 0 deletes the entry instead of storing a zero, and takes the id out of the bag's
// set too.
test("what is used up is gone", () => {
  ItemPto.rpc_client_item_update([{ id: STEEL, amount: 0 }]);
  expect({
    item: ItemPto.getItem(STEEL),
    count: ItemPto.getItemCounts(STEEL),
    inBag: ItemPto.bagShowSet.size,
  }).toEqual({ item: undefined, count: 0, inBag: 0 });
});

test("a new box lights the bag; only a look into the bag puts it out", () => {
  const isLit = () => isRedDot(RedDotConfig.BAG);
  expect(isLit()).toBe(false);
  ItemPto.rpc_client_item_update([{ id: BOX, amount: 2 }]);
  // Going from 2 to 1 is no gain, but the dot stays, because an update writes `giftRed` only while
  // it is 0.
  ItemPto.rpc_client_item_update([{ id: BOX, amount: 1 }]);
  expect(isLit()).toBe(true);
  // Stands for the look into the bag; the setter passes the count on to the red dot.
  ItemPto.giftRed = 0;
  ItemPto.rpc_client_item_update([{ id: BOX, amount: 0 }]);
  expect(isLit()).toBe(false);
});

test("who cannot pay is shown a way to get more", () => {
  const canPay = vi.spyOn(ClientConfig, "isSupportPayment", "get").mockReturnValue(true);
  const grade = vi.spyOn(PlayerProgress, "grade").mockReturnValue(10);
  const check = (id: number, showTip?: boolean) => ItemPto.checkItemEnough(id, 20, showTip);
  // All five fail, but the first asks for no tip and so leaves no trace in `seen`.
  expect([check(101000, false), check(101000), check(STEEL), check(103012), check(108001)]).toEqual(
    Array(5).fill(false),
  );
  canPay.mockReturnValue(false);
  check(101000);
  canPay.mockReturnValue(true);
  // The shop is still locked.
  grade.mockReturnValue(9);
  check(101000);
  // The fast purchase offers only what is missing: 20 needed less 5 held gives 15.
  expect(seen).toEqual([
    ["SureTipView", { text: "元宝不足，是否前往充值？", sureFun: expect.any(Function) }],
    ["ItemFastBuyView", { itemId: STEEL, fastBuyKey: "", counts: 15 }],
    ["ItemGetGain", 103012],
    expect.stringMatching("不足"),
    "元宝不足",
    "元宝不足",
  ]);
  // Holding exactly the amount needed is enough.
  expect(ItemPto.checkItemEnough(STEEL, 5)).toBe(true);
});

test.each([
  ["recruit.general", EventConfig.UPDATE_RECRUIT_RESULT, "RecruitResultView"],
  ["weekly_act.guy_hunt", EventConfig.GUY_HUNT_HUNT_BACK, "ItemGetView"],
  ["weekly_act.treaHunt_pick", EventConfig.TREA_HUNT_RESULT_UPDATE, "ItemGetView"],
  ["activityHorse.pickHorse", EventConfig.ACT_HORSE_RESULT, "ItemGetView"],
  ["drawAct.draw", EventConfig.ACT_TALENT_ITEM_RESULT, "ItemGetView"],
  ["adv.adventure", EventConfig.ADVENTURE_RESULT, "ItemGetView"],
])(
  "what %s brings is left to its page, and shown when the player has left it, though not in a fight",
  (reason, event, popup) => {
    const draw = () => ItemPto.rpc_client_item_tips(reason, [{ id: STEEL, amount: 3 }], []);
    const page = {};
    // An empty listener is all it takes to count as an open page; the first draw then yields no
    // popup, not even later.
    EventManager.Instance.on(event, () => {}, page);
    draw();
    EventManager.Instance.removeAll(page);
    expect(seen).toEqual([]);
    const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(true);
    draw();
    wait(0);
    expect(seen).toEqual([]);
    isInBattle.mockReturnValue(false);
    draw();
    wait(0);
    // One popup is the draw held back during the fight, the other the draw made after it.
    expect(seen).toEqual(Array(2).fill([popup, expect.anything()]));
  },
);

test("rewards that come while a fight is fought are shown at home, others over its result", () => {
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(true);
  const showsResult = vi.spyOn(FeatureLinks, "showsResult").mockReturnValue(false);
  const gain = () => ItemPto.rpc_client_item_tips("checkin.day", [{ id: STEEL, amount: 3 }], []);
  // Empties `seen` with every call, so each count covers only what came since the last one.
  const popups = () => seen.splice(0).filter((one) => one !== "sound").length;
  gain();
  wait(0);
  expect(popups()).toBe(0);
  showsResult.mockReturnValue(true);
  gain();
  expect(popups()).toBe(1);
  // An outage covers the result.
  const isCovered = vi.spyOn(ViewManager.Instance, "isCovered", "get").mockReturnValue(true);
  gain();
  expect(popups()).toBe(0);
  isCovered.mockReturnValue(false);
  showsResult.mockReturnValue(false);
  isInBattle.mockReturnValue(false);
  wait(0);
  // The first and the third reward waited; the second was already shown over the result.
  expect(popups()).toBe(2);
});

test("a page behind a fight gets nothing to show: it comes on the way home", () => {
  const page = { show: vi.fn() };
  const isInBattle = vi.spyOn(FeatureLinks, "isInBattle").mockReturnValue(true);
  EventManager.Instance.on(EventConfig.ACT_HORSE_RESULT, page.show, page);
  ItemPto.rpc_client_item_tips("activityHorse.pickHorse", [{ id: STEEL, amount: 3 }], []);
  // The page is still listening when the fight ends, yet the reward comes as a popup and not
  // through its event.
  isInBattle.mockReturnValue(false);
  wait(0);
  EventManager.Instance.removeAll(page);
  expect({ shownAtOnce: page.show.mock.calls, opened: seen }).toEqual({
    shownAtOnce: [],
    opened: [["ItemGetView", expect.anything()]],
  });
});

// "constructor" is a name that every plain object inherits; as a reason it must be treated like
// "checkin.day" and not find that inherited member.
test.each([
  ["pve.fightEnd", []],
  ["mission.mainComplete", [["tips", [{ id: STEEL, amount: 3 }]]]],
  ["horse.getHookReward", [["ItemGetView", [{ id: STEEL, amount: 3 }]]]],
  ["horse.break", ["放生获得 百炼钢*3 "]],
  ["checkin.day", ["sound", ["ItemGetView", [{ id: STEEL, amount: 3 }]]]],
  ["constructor", ["sound", ["ItemGetView", [{ id: STEEL, amount: 3 }]]]],
  ["mine.getSettle", []],
])("items gained by %s", (reason, shown) => {
  ItemPto.rpc_client_item_tips(reason, [{ id: STEEL, amount: 3 }], []);
  wait(0);
  expect(seen).toEqual(shown);
  // Only the mine's settlement raises the tag, and it shows nothing itself.
  expect(ItemPto.mineRwardsTag).toBe(reason === "mine.getSettle");
});
