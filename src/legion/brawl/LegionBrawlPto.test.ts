/*
 * Plays the server for the legion brawl's client code: the tests call the rpc_client handlers
 * themselves, then check which requests go out, which screens stand open and what the labels say.
 * Except for the test of the texts, each starts with openBrawl, which sets the clock, hands in a
 * turn, a player's record and a rank, and clears the requests that this caused. Tests then move
 * the clock with passTo, whose result names the requests sent on the way. The brawl keeps its
 * state in static fields, so every scene has to overwrite what the one before left behind.
 */
import { expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ShopType, ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { openView } from "@/foundation/view/habits";
import { open, pass, press, wordsOf } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { GameConst } from "@/startup/config/GameConst";
import battleLayout from "../../../assets/res/prefab/legion_brawl/legion_brawl_battle_view.prefab";
import matchLayout from "../../../assets/res/prefab/legion_brawl/legion_brawl_match_view.prefab";
import rankLayout from "../../../assets/res/prefab/legion_brawl/legion_brawl_rank_view.prefab";
import resultLayout from "../../../assets/res/prefab/legion_brawl/legion_brawl_result_view.prefab";
import layout from "../../../assets/res/prefab/legion_brawl/legion_brawl_view.prefab";
import { join, openLegion } from "../testing";
import { LegionBrawlAttackPto } from "./attack/LegionBrawlAttackPto";
import { bracketText, verdictText } from "./brawlTexts";
import { LegionBrawlBoardsPto } from "./hall/LegionBrawlBoardsPto";
import { LegionBrawlPto } from "./LegionBrawlPto";
import type { BrawlUser } from "./protocol";
import { BrawlState } from "./rows";

const { None, Battle, Settlement } = BrawlState;
const host = { name: "桃园" };
/**
 * The settlement begins in the second in which the battle ends. So 1500 lies in the middle of the
 * battle, 2500 in the middle of the settlement, and 2000 already belongs to the settlement.
 */
const times = {
  battleTs: { startTs: 1000, endTs: 2000 },
  settleTs: { startTs: 2000, endTs: 3000 },
  hosts: [host],
};

/**
 * State and clock are given separately, so a test can let the server's phase lag behind the time,
 * as with Battle at 2500. Without other values the player has one match left, awaits no recovery
 * and attacks nobody; the fields in `user` replace these defaults one by one.
 */
async function openBrawl(state: BrawlState, now: number, user: Partial<BrawlUser> = {}, canJoin = 1) {
  const stage = await openLegion(
    {
      [ViewConfig.LEGION_BRAWL.path]: layout,
      [ViewConfig.LEGION_BRAWL_BATTLE.path]: battleLayout,
      [ViewConfig.LEGION_BRAWL_MATCH.path]: matchLayout,
      [ViewConfig.LEGION_BRAWL_RANK.path]: rankLayout,
      [ViewConfig.LEGION_BRAWL_RESULT.path]: resultLayout,
    },
    now,
  );
  const rested = { score: 0, tili: 1, tlRecoverTs: 0, enemyLid: "", ownerReward: 0, legionReward: 0 };
  const rank = { canJoin, rankNo: 0, legionScore: 0, legionRankNo: 0 };
  // The legion comes first, because isShow is false without one, and the handlers below judge the
  // red dots by what holds when they run.
  join("a");
  LegionBrawlPto.rpc_client_legion_brawl_turn_info({ state, ...times });
  LegionBrawlPto.rpc_client_legion_brawl_user_info(0, { ...rested, ...user });
  LegionBrawlPto.rpc_client_legion_brawl_user_rank(0, rank);
  // What another test was still waiting for comes now.
  stage.passTo(now);
  // A new turn in battle or settlement asks for the shop and the player's record by itself.
  // Emptying the array here leaves the tests only what their own steps send.
  stage.sent.length = 0;
  return { ...stage, rank };
}

// The last row still has an enemy, yet the hall opens: in the settlement the state alone makes the
// player idle, and the enemy's id is not looked at.
test.each([
  [Battle, "", "LegionBrawlView"],
  [Battle, "b", "LegionBrawlBattleView"],
  [Settlement, "b", "LegionBrawlView"],
])("in state %i with the enemy '%s' the flagged answer opens %s", async (state, enemyLid, viewName) => {
  const { rank } = await openBrawl(state, 1500, { enemyLid });
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
  // Flag 0 goes first and must open nothing. If it did, the list below would hold two names
  // instead of one.
  for (const flag of [0, 1]) LegionBrawlPto.rpc_client_legion_brawl_user_rank(flag, rank);
  expect(show.mock.calls.map(([entry]) => entry.viewName)).toEqual([viewName]);
});

test("what the brawl answers late opens nothing over a fight", async () => {
  const { rank } = await openBrawl(Battle, 1500);
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(engine.scene);
  const answer = () => {
    LegionBrawlPto.rpc_client_legion_brawl_user_rank(1, rank);
    LegionBrawlAttackPto.rpc_client_legion_brawl_match_enemy(1);
    // Taking the calls out while counting them lets the second count start from zero.
    return show.mock.calls.splice(0).length;
  };
  GameConst.IS_IN_BATTLE = true;
  const inFight = answer();
  // The flag is global, so it has to be lowered again, for the second half of this test and for
  // the tests that follow.
  GameConst.IS_IN_BATTLE = false;
  expect({ inFight, atHome: answer() }).toEqual({ inFight: 0, atHome: 2 });
});

test("the server is asked when a match comes back, and four seconds into the settlement", async () => {
  const { passTo } = await openBrawl(Battle, 1500, { tlRecoverTs: 1590 });
  // The recovery is asked for at tlRecoverTs itself, 1590. The turn gets a margin of 4 seconds
  // after the settlement's start: 2000 + 4 = 2004, with nothing at 2003.
  expect([1589, 1590, 2003, 2004].map(passTo)).toEqual([
    [],
    ["legion_brawl_user_info"],
    [],
    ["legion_brawl_turn_info"],
  ]);
});

test("the settlement puts the dots of the battle out", async () => {
  await openBrawl(Battle, 1500, { enemyLid: "b" });
  expect(isRedDot(RedDotConfig.LEGION_BRAWL)).toBe(true);
  // The clock stays at 1500, inside the battle's times. Only the state changes, so the dot must go
  // out by the state and without waiting for another answer.
  LegionBrawlPto.rpc_client_legion_brawl_turn_info({ state: Settlement, ...times });
  expect(isRedDot(RedDotConfig.LEGION_BRAWL)).toBe(false);
});

test("with each new phase the player's record and the shop are asked for, with the same one nothing", async () => {
  const { sent } = await openBrawl(None, 605_805);
  // One week is 604,800 seconds, so the battle after the one at 1000 starts at 605,800. The clock
  // stands 5 seconds later, when that battle is already running.
  const next = { ...times, battleTs: { startTs: 605_800, endTs: 606_800 } };
  // The first Battle is new by its start and its state, the first Settlement by its state alone.
  // Each repetition equals the stored turn in both, so it must send nothing.
  const asked = [Battle, Battle, Settlement, Settlement].map((state) => {
    LegionBrawlPto.rpc_client_legion_brawl_turn_info({ ...next, state });
    return sent.splice(0);
  });
  const all = [
    ["market_info", ShopType.LEGION_BRAWL],
    ["legion_brawl_user_info", 0],
  ];
  expect(asked).toEqual([all, [], all, []]);
});

test.each([
  [BrawlState.Waiting, 1004],
  [Battle, 2004],
])("a server that takes its time to end phase %i is asked until it has", async (state, now) => {
  const { passTo } = await openBrawl(Battle, 1500);
  // The first step hands in the lagging phase even if nothing was asked, for only that answer sets
  // the questions going. Later steps answer only when asked, as a server would, and each answer
  // names the old phase again.
  const asked = [0, 1, 2, 5, 6].map((seconds) => {
    const names = passTo(now + seconds);
    if (names.length || !seconds) LegionBrawlPto.rpc_client_legion_brawl_turn_info({ state, ...times });
    return names.length;
  });
  // The first count is dropped, since it still depends on the turn from openBrawl. Then the
  // questions come 2 and 6 seconds after the start, with silence at 1 and 5: the pause grows from
  // two seconds to four.
  expect(asked.slice(1)).toEqual([0, 1, 0, 1]);
});

test("a turn that is more than a week overdue is asked for once a minute, not every frame", async () => {
  const { passTo } = await openBrawl(None, 700_000);
  // The next turn was due at 1000 + 604,800 + 5 = 605,805, long before 700,000. A deadline in the
  // past would fire at once after each answer, so the question is put 60 seconds after now, at
  // 700,060.
  expect([700_059, 700_060].map(passTo)).toEqual([[], ["legion_brawl_turn_info"]]);
});

// Only the first reason that applies is told: the top row fails on the right to join, on the phase
// and on the matches, but names just the first. The state is Battle in all rows, so at 2500 it is
// the clock that refuses.
test.each([
  [2500, 0, 0, ["不满足条件参加活动"], []],
  [2500, 1, 0, ["结算阶段无法匹配"], []],
  [1500, 1, 0, ["次数不足"], []],
  [1500, 1, 1, [], [["legion_brawl_match_enemy"]]],
])(
  "at %i, with canJoin %i and %i matches, the match button says %j",
  async (now, canJoin, tili, said, requests) => {
    const { sent, tips } = await openBrawl(Battle, now, { tili }, canJoin);
    await open(ViewConfig.LEGION_BRAWL);
    press("btnMatch");
    expect({ tips, sent }).toEqual({ tips: said, sent: requests });
  },
);

test("the screen counts to the next match, follows into the settlement, and closes after it", async () => {
  const { passTo } = await openBrawl(Battle, 1500, { tlRecoverTs: 1590 });
  await openView(ViewConfig.LEGION_BRAWL);
  // From 1500 to the recovery at 1590 are 90 seconds, or 01:30; to the battle's end at 2000 are
  // 500 seconds, or 08:20.
  expect({ stamina: wordsOf("lblRecover"), phase: wordsOf("lblPhase") }).toEqual({
    stamina: "01:30后+1",
    phase: "开启中：08:20",
  });
  // No new turn is handed in, so the stored state is still Battle and the screen has to change
  // phase by the clock. The settlement lasts 1000 seconds more, which is 16:40.
  passTo(2000);
  expect(wordsOf("lblPhase")).toBe("结算中：16:40");
  // The end is exclusive: at 3000 isShow is already false. The screen must not wait for
  // onEndHandler, which is due at 3004 at the earliest.
  passTo(3000);
  expect(ViewManager.Instance.isOpen(ViewConfig.LEGION_BRAWL)).toBe(false);
});

test("the dialog of a match goes with the battle", async () => {
  const { LEGION_BRAWL, LEGION_BRAWL_MATCH } = ViewConfig;
  // One second of battle is left, just enough for the dialog to open properly before its time runs
  // out.
  const { passTo } = await openBrawl(Battle, 1999);
  const isOpen = () => [LEGION_BRAWL, LEGION_BRAWL_MATCH].filter((view) => ViewManager.Instance.isOpen(view));
  await openView(LEGION_BRAWL);
  await openView(LEGION_BRAWL_MATCH);
  const before = isOpen();
  passTo(2000);
  // An answer that comes late.
  await openView(LEGION_BRAWL_MATCH);
  expect({ before, after: isOpen() }).toEqual({
    before: [LEGION_BRAWL, LEGION_BRAWL_MATCH],
    after: [LEGION_BRAWL],
  });
});

test("the hall closes for a player who has been dismissed from the legion", async () => {
  const { passTo } = await openBrawl(Battle, 1500);
  await openView(ViewConfig.LEGION_BRAWL);
  // A second passes while the player is still a member. That the hall survives it shows that the
  // next step closes it because of the legion and not because time moved.
  passTo(1501);
  const before = ViewManager.Instance.isOpen(ViewConfig.LEGION_BRAWL);
  join("");
  passTo(1502);
  expect({ before, after: ViewManager.Instance.isOpen(ViewConfig.LEGION_BRAWL) }).toEqual({
    before: true,
    after: false,
  });
});

test.each([
  ["stays until its result is seen, then leads to the hall", false, true],
  ["leads nowhere once the player has left it", true, false],
])("the screen of an attack that has ended %s", async (_, isLeft, isHallOpen) => {
  const { LEGION_BRAWL, LEGION_BRAWL_BATTLE, LEGION_BRAWL_RESULT } = ViewConfig;
  const { rank, sent } = await openBrawl(Battle, 1500, { enemyLid: "b" });
  const views = ViewManager.Instance;
  const answer = async () => {
    // The record goes before the rank: the battle screen decides on leaving when the rank arrives,
    // and by then reads the enemy from the record.
    LegionBrawlPto.rpc_client_legion_brawl_user_info(0, { ...LegionBrawlPto.lbu!, enemyLid: "" });
    LegionBrawlPto.rpc_client_legion_brawl_user_rank(0, rank);
    // Screens open asynchronously, so the check has to wait until pending promises have run.
    await new Promise((done) => setTimeout(done));
    return views.isOpen(LEGION_BRAWL);
  };
  await views.showView(LEGION_BRAWL_BATTLE);
  const end = { name: "", icon: "", host, totalMember: 1, killCnt: 1, score: 1 };
  LegionBrawlPto.rpc_client_legion_brawl_match_end(end);
  await new Promise((done) => setTimeout(done));
  pass(0.5);
  // The enemy is gone here, but lbme still holds the unseen end, which must keep the battle screen
  // from leading to the hall.
  const before = await answer();
  views.closeView(LEGION_BRAWL_RESULT);
  // With the battle screen closed nobody listens for the rank any more, so the same answer leads
  // nowhere.
  if (isLeft) views.closeView(LEGION_BRAWL_BATTLE);
  pass(0.5);
  expect({ before, after: await answer() }).toEqual({ before: false, after: isHallOpen });
  // The answer to a flagged question would open the hall over whatever the player does by then.
  expect(sent).not.toContainEqual(["legion_brawl_user_info", 1]);
});

test("each board is asked for once, and one of two rows has no list", async () => {
  const { sent } = await openBrawl(Battle, 1500);
  await openView(ViewConfig.LEGION_BRAWL_RANK);
  const tabs = engine.scene.seek("tabs")!.getComponent(List)!;
  // The second visit to tab 1 must not send its request again.
  for (const tab of [1, 0, 1]) tabs.selectedId = tab;
  expect(sent).toEqual([["legion_brawl_person_rank"], ["legion_brawl_legion_rank"]]);
  // Two rows fill two of the three top places, so the third shows its mark for a free one. Nothing
  // is left for the list below, which gives way to the empty note. The player's own row has rank
  // -1, which reads as unranked.
  const rows = [1, 2].map((rankOrder) => ({ rankOrder, legionId: "b", name: "", icon: "", score: 1, host }));
  LegionBrawlBoardsPto.rpc_client_legion_brawl_legion_rank(rows, { ...rows[0], rankOrder: -1 });
  const { scene } = engine;
  expect({
    isSecondFree: scene.seek("actor2")?.seek("imgNo")?.active,
    isThirdFree: scene.seek("actor3")?.seek("imgNo")?.active,
    list: scene.seek("list")?.active,
    empty: scene.seek("nodeEmpty")?.active,
  }).toEqual({ isSecondFree: false, isThirdFree: true, list: false, empty: true });
  expect(wordsOf("lblMyRank")).toBe("未上榜");
});

test("brackets and verdicts read as they should, whatever a legion is called", async () => {
  await openLegion();
  // The second number is exclusive: 3 and 5 give places 3 to 4, and 1 and 2 give place 1 alone. An
  // end of -1 leaves the bracket open, shown by the place before its start, 100.
  expect([bracketText(1, 2), bracketText(3, 5), bracketText(101, -1)]).toEqual([
    "第 1 名",
    "第3~4名",
    "第 100+ 名",
  ]);
  // The name is chosen to break a careless replacement: %d could be taken for the slot of the kill
  // count, and in a replacement string $& stands for the matched text. Both must come out as
  // written.
  const verdict = (killCnt: number) =>
    verdictText(
      { host, name: "%d$&", icon: "", totalMember: 10, killCnt, score: 0 },
      LegionBrawlPto.misc.resultDesc,
    );
  // Of 10 members, none, exactly half and one more than half: 5 still gets the middle verdict, 6
  // the highest.
  expect([0, 5, 6].map(verdict)).toEqual([
    "很遗憾您未击败【桃园服%d$&】成员",
    "您此次表现优异击败【桃园服%d$&】5名成员",
    "您此次威震天下击败【桃园服%d$&】6名成员",
  ]);
});
