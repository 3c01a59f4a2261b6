/*
 * Plays the server's part by handing records straight to PvePto's client handlers, then checks the
 * figures, red dots, views and mission events that come of them. Two helpers build these records,
 * one for the progress on the road and one for the idle income, so a test names just the values it
 * is about. Every test starts from a newly opened campaign, and the income's age is reckoned from
 * the same test clock. The tests of the mission counts depend on the order of requests and
 * records, so their lines cannot be swapped freely.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Skeleton } from "@/engine/components/Skeleton";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { HOUR } from "@/foundation/text/DurationText";
import { hear, loseConnection, open, pass, press, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { openCampaign, time } from "@/pve/common/testing";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { houseSlots } from "./houseSlots";
import { IDLE_AD_ID, incomeOf, quickPrice } from "./idleIncome";
import { PvePto } from "./PvePto";
import type { PveHookInfo, PveInfo } from "./protocol";

const reach = (curId: number, curStar = 3, more: Partial<PveInfo> = {}) =>
  PvePto.rpc_client_pve_info({ curId, curStar, takenLevelExtra: [], isHook: 1, trigger: 0, ...more });

/**
 * The start time is set back from the test clock, so with the limit of 10 hours the fill is hours
 * / 10: 5 hours give 0.5. The rewards stay at 600 whatever the hours, unless a test replaces them.
 */
const gather = (hours: number, more: Partial<PveHookInfo> = {}) =>
  PvePto.rpc_client_pve_hook_info({
    onHookTs: time.now - hours * HOUR,
    maxHookTime: 10,
    rewards: [{ id: 101001, amount: 600 }],
    quickHookTime: 0,
    ...more,
  });

/**
 * Messages shown to the player gather in this same list during a test, so it can be read after the
 * action without fetching it again.
 */
let tips: string[];
beforeEach(async () => {
  tips = await openCampaign();
});

// Two stars leave stage 10 uncleared, so 9 is the last one passed and 10 is still next; the third
// star moves both on and lights the chapter reward. At 400 the road ends, and next stays where it
// is instead of going to 401.
test.each([
  [0, 0, 0, 1, false],
  [10, 2, 9, 10, false],
  [10, 3, 10, 11, true],
  [400, 3, 400, 400, true],
])("stage %i with %i stars: %i is cleared and %i next", (curId, stars, cleared, next, hasReward) => {
  reach(curId, stars);
  expect({
    cleared: PvePto.pvePassId,
    next: PvePto.nowPassId,
    hasReward: isRedDot(RedDotConfig.CHAPTER),
  }).toEqual({ cleared, next, hasReward });
});

test("houses: the chapter goes on from the stage's slot, and ends with the road", () => {
  const chapter = [11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 1_000_001];
  // Stage 12 stands in slot (12 - 1) % 4 = 3, which leaves one free slot in the near piece; the
  // four stages after it fill the far one.
  expect(houseSlots(12, chapter, 4)).toEqual({
    current: 3,
    near: [undefined, undefined, undefined, 12],
    far: [13, 14, 15, 16],
  });
  // Stage 17 falls on slot 0 and the last four stages fill the near piece. The id 1_000_001 is in
  // the chapter but off the road, so the far piece stays empty.
  expect(houseSlots(17, chapter, 4)).toEqual({ current: 0, near: [17, 18, 19, 20], far: [] });
});

test("at the road's end nothing is left to fight, but the rewards are", async () => {
  reach(400, 3, { takenLevelExtra: [10] });
  const view = await open(ViewConfig.PASS);
  expect({
    canFight: view.seek("btnBattle")?.active,
    canClaim: view.seek("btnChapterAward")?.active,
  }).toEqual({ canFight: false, canClaim: true });
  // With the reward of stage 10 taken, the label goes on to the earliest one still open, not to
  // that of the stage reached.
  expect(wordsOf("chapterLabel", view)).toBe("2-10额外奖励");
});

test("only the next stage offers a fight", async () => {
  reach(12);
  // With 12 as the foremost stage the next one is 12 or 13, so 14 is out of reach either way.
  // Opened without a stage, the dialog picks the one that can be fought.
  expect((await open(ViewConfig.PASS_CHALLENGE, 14)).seek("btnFight")?.active).toBe(false);
  expect((await open(ViewConfig.PASS_CHALLENGE)).seek("btnFight")?.active).toBe(true);
});

test("the cart follows the income, which opens its dialog once when it is full", async () => {
  reach(12);
  gather(0);
  const cart = (await open(ViewConfig.PASS)).seek("mache")!.getComponent(Skeleton)!;
  // The spy is set after the road has opened, so that opening is not among the calls compared
  // below.
  const show = vi.spyOn(ViewManager.Instance, "showView");
  const loads = [1.99, 2, 5, 10, 11].map((hours) => {
    gather(hours);
    return cart.animation;
  });
  // The fills are 0.199, 0.2, 0.5, 1 and 1, since 11 hours are cut to the limit of 10. Both
  // thresholds belong to the higher load, and the second full record does not open the dialog
  // again.
  expect(loads).toEqual(["mache2", "mache3", "mache4", "mache4", "mache4"]);
  expect(show.mock.calls).toEqual([[ViewConfig.PASS_ONHOOK]]);
});

test("a full income that is told late does not get in the way of a fight", async () => {
  reach(12);
  await open(ViewConfig.PASS);
  await open(ViewConfig.PASS_CHALLENGE);
  gather(10);
  pass(0.5);
  expect(ViewManager.Instance.isOpen(ViewConfig.PASS_ONHOOK)).toBe(false);
});

test("an income that does not run is never full", () => {
  gather(10);
  pass(1);
  expect(isRedDot(RedDotConfig.RES_HOOK)).toBe(true);
  // A start time of 0 means that nothing runs. Taken as a real time it would lie far in the past
  // and count as full.
  gather(0, { onHookTs: 0 });
  pass(1);
  expect(isRedDot(RedDotConfig.RES_HOOK)).toBe(false);
});

test("what the server has granted counts once for the missions, and what it refuses has a word", () => {
  const [taken, bought] = [
    hear(EventConfig.PASS_REWARD_MISSION),
    hear(EventConfig.PASS_QUICK_REWARD_MISSION),
  ];
  const counted = () => [taken.mock.calls.length, bought.mock.calls.length];
  const ask = () => {
    PvePto.getOnhookAward();
    PvePto.rpcServerPveQuickHook();
  };
  gather(3);
  // This request goes out before the player's two, so the first record after them answers it and
  // must settle neither.
  PvePto.rpc_server_pve_hook_info();
  ask();
  // The screen has asked for this record before the player did.
  gather(3);
  expect(counted()).toEqual([0, 0]);
  // The first record shows the income started afresh and counts as the taking, the second a
  // purchase more and counts as the buying. The third changes too, but no request waits for it any
  // more.
  gather(0);
  gather(0, { quickHookTime: 1 });
  gather(0, { rewards: [], quickHookTime: 2 });
  expect({ counted: counted(), tips }).toEqual({ counted: [1, 1], tips: [] });
  PvePto.rpcServerPveQuickHook();
  // The number of purchases stays at 2, so the purchase was refused. The second, equal record must
  // not bring the message again.
  for (let i = 0; i < 2; i++) gather(0, { quickHookTime: 2 });
  expect({ counted: counted(), tips }).toEqual({ counted: [1, 1], tips: ["征收失败"] });
  gather(3, { quickHookTime: 2 });
  ask();
  // The lost connection drops both waiting requests. The next record looks just like a success of
  // both, yet counts for neither.
  loseConnection();
  gather(0, { rewards: [], quickHookTime: 3 });
  expect(counted()).toEqual([1, 1]);
  // The flag lets a record count as a taking without a request from here, but it is used up by
  // one: of the two records that follow, just one counts.
  PvePto.rewardFlag = true;
  for (const hours of [3, 4]) gather(hours, { quickHookTime: 3 });
  expect(counted()).toEqual([2, 1]);
});

test("the record of a new day comes before the answer, and is taken for no refusal", () => {
  const counted = [hear(EventConfig.PASS_REWARD_MISSION), hear(EventConfig.PASS_QUICK_REWARD_MISSION)];
  gather(3, { quickHookTime: 2 });
  PvePto.getOnhookAward();
  PvePto.rpcServerPveQuickHook();
  // The purchases fall from 2 to 0 because the day has changed. Neither this record nor the
  // repeated ones below may be read as a refusal.
  gather(3);
  gather(0);
  for (let i = 0; i < 3; i++) gather(0, { quickHookTime: 1 });
  expect({ counted: counted.map(({ mock }) => mock.calls.length), tips }).toEqual({
    counted: [1, 1],
    tips: [],
  });
});

test("quick income: its prices, and what it brings in the first chapter", () => {
  // The sixth and the seventh purchase cost the same, because past the last step of the table its
  // price goes on.
  expect([0, 5, 6].map((bought) => quickPrice(PvePto.pveMiscInfo, bought).amount)).toEqual([
    1000, 8000, 8000,
  ]);
  // Over 6 hours this is 800 and 1 an hour, each the chapter's hourly amount plus 60 times the
  // stage's amount a minute.
  expect(incomeOf(PvePto.getChapterTable(1)!, PvePto.getPassTable(1)!, 6)).toEqual([
    { id: 101001, amount: 4800 },
    { id: 103000, amount: 6 },
  ]);
});

test.each([false, true])(
  "an advertisement counts and closes the dialog only when it has ended: %s",
  async (ended) => {
    vi.spyOn(ClientConfig, "isSupportAds", "get").mockReturnValue(true);
    RewardAdPto.rpc_client_ads_info([{ id: IDLE_AD_ID, cnt: 0, ts: 0 }]);
    // The advertisement reports back at once; its second argument tells whether it was watched to
    // the end, and that alone decides here.
    vi.spyOn(RewardAdHandler, "playAd").mockImplementation((_, callback) => callback(true, ended));
    const counted = hear(EventConfig.PASS_QUICK_REWARD_MISSION);
    await open(ViewConfig.ONHOOK_BUY);
    press("btnAd");
    pass(0.5);
    expect({
      counted: counted.mock.calls.length,
      isOpen: ViewManager.Instance.isOpen(ViewConfig.ONHOOK_BUY),
    }).toEqual({ counted: Number(ended), isOpen: !ended });
  },
);
