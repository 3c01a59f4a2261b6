/*
 * Feeds the handlers for the server's answers with a made-up season and checks what the clock, the
 * red dots and the open dialogs make of it. openSeason plays the answers in and returns the stage:
 * passTo moves the server time, sent gathers the requests and tips the messages shown. The season
 * and the contest live in static fields, so the tests that need them start from openSeason.
 */
import { expect, test } from "vitest";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { open, pass, press } from "@/foundation/view/testing";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import resultLayout from "../../../assets/res/prefab/legion_battle/legion_battle_fight_result.prefab";
import layout from "../../../assets/res/prefab/legion_battle/legion_battle_main.prefab";
import { join, ME, openLegion } from "../testing";
import { SeasonState } from "./LegionBattleData";
import { LegionBattlePto } from "./LegionBattlePto";
import { LegionBattleSeasonPto } from "./LegionBattleSeasonPto";
import { windowText } from "./seasonTimes";

/**
 * Server time in seconds. There are gaps after the signing up and after the first group phase,
 * while from 3000 on each phase begins in the second in which the one before it ends.
 */
const stateTime = {
  ...{ signStart: 2000, signEnd: 2050, groupStart: 2100, groupEnd: 2150 },
  ...{ fightingStart: 2200, fightingEnd: 3000, group2Start: 3000, group2End: 3100 },
  ...{ fighting2Start: 3100, fighting2End: 4000 },
};
const side = (lid: string) => ({ lid, name: lid, icon: "", force: [0, 1], score: 0 });
/**
 * With no challenge used (atkCnt 0) and status 1, which is Open, the player can attack and the
 * enemy can be attacked; the fight dot needs both.
 */
const counts = { atkCnt: 0, myAtkCnt: 0, status: 1, score: 0, atkWinCnt: 0, defWinCnt: 0, defFailCnt: 0 };

/** The player and one enemy in this phase. */
async function openSeason(state: SeasonState, now: number, rewardStatus = [0, 0]) {
  const { LEGION_BATTLE_MAIN, LEGION_BATTLE_RESULT } = ViewConfig;
  const layouts = { [LEGION_BATTLE_MAIN.path]: layout, [LEGION_BATTLE_RESULT.path]: resultLayout };
  const stage = await openLegion(layouts, now);
  const lids = { [ME]: "a", 2: "b" };
  // Object.entries gives the uids as strings; they become numbers again because the maps of
  // LegionBattlePto are looked up by number.
  const players = Object.entries(lids).map(([uid, lid]) => ({
    uid: Number(uid),
    lid,
    name: "",
    avatar: "0",
    grade: 1,
    force: [0, 1],
  }));
  join("a");
  LegionBattleSeasonPto.rpc_client_legion_battle_turn({ state, turn: 1, stateTime });
  LegionBattlePto.rpc_client_legion_battle_legion_pair({ my: side("a"), enemy: side("b"), myMVP: undefined });
  LegionBattlePto.rpc_client_legion_battle_player_info(players);
  LegionBattlePto.rpc_client_legion_battle_member_info(
    players.map(({ uid }) => ({ uid, ...counts, fightGetForce: [0, 0] })),
  );
  // Comes last, so that its checkAllRed already finds the season, the pair, the players and the
  // members.
  LegionBattlePto.rpc_client_legion_battle_legion_status({ isSigned: 1, isCanBattle: 1, rewardStatus });
  return stage;
}

test("the season shows between its ends, with the end of the running fight up to its last second", async () => {
  const { passTo } = await openSeason(SeasonState.SignUp, 1999);
  const seen = [1999, 2000, 3000, 3001, 3500, 4000].map((time) => {
    passTo(time);
    return [LegionBattleSeasonPto.isShow(), LegionBattleSeasonPto.endTime];
  });
  // endTime goes by the clock, though the state told stays SignUp. A fight includes its last
  // second: 3000 still gives 3000, 3001 gives 0. isShow excludes the season's end, so 4000 hides
  // the season while endTime still gives 4000.
  expect(seen).toEqual([
    [false, 0],
    [true, 0],
    [true, 3000],
    [true, 0],
    [true, 4000],
    [false, 4000],
  ]);
});

test("the overview is asked for 2 to 5 seconds after a boundary, which the end of the signing up is not", async () => {
  const { passTo } = await openSeason(SeasonState.SignUp, 2010);
  // The next boundary after 2010 is 2100, and the request waits 2 seconds and up to 3 more:
  // nothing at 2101, sent by 2105, and not again by 2110.
  expect([2060, 2101, 2105, 2110].map(passTo)).toEqual([[], [], ["legion_battle_overview"], []]);
});

test("the call to challenge goes out by itself two minutes before the end", async () => {
  const { passTo } = await openSeason(SeasonState.Fight, 2500);
  passTo(2879);
  expect(isRedDot(RedDotConfig.LEGION_BATTLE_FIGHT_CNT)).toBe(true);
  // The fight ends at 3000 and the last call lies 120 seconds earlier. No answer arrives in
  // between: the lastCall deadline itself has the dot checked again.
  passTo(2880);
  expect(isRedDot(RedDotConfig.LEGION_BATTLE_FIGHT_CNT)).toBe(false);
});

test("the day after a season asks for the next one, which takes the second turn from an open dialog", async () => {
  const { sent, passTo } = await openSeason(SeasonState.Fight2, 3200);
  await open(ViewConfig.LEGION_BATTLE_RESULT);
  const hasSecond = () => engine.scene.seek("btnTurn2")?.active;
  const before = hasSecond();
  // Past fighting2End at 4000, so isOver lets the daily request through.
  passTo(4100);
  // Drops what was sent so far, so that the request found below can only be a new one.
  sent.length = 0;
  dailyRequests.start();
  pass(1);
  expect(sent).toContainEqual(["legion_battle_overview"]);
  LegionBattleSeasonPto.rpc_client_legion_battle_turn({ state: SeasonState.SignUp, turn: 2, stateTime });
  // With isSigned 0 getTurn falls from 2 to 0, and the open dialog listens for this status.
  LegionBattlePto.rpc_client_legion_battle_legion_status({
    isSigned: 0,
    isCanBattle: 0,
    rewardStatus: [0, 0],
  });
  expect({ before, after: hasSecond() }).toEqual({ before: true, after: false });
});

test("no dot of the contest outlasts the membership", async () => {
  await openSeason(SeasonState.Fight2, 3200, [1, 0]);
  expect(isRedDot(RedDotConfig.LEGION_BATTLE_REWARD)).toBe(true);
  join("");
  // Without a pair there is no enemy side, for which membersOf gives an empty list.
  expect({ isRed: isRedDot(RedDotConfig.LEGION_BATTLE), enemies: LegionBattlePto.getEnemyMembers() }).toEqual(
    { isRed: false, enemies: [] },
  );
});

// Status 1 marks the reward that waits, so the button asks for turn 2 in the first row and for
// turn 1 in the second. Only result 1 turns it into a claimed one.
test.each([
  [[2, 1], 2, 1, true, []],
  [[1, 0], 1, 2, false, ["领取失败"]],
])(
  "with rewards %j, the answer for turn %i with result %i shows as claimed: %s",
  async (status, turn, result, isClaimed, said) => {
    const { sent, tips } = await openSeason(SeasonState.Fight2, 3200, status);
    await open(ViewConfig.LEGION_BATTLE_MAIN);
    press("btnGet");
    expect(sent.at(-1)).toEqual(["legion_battle_get_reward", turn]);
    LegionBattlePto.rpc_client_legion_battle_get_reward(turn, result);
    expect({ isTaken: engine.scene.seek("taken")?.active, tips }).toEqual({ isTaken: isClaimed, tips: said });
  },
);

test("a refused challenge is told as one, and never as the answer to signing up", async () => {
  const { sent, tips } = await openSeason(SeasonState.Fight, 2500);
  await open(ViewConfig.LEGION_BATTLE_MAIN, { selectedId: 1 });
  // Would add "signed" to the tips if the refusal came as a sign-up result; the exact comparison
  // below then fails.
  EventManager.Instance.on(EventConfig.LEGION_BATTLE_SIGN_RESULT, () => tips.push("signed"), {});
  press("btnFight");
  expect(sent.at(-1)).toEqual(["legion_battle_attack", 2]);
  LegionBattlePto.rpc_client_legion_battle_attack(0);
  expect(tips).toEqual(["当前无法挑战该对手"]);
});

test("a window names its last day only when that is another", () => {
  // Date carries hours past 23 into the next day: 44 is 24 + 20, hence Sunday at 20:00. Dividing
  // by 1000 turns milliseconds into the seconds of server time.
  const saturday = (hour: number) => new Date(2026, 2, 7, hour).getTime() / 1000;
  expect([windowText(saturday(20), saturday(44)), windowText(saturday(10), saturday(22))]).toEqual([
    "周六20:00至周日20:00",
    "周六10:00至22:00",
  ]);
});
