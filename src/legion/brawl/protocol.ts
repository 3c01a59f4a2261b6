import {
  int,
  list,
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

/** From when to when, in server seconds. */
const TimeSpan = record("time_span_t", { startTs: int, endTs: int });

/** A game server that takes part. */
const Host = record("legion_brawl_host_t", { name: text });

/** A turn of the legion brawl: battle, then settlement. */
export const BrawlTurn = record("legion_brawl_turn_t", {
  /** One of `BrawlState`. */
  state: int,
  battleTs: TimeSpan,
  settleTs: TimeSpan,
  hosts: list(Host),
});
export type BrawlTurn = Value<typeof BrawlTurn>;

/** The player in the legion brawl. */
export const BrawlUser = record("legion_brawl_user_t", {
  score: int,
  /** Matches that the player may still begin. */
  tili: int,
  /** Server time in seconds at which the next one comes back; 0 when none is due. */
  tlRecoverTs: int,
  /** The legion that is attacked now; "" when there is none. */
  enemyLid: text,
  /** One of `RewardState`, for the player's place and for the legion's. */
  ownerReward: int,
  legionReward: int,
});
export type BrawlUser = Value<typeof BrawlUser>;

/** Places of the player and of the legion in the legion brawl; 0 for none. */
export const BrawlRank = record("legion_brawl_rank_t", {
  /** 1 when the player takes part in this turn. */
  canJoin: int,
  rankNo: int,
  legionScore: int,
  legionRankNo: int,
});
export type BrawlRank = Value<typeof BrawlRank>;

const attack = {
  name: nickname,
  icon: text,
  host: Host,
  /** Members of that legion, and how many of them the player has beaten. */
  totalMember: int,
  killCnt: int,
  /** What the attack has brought. */
  score: int,
};

/** The legion that the player attacks, and how the attack stands. */
export const BrawlEnemy = record("legion_brawl_enemy_t", {
  ...attack,
  /** The attack ends at 0. */
  vigor: int,
  /** The boost chosen for it, from 1; 0 before the choice. */
  propIdx: int,
  /** The player's fights in this turn. */
  fightCnt: int,
});
export type BrawlEnemy = Value<typeof BrawlEnemy>;

/** A member of that legion who is offered for the next challenge, with the score for beating him. */
export const BrawlRival = record("legion_brawl_battle_t", { ...person, score: int });
export type BrawlRival = Value<typeof BrawlRival>;

/** An attack that is over. */
export const BrawlMatchEnd = record("legion_brawl_match_end_t", attack);
export type BrawlMatchEnd = Value<typeof BrawlMatchEnd>;

/** One side of the last fight: what it has won or lost, and what it has in all. */
export const BrawlFighter = record("legion_brawl_result_t", {
  avatar: text,
  name: nickname,
  score: int,
  totalScore: int,
});
export type BrawlFighter = Value<typeof BrawlFighter>;

/** What a boost adds to an attribute of `info_buff_desc`, in hundredths of a percent. */
export const BrawlAttr = record("legion_brawl_property_t", { id: text, value: int });
export type BrawlAttr = Value<typeof BrawlAttr>;

const ranked = { rankOrder: int, name: nickname, score: int, host: Host };

/** Rows of the two boards. */
export const BrawlPersonRow = record("rank_legion_brawl_person_t", {
  ...ranked,
  uid: userId,
  avatar: text,
  lordLv: int,
});
export type BrawlPersonRow = Value<typeof BrawlPersonRow>;
export const BrawlLegionRow = record("rank_legion_brawl_legion_t", { ...ranked, legionId: text, icon: text });
export type BrawlLegionRow = Value<typeof BrawlLegionRow>;

const ok = named("ok", int);
const flag = named("flag", int);
/** One of `BrawlLadder`. */
const ladder = named("type", int);

export const calls = procedures({
  rpc_server_legion_brawl_turn_info: repeatable(),
  rpc_client_legion_brawl_turn_info: [BrawlTurn],
  /** A flag of 1 comes back with the rank and opens the brawl's screen. */
  rpc_server_legion_brawl_user_info: repeatable(flag),
  rpc_client_legion_brawl_user_info: [flag, BrawlUser],
  rpc_client_legion_brawl_user_rank: [flag, BrawlRank],

  rpc_server_legion_brawl_match_enemy: once("rpc_client_legion_brawl_match_enemy"),
  rpc_client_legion_brawl_match_enemy: [result("匹配失败")],
  rpc_server_legion_brawl_enemy_info: repeatable(),
  rpc_client_legion_brawl_enemy_info: [BrawlEnemy],
  rpc_client_legion_brawl_battle_list: [list(BrawlRival)],
  rpc_server_legion_brawl_select_prop: once("rpc_client_legion_brawl_select_prop", named("propIdx", int)),
  rpc_client_legion_brawl_select_prop: [named("propIdx", int), result("选择失败")],
  rpc_server_legion_brawl_property: repeatable(),
  rpc_client_legion_brawl_property: [list(BrawlAttr)],

  rpc_server_legion_brawl_fight: once(
    "rpc_client_legion_brawl_fight",
    named("uid", userId),
    named("skipFight", int),
  ),
  rpc_client_legion_brawl_fight: [
    result("暂时无法挑战"),
    named("uid", userId),
    named("skipped", int),
    named("vigor", int),
  ],
  rpc_client_legion_brawl_battle_result: [named("mine", BrawlFighter), named("enemy", BrawlFighter)],
  rpc_client_legion_brawl_battle_score: [named("score", int)],
  /** Fights on until the attack is over. */
  rpc_server_legion_brawl_one_key_fight: once("rpc_client_legion_brawl_match_end"),
  rpc_client_legion_brawl_match_end: [BrawlMatchEnd],
  rpc_client_legion_brawl_confire_match_end: [ok],

  rpc_server_legion_brawl_person_rank: repeatable(),
  rpc_client_legion_brawl_person_rank: [named("board", list(BrawlPersonRow)), named("mine", BrawlPersonRow)],
  rpc_server_legion_brawl_legion_rank: repeatable(),
  rpc_client_legion_brawl_legion_rank: [named("board", list(BrawlLegionRow)), named("mine", BrawlLegionRow)],
  rpc_server_legion_brawl_get_reward: onceEach("rpc_client_legion_brawl_get_reward", ladder),
  rpc_client_legion_brawl_get_reward: [ladder, result("领取失败")],
});
