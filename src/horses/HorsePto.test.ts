/*
 * Plays the server against the horse classes: the tests call rpc_client methods by hand, then read
 * red dots, stored horses, opened views or the requests gathered in sent. Before each test the
 * stable is opened anew and the clock put back to the same second. Order within a test matters,
 * since the classes keep their state in static fields and a push builds on those before it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { placeholder } from "@/foundation/view/placeholder";
import { hear, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { hold } from "@/home/items/testing";
import { playAs } from "@/home/player/testing";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { HorseCatchPto } from "./catch/HorseCatchPto";
import { REFRESH_AD } from "./HorseConst";
import { HorsePto } from "./HorsePto";
import { catchPath, slotPath } from "./horseDots";
import { HorsePatrolPto } from "./patrol/HorsePatrolPto";
import { waitingIncome } from "./patrol/patrolRules";
import { HorseStablePto } from "./stable/HorseStablePto";
import { BLUE, FEED, GREEN, horseOf, LASSO, ORANGE, openStable, own } from "./testing";

const redSlots = (leaf: "apply" | "lvup" | "fusion") =>
  [1, 2, 3, 4].filter((type) => isRedDot(slotPath(type, leaf)));

let sent: unknown[][];
let now = 0;
beforeEach(async () => {
  now = 1_000_000;
  // Reads the variable at each call, so a test moves the server's time by adding to now.
  ServerTime.now = () => now;
  ({ sent } = await openStable({ [ViewConfig.HORSE_GET.path]: placeholder(ViewConfig.HORSE_GET) }));
});

test("only a kind that nobody rides lights the empty slots, and only a second of a kind its fusion", () => {
  own([horseOf("a", GREEN)], "", "", "a");
  // The twin is of the kind ridden in slot 3, so it lights no empty slot, only the fusion of slot
  // 3.
  HorsePto.rpc_client_horse_update([horseOf("twin", GREEN)], "");
  expect({ apply: redSlots("apply"), fusion: redSlots("fusion") }).toEqual({ apply: [], fusion: [3] });
  HorsePto.rpc_client_horse_update([horseOf("other", BLUE)], "");
  // With the twin gone the fusion goes out, while the blue horse still lights the three empty
  // slots; a hid that was never stored must do no harm.
  HorsePto.rpc_client_horse_delete(["twin", "never stored"]);
  expect({ apply: redSlots("apply"), fusion: redSlots("fusion") }).toEqual({ apply: [1, 2, 4], fusion: [] });
});

test("the level dot follows the feed, but not at the highest level", () => {
  own([horseOf("a", GREEN, { lv: 199 }), horseOf("b", BLUE, { lv: 200 })], "a", "b");
  hold(FEED, 99_999);
  expect(redSlots("lvup")).toEqual([1]);
  // A step costs the level times the quality's growth, and 1989 is one short of 199 × 10, so slot
  // 1 goes out too.
  hold(FEED, 1989);
  expect(redSlots("lvup")).toEqual([]);
});

test("the catch dot goes out with a full bag or spent lassos, and comes back after a release", () => {
  own(
    [..."abcdefg"].map((hid) => horseOf(hid, GREEN)),
    "a",
  );
  hold(LASSO, 30);
  // The fifth argument is NEW_LIST, so this horse becomes the offer; the later push with 1 brings
  // an empty list and must leave the offer standing, hence one caught horse at the end.
  HorseCatchPto.rpc_client_horse_catch_info(0, 3, 0, 0, 2, [horseOf("", GREEN)]);
  // The changes add up: the eighth horse fills the bag, its release lights the dot again, and 29
  // lassos put it out.
  const states = [
    () => HorseCatchPto.rpc_client_horse_catch_info(0, 3, 1, 0, 1, []),
    () => HorsePto.rpc_client_horse_update([horseOf("h", BLUE)], ""),
    () => HorsePto.rpc_client_horse_delete(["h"]),
    () => hold(LASSO, 29),
  ].map((change) => {
    change();
    return isRedDot(catchPath(0));
  });
  expect({ states, caught: HorseCatchPto.catchInfo?.hList.length }).toEqual({
    states: [true, false, true, false],
    caught: 1,
  });
});

test("a tamed horse is stored before it is shown, and only a known horse's skill is seen to rise", () => {
  const opened: unknown[] = [];
  vi.spyOn(ViewManager.Instance, "showView").mockImplementation(async (view) => {
    // Notes the stored level at the moment of opening: 38 proves that the horse was in the map
    // before its view was asked for.
    opened.push([view, HorsePto.getHorseItem("a")?.lv]);
    return new Node();
  });
  const at = (lv: number, skill: number) => [
    horseOf("a", GREEN, { lv, activeSkills: [{ id: "JN1011", lv: skill, args: [] }] }),
  ];
  const update = (lv: number, skill: number, reason = "") => {
    HorsePto.rpc_client_horse_update(at(lv, skill), reason);
    pass(0.1);
  };
  update(38, 2, "horse.accquire");
  // Level 39 comes with the same skill and opens nothing; at 40 the skill goes from 2 to 3.
  update(39, 2);
  update(40, 3);
  expect(opened).toEqual([
    [ViewConfig.HORSE_GET, 38],
    [ViewConfig.HORSE_SKILL_UP, 40],
  ]);
});

test("a caught horse hands its count to the missions", () => {
  const heard = hear(EventConfig.HORSE_CATCH_SUCCESS_MISSION);
  // Result 2 is not DONE, so its count of 5 is not passed on.
  HorseCatchPto.rpc_client_horse_catch(2, 5, "");
  HorseCatchPto.rpc_client_horse_catch(1, 1, "a");
  expect(heard.mock.calls).toEqual([[1]]);
});

test("each preview goes to the one who asked for it", () => {
  const seen: string[] = [];
  HorsePto.getHorseInfo(undefined, 230001, 0, 1, ({ tmpId }) => seen.push(`first ${tmpId}`));
  HorsePto.getHorseInfo(undefined, 230015, 0, 1, ({ tmpId }) => seen.push(`second ${tmpId}`));
  // The first two answers match the two questions in order; the blue one comes when nobody is
  // waiting and must reach no callback.
  for (const tmpId of [GREEN, ORANGE, BLUE]) HorsePto.rpc_client_horse_preview(horseOf("", tmpId));
  expect({ seen, first: sent[0] }).toEqual({
    seen: [`first ${GREEN}`, `second ${ORANGE}`],
    first: ["horse_preview", "", 230001, 0, 1],
  });
});

test("a lock is kept only when the server agrees, and a second one counts on the first", () => {
  own([horseOf("a", GREEN)]);
  HorseStablePto.lockSkills("a", ["first"]);
  // The wish holds the first lock before any answer has come, so this request asks for both.
  HorseStablePto.lockSkills("a", [...HorseStablePto.wantedLocks("a"), "second"]);
  const locks = [1, 2].map((result) => {
    // Result 1 grants the first request, which is stored; result 2 refuses the second, and the
    // wish falls back to the stored lock.
    HorseStablePto.rpc_client_horse_lock_skill(result);
    return [HorsePto.getHorseItem("a")?.lockSkills, HorseStablePto.wantedLocks("a")];
  });
  expect(locks).toEqual([
    [["first"], ["first", "second"]],
    [["first"], ["first"]],
  ]);
});

test("the patrol is asked about once, when it must be full", () => {
  playAs({ grade: 30 });
  own([horseOf("a", ORANGE, { hookTs: now - 5 }), horseOf("b", ORANGE, { hookTs: now - 5 })]);
  HorsePatrolPto.rpc_client_horse_on_hook_info(
    [{ onHookType: 1, canOnHookCnt: 3, hids: ["a", "b", "released"] }],
    0,
  );
  HorsePatrolPto.rpc_client_horse_on_hook_reward([]);
  HorsePatrolPto.rpc_client_horse_on_hook_reward([{ id: LASSO, amount: 5000 }]);
  // The patrol is full 18,000 seconds on: nothing is sent after 17,999, one request follows with
  // the next second, and 99,999 more bring no other.
  const asked = [17_999, 1, 99_999].map((seconds) => {
    now += seconds;
    pass(0.1);
    return sent.length;
  });
  expect(asked).toEqual([0, 1, 1]);
  HorsePatrolPto.rpc_client_horse_on_hook_reward([]);
  expect(isRedDot(RedDotConfig.HORSE_ONHOOK_REWARD)).toBe(true);
});

test("the cap follows the player's level, and a horse that has just left earns nothing", () => {
  own([horseOf("a", ORANGE, { hookTs: now })]);
  HorsePatrolPto.rpc_client_horse_on_hook_info([{ onHookType: 1, canOnHookCnt: 1, hids: ["a"] }], 0);
  // playAs must return something truthy here, or its result would take the place of the income.
  expect([40, 41].map((grade) => playAs({ grade }) && waitingIncome())).toEqual([
    { income: 0, rate: 0, cap: 2000 },
    { income: 0, rate: 0, cap: 4000 },
  ]);
});

test("only an idle horse of a higher quality asks for a taken place", () => {
  own([horseOf("a", BLUE, { hookTs: 1 }), horseOf("b", BLUE, { lv: 50 })]);
  // The single place is taken by a blue horse; the idle one is blue too, and its level of 50 does
  // not count.
  HorsePatrolPto.rpc_client_horse_on_hook_info([{ onHookType: 1, canOnHookCnt: 1, hids: ["a"] }], 0);
  expect(isRedDot(RedDotConfig.HORSE_ONHOOK_REPLACE)).toBe(false);
  HorsePto.rpc_client_horse_update([horseOf("c", ORANGE)], "");
  expect(isRedDot(RedDotConfig.RES_ONHOOK_REPLACE)).toBe(true);
});

const offer = (tmpId: number) =>
  HorseCatchPto.rpc_client_horse_catch_info(0, 3, 0, 0, 2, [horseOf("", tmpId)]);

// Each row names a way to ask for other horses and the pushes that bring them.
test.each([
  [
    "for lassos",
    () => HorseCatchPto.rpc_server_horse_catch_list_refresh(0),
    () => {
      offer(ORANGE);
      HorseCatchPto.rpc_client_horse_catch_list_refresh(1);
    },
  ],
  [
    "for an advertisement",
    () => RewardAdPto.rpcServerAdsFinish(REFRESH_AD, "watched"),
    () => {
      RewardAdPto.rpc_client_ads_info([{ id: REFRESH_AD, cnt: 1, ts: 0 }]);
      offer(ORANGE);
    },
  ],
])(
  "no horse is tamed while others come to its slot %s, nor one that has taken its place",
  (_, ask, answer) => {
    const tamed = () => sent.filter(([name]) => name === "horse_accquire");
    offer(GREEN);
    ask();
    // Refused while the answer is on its way; afterwards the slot holds an orange horse, so green
    // is refused again.
    HorseCatchPto.tame(0, GREEN);
    answer();
    HorseCatchPto.tame(0, GREEN);
    expect(tamed()).toEqual([]);
    HorseCatchPto.tame(0, ORANGE);
    // Slot 0 goes out as 1.
    expect(tamed()).toEqual([["horse_accquire", 1]]);
  },
);
