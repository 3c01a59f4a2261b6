import {
  int,
  list,
  maybe,
  named,
  nickname,
  once,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";
import { person } from "../protocol";

/** Beginnings and ends of the phases of a legion battle, in server seconds. */
export const BattleTimes = record("legion_battle_time_t", {
  signStart: int,
  signEnd: int,
  groupStart: int,
  groupEnd: int,
  fightingStart: int,
  fightingEnd: int,
  group2Start: int,
  group2End: int,
  fighting2Start: int,
  fighting2End: int,
});
export type BattleTimes = Value<typeof BattleTimes>;

/** A season of the legion battle. */
export const BattleSeason = record("legion_battle_turn_t", {
  /** One of `SeasonState`. */
  state: int,
  /** Counts the seasons; 0 while none runs. */
  turn: int,
  stateTime: BattleTimes,
});
export type BattleSeason = Value<typeof BattleSeason>;

/** A player of one of the two legions. */
export const BattlePlayer = record("legion_battle_player_t", { ...person, lid: text });
export type BattlePlayer = Value<typeof BattlePlayer>;

/** How somebody who takes part has fared in this turn. */
export const BattleMember = record("legion_battle_member_t", {
  uid: userId,
  /** Challenges used. */
  atkCnt: int,
  /** Challenges that the player has made against this member. */
  myAtkCnt: int,
  /** One of `DefenderState`. */
  status: int,
  /** Destruction in percent. */
  score: int,
  atkWinCnt: int,
  defWinCnt: int,
  defFailCnt: int,
  /** Sum of the forces defeated. */
  fightGetForce: list(int),
});
export type BattleMember = Value<typeof BattleMember>;

/** One side of a turn; its score is the sum of its members'. */
export const BattleLegion = record("legion_battle_legion_t", {
  lid: text,
  name: nickname,
  icon: text,
  force: list(int),
  score: int,
});
export type BattleLegion = Value<typeof BattleLegion>;

/** The player's legion, its opponent once it has one, and its best member. */
export const BattlePair = record("legion_battle_pair_t", {
  my: BattleLegion,
  enemy: maybe(BattleLegion),
  myMVP: maybe(BattleMember),
});
export type BattlePair = Value<typeof BattlePair>;

/** The player's legion in this season. */
export const BattleStatus = record("legion_battle_status_t", {
  isSigned: int,
  /** 1 while it takes part in a running fight phase. */
  isCanBattle: int,
  /** One of `RewardState` for each of the two turns. */
  rewardStatus: list(int),
});
export type BattleStatus = Value<typeof BattleStatus>;

/** One challenge. */
export const BattleReport = record("legion_battle_report_t", {
  atker: userId,
  defer: userId,
  atkForce: list(int),
  defForce: list(int),
  /** Shields taken; all three are the attacker's win. */
  star: int,
  fightTime: int,
});
export type BattleReport = Value<typeof BattleReport>;

/** How a turn has ended; `outcome` is one of `TurnOutcome`. */
export const TurnResult = record("legion_battle_result_t", {
  outcome: int,
  my: BattleLegion,
  enemy: maybe(BattleLegion),
});
export type TurnResult = Value<typeof TurnResult>;

/** What a member has added to it. */
export const MemberResult = record("legion_battle_result_player_t", {
  uid: userId,
  name: nickname,
  avatar: text,
  lordLv: int,
  score: int,
});
export type MemberResult = Value<typeof MemberResult>;

/** 1 or 2. */
const turn = named("turn", int);

export const calls = procedures({
  /** Answered with the five calls below, in their order. */
  rpc_server_legion_battle_overview: repeatable(),
  rpc_client_legion_battle_turn: [BattleSeason],
  rpc_client_legion_battle_legion_pair: [BattlePair],
  rpc_client_legion_battle_player_info: [list(BattlePlayer)],
  rpc_client_legion_battle_member_info: [list(BattleMember)],
  rpc_client_legion_battle_legion_status: [BattleStatus],

  rpc_server_legion_battle_sign: once("rpc_client_legion_battle_sign"),
  rpc_client_legion_battle_sign: [result("报名失败，军团未达到报名条件")],
  rpc_server_legion_battle_attack: once("rpc_client_legion_battle_attack", named("target", userId)),
  rpc_client_legion_battle_attack: [result("当前无法挑战该对手")],
  rpc_client_legion_battle_update_member: [BattleMember],
  rpc_server_legion_battle_get_reward: onceEach("rpc_client_legion_battle_get_reward", turn),
  rpc_client_legion_battle_get_reward: [turn, result("领取失败", 1)],
  rpc_server_legion_battle_report: repeatable(turn),
  rpc_client_legion_battle_report: [
    turn,
    named("attacks", list(BattleReport)),
    named("defences", list(BattleReport)),
  ],
  rpc_server_legion_battle_fight_result: repeatable(turn),
  rpc_client_legion_battle_fight_result: [turn, TurnResult, list(MemberResult)],
});
