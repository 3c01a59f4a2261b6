import { int, list, named, procedures, record, text, userId, type Value } from "@/startup/rpc/vocabulary";

/** The player's place in a legion. */
export const LegionStatus = record("legion_my_status_t", {
  /** "" while the player is in no legion. */
  legionId: text,
  /** One of `Legion_Position`. */
  pos: int,
  /** Sign-ins of this day. */
  signCnt: int,
  icon: text,
});
export type LegionStatus = Value<typeof LegionStatus>;

/** A red packet that a member has given to the legion. */
export const RedPacket = record("legion_redpack_t", { packId: int, uid: userId, name: text, avatar: text });
export type RedPacket = Value<typeof RedPacket>;

/** A member who asks the legion to speed up the forge, until that server time in seconds. */
export const HelpInfo = record("legion_help_t", { uid: userId, endTime: int });
export type HelpInfo = Value<typeof HelpInfo>;

/** The player's fights against the legion's boss. */
export const LegionBossInfo = record("legion_boss_info_t", {
  /** Key of `info_legion_boss`. */
  targetBoss: int,
  lastChallengeTimes: int,
  /** Damage boxes ready to open. */
  reward: int,
});
export type LegionBossInfo = Value<typeof LegionBossInfo>;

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

/** A season of the legion battle. */
export const BattleSeason = record("legion_battle_turn_t", {
  /** The phase. */
  state: int,
  /** 0 while no season runs. */
  turn: int,
  stateTime: BattleTimes,
});
export type BattleSeason = Value<typeof BattleSeason>;

/** From when to when, in server seconds. */
const TimeSpan = record("time_span_t", { startTs: int, endTs: int });

/** A turn of the legion brawl: battle, then settlement. */
export const BrawlTurn = record("legion_brawl_turn_t", {
  /** 0 between two turns, 2 in the battle, 3 in the settlement. */
  state: int,
  battleTs: TimeSpan,
  settleTs: TimeSpan,
});
export type BrawlTurn = Value<typeof BrawlTurn>;

/** The player in the legion brawl. */
export const BrawlUser = record("legion_brawl_user_t", {
  score: int,
  /** Matches that the player may still begin. */
  tili: int,
  /** The legion that is attacked now; "" when there is none. */
  enemyLid: text,
});
export type BrawlUser = Value<typeof BrawlUser>;

/** Places of the player and of the legion in the legion brawl; 0 for none. */
export const BrawlRank = record("legion_brawl_rank_t", { canJoin: int, rankNo: int, legionRankNo: int });
export type BrawlRank = Value<typeof BrawlRank>;

export const calls = procedures({
  rpc_server_legion_my_status: [],
  rpc_client_legion_my_status: [LegionStatus],
  rpc_server_legion_active_info: [],
  rpc_client_legion_active_info: [named("giftBought", int), named("active", int)],
  rpc_server_legion_active_drawed: [],
  rpc_client_legion_active_drawed: [named("scores", list(int))],

  rpc_client_legion_redpack_list: [named("dailyCnt", int), list(RedPacket)],
  rpc_server_legion_redpack_draw: [named("packId", int)],
  rpc_client_legion_redpack_draw: [named("packId", int), named("result", int)],

  rpc_client_legion_help_info: [list(HelpInfo)],
  rpc_server_legion_help_do_help_all: [],
  rpc_server_legion_help_send_help: [],

  rpc_server_legion_boss_info: [],
  rpc_client_legion_boss_info: [LegionBossInfo],

  rpc_server_legion_battle_overview: [],
  rpc_client_legion_battle_turn: [BattleSeason],

  rpc_server_legion_brawl_turn_info: [],
  rpc_client_legion_brawl_turn_info: [BrawlTurn],
  /** A flag of 1 comes back with the rank and opens the brawl's screen. */
  rpc_server_legion_brawl_user_info: [named("flag", int)],
  rpc_client_legion_brawl_user_info: [named("flag", int), BrawlUser],
  rpc_client_legion_brawl_user_rank: [named("flag", int), BrawlRank],
});
