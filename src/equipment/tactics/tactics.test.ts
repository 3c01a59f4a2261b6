/*
 * Drives the tactics' state through the handlers of server messages and checks dots, costs,
 * sorting, suit levels, texts and the views built on them. Before each test the scene is opened
 * anew, requests are gathered in `sent`, the bag is emptied and the tactics return to level 0.
 * Suit figures are not reset there, so a test that sets them leaves them to those after it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { isRedDot } from "@/foundation/service/light";
import { openView } from "@/foundation/view/habits";
import { placeholder } from "@/foundation/view/placeholder";
import { allWordsOf, openEmptyScene, pass, press, settle, wordsOf } from "@/foundation/view/testing";
import { holdOnly } from "@/home/items/testing";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { hearRequests, passOverRequests } from "@/startup/rpc/testing";
import descLayout from "../../../assets/res/prefab/talent/war_desc_view.prefab";
import equipLayout from "../../../assets/res/prefab/talent/war_equip_view.prefab";
import getLayout from "../../../assets/res/prefab/talent/war_get_view.prefab";
import { effectFor } from "../draws/DrawReveal";
import { allTactics, skillText, sortedTactics, suitLevel } from "./rules";
import { ZhanfaPto } from "./ZhanfaPto";

// `itemUpdate` stops early when `openLock` gives a truthy answer, so the dots can be judged only
// with this replacement. The module's other exports stay real.
vi.mock("@/foundation/unlock/UnlockRules", async (real) => ({
  ...(await real<object>()),
  openLock: () => "",
}));

const { WAR_DESC, WAR_EQUIP, WAR_GET, ITEM_FAST_BUY } = ViewConfig;
const PAGES = 103006;
/**
 * Goes through the server's update, so the dots that depend on the tactic's fragment are judged
 * again at the new level.
 */
const level = (zfid: number, lv: number) => ZhanfaPto.rpc_client_zhanfa_update({ zfid, lv, props: [] });
/**
 * Makes separate entries of one fragment each, not one entry with a larger amount.
 */
const leaves = (count: number) => Array.from({ length: count }, () => ({ id: 103101, amount: 1 }));
const seek = (name: string) => engine.scene.seek(name)!;

let sent: unknown[][];

beforeEach(async () => {
  await openEmptyScene({
    [WAR_DESC.path]: descLayout,
    [WAR_EQUIP.path]: equipLayout,
    [WAR_GET.path]: getLayout,
    [ITEM_FAST_BUY.path]: placeholder(ITEM_FAST_BUY),
  });
  sent = hearRequests();
  holdOnly({});
  // Comes after the bag is emptied, since taking the list judges all tactics' dots again; the
  // other way round they would reflect the items of the test before.
  ZhanfaPto.rpc_client_zhanfa_list(allTactics().map(([zfid]) => ({ zfid, lv: 0, props: [] })));
});

// One research costs 20 pages, so five need 5 × 20 = 100: 99 pays for one only. Nothing takes
// pages away between the two attempts, so 100 is enough for each.
test.each([
  [19, false, []],
  [20, true, [["zhanfa_draw", 1]]],
  [99, true, [["zhanfa_draw", 1]]],
  [
    100,
    true,
    [
      ["zhanfa_draw", 1],
      ["zhanfa_draw", 5],
    ],
  ],
])("%i pages light the research, and pay for it, or not", (pages, isLit, expected) => {
  holdOnly({ [PAGES]: pages });
  ZhanfaPto.itemUpdate([PAGES]);
  for (const count of [1, 5]) {
    ZhanfaPto.zhanfaClick(count);
    // The protocol ties a draw request to this answer, so it is given before the next count is
    // tried.
    ZhanfaPto.rpc_client_zhanfa_draw(1, count);
  }
  expect({ isRed: isRedDot(ZhanfaPto.getZhanfaDrawKey(PAGES)), sent }).toEqual({
    isRed: isLit,
    sent: expected,
  });
});

test("a tactic's dot follows the cost of the level that it has now", () => {
  // One fragment covers the cost at levels 0 and 4 but not at 5. At level 50 even 999 light
  // nothing, because the highest level has no next one to pay for.
  holdOnly({ 103101: 1 });
  const dots = [0, 4, 5].map((lv) => {
    level(261001, lv);
    return isRedDot(ZhanfaPto.getZhanfaKey(261001));
  });
  expect(dots).toEqual([true, true, false]);
  holdOnly({ 103101: 999 });
  level(261001, 50);
  expect(isRedDot(ZhanfaPto.getZhanfaKey(261001))).toBe(false);
});

test("a red dot comes first, even that of a tactic that is not active, then the best active one", () => {
  holdOnly({ 103102: 1 });
  ZhanfaPto.itemUpdate([]);
  level(261001, 3);
  level(261004, 1);
  // 261002 leads with 100 for its dot. 261004 at level 1 beats 261001 at level 3, since quality
  // counts and the level does not. The last two both rank 0 and keep their table order, as the
  // sort is stable.
  expect(sortedTactics(1)).toEqual([261002, 261004, 261001, 261003, 261005]);
});

test("the suit's level is the last one whose condition is met", () => {
  // 19 falls just short of the first condition and 20 meets it. Fight type 4 gets no figure, which
  // counts as 0.
  ZhanfaPto.rpc_client_zhanfa_suit_info([19, 20, 400].map((lv, i) => ({ fightType: i + 1, lv })));
  expect([1, 2, 3, 4].map(suitLevel)).toEqual([0, 1, 10, 0]);
});

test("every skill has its numbers, in percent where its text says so", () => {
  // The tactic is at level 0, so its grade is 0 and the text falls back to that of grade 1.
  expect(skillText(261002)).toBe("开战后8秒内，受到的伤害降低5%");
  // The pattern demands at least one digit and no `%s` left unfilled.
  for (const [zfid] of allTactics()) expect(skillText(zfid, 11)).toMatch(/^(?!.*%s).*\d/);
});

test("the details offer nothing more at the highest level", async () => {
  openView(WAR_DESC, 261001);
  await settle();
  expect({ name: wordsOf("nName"), price: wordsOf("price"), next: wordsOf("lblNext") }).toEqual({
    name: "铁壁阵Lv.0",
    price: "0/1",
    next: "0.4%",
  });
  level(261001, 50);
  expect({ isMax: seek("max").active, canRise: seek("btnUp").active, next: wordsOf("lblNext") }).toEqual({
    isMax: true,
    canRise: false,
    next: "",
  });
});

test("a level is celebrated once the server has granted it", async () => {
  const celebrate = vi.spyOn(AudioManager.ins, "playSound");
  holdOnly({ [ZhanfaPto.getZhanfaTable(261001)?.fragItemId ?? 0]: 1 });
  openView(WAR_DESC, 261001);
  await settle();
  press("btnUp");
  passOverRequests();
  press("btnUp");
  const sounds = () => celebrate.mock.calls.filter(([sound]) => sound === AudioConfig.BTN_EQUIP).length;
  // Both presses have sent a request, yet neither has been answered, so no sound may have played.
  expect({ sent, sounds: sounds() }).toEqual({ sent: Array(2).fill(["zhanfa_upgrade", 261001]), sounds: 0 });
  NetworkManager.getDispatch(NetName.DEFAULT).getFunction("rpc_client_zhanfa_upgrade")?.(1, 261001);
  expect(sounds()).toBe(1);
});

test("a tactic whose activation was on its way can be equipped as soon as it comes", async () => {
  openView(WAR_EQUIP, 1);
  await settle();
  const offers = () => allWordsOf("lblEquip").filter((word) => word === "上阵").length;
  expect(offers()).toBe(0);
  // This is the only active tactic of fight type 1, hence exactly one offer afterwards.
  level(261003, 1);
  pass(0.1);
  expect(offers()).toBe(1);
});

test("the best quality chooses the light", () => {
  // The highest quality decides wherever it stands: 5 in the middle gives light 4, and 8 in front
  // gives 5. Qualities 1 and 2 share light 1.
  expect([[2], [2, 5, 3], [8, 4], [1]].map((qualities) => effectFor("g_0", qualities))).toEqual([
    "g_01",
    "g_04",
    "g_05",
    "g_01",
  ]);
});

test("a second result takes the place of one that is still on its way, and no early touch gets through", async () => {
  openView(WAR_GET, leaves(1));
  await settle();
  openView(WAR_GET, leaves(5));
  pass(0.8);
  expect(seek("shown").active).toBe(false);
  pass(0.4);
  // Five cells, 140 apart and centred on 0, prove that the second result is shown and not the
  // single cell of the first.
  expect(seek("itemNode").children.map(({ x }) => x)).toEqual([-280, -140, 0, 140, 280]);
  expect({ isBlocked: seek("blocker").active, canLeave: seek("touchNode").active }).toEqual({
    isBlocked: true,
    canLeave: false,
  });
  pass(0.2);
  expect({ isBlocked: seek("blocker").active, canLeave: seek("touchNode").active }).toEqual({
    isBlocked: false,
    canLeave: true,
  });
});
