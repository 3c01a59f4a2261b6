import {
  choice,
  int,
  list,
  named,
  nickname,
  once,
  procedures,
  record,
  repeatable,
  result,
  type Single,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** A number too large for an integer: [high, low]. */
const large = list(int);

const person = { uid: userId, name: nickname, avatar: text, grade: int };

/** A player on a rank board; −1 is the place of one who is not on it. */
const ranked = { rankOrder: int, ...person, lordLv: int };

export const ForceRankRow = record("rank_force_t", { ...ranked, force: large });
export type ForceRankRow = Value<typeof ForceRankRow>;

/** A legion on the board of legions. */
export const LegionRankRow = record("rank_legion_t", {
  rankOrder: int,
  legionId: text,
  name: nickname,
  icon: text,
  grade: int,
  force: large,
});
export type LegionRankRow = Value<typeof LegionRankRow>;

/** A place by progress on the chapter road: `levelId` is a key of `info_pve_pass`. */
export const RoadRankRow = record("rank_pve_t", { ...ranked, levelId: int });
export type RoadRankRow = Value<typeof RoadRankRow>;

/** A place by points, in sieges or in the maneuver. */
export const ScoreRankRow = record("rank_score_t", { ...ranked, score: int });
export type ScoreRankRow = Value<typeof ScoreRankRow>;

export const TrialRankRow = record("rank_trial_t", { ...ranked, force: large, chapterId: int, levelId: int });
export type TrialRankRow = Value<typeof TrialRankRow>;

/** A place on the board of a weekly activity. */
export const ActRankRow = record("rank_act_t", { rankOrder: int, ...person, actVal: int });
export type ActRankRow = Value<typeof ActRankRow>;

/** A place in the defence pavilion: `layerId` is the highest layer passed, 0 or less for none. */
export const PavilionRankRow = record("rank_defence_war_t", { ...ranked, layerId: int });
export type PavilionRankRow = Value<typeof PavilionRankRow>;

/** A place by the damage dealt to today's invader. */
export const InvadeRankRow = record("rank_alien_invade_t", { ...ranked, totalDamage: large });
export type InvadeRankRow = Value<typeof InvadeRankRow>;

/** The season of matched fights. */
export const MatchSeasonInfo = record("match_season_info_t", {
  /** Server time in seconds of the next change: the end of this turn, or the beginning of the season. */
  endTime: int,
  /** 0 while no season runs, 1 during a turn; anything else waits for the season to open. */
  isAct: int,
});
export type MatchSeasonInfo = Value<typeof MatchSeasonInfo>;

/** What the player has left for matched fights. */
export const MatchUserInfo = record("match_user_info_t", {
  /** Tickets held. */
  tili: int,
  /** Tickets bought today. */
  buyTili: int,
  /** Free refreshes of the challengers that are left. */
  refrechCnt: int,
  /** Refreshes paid for today. */
  buyRefreshCnt: int,
  /** Not 0 while a fight of the player's is under way. */
  fightStatus: int,
});
export type MatchUserInfo = Value<typeof MatchUserInfo>;

/** One of the three best of the ladder. */
export const MatchTopRow = record("match_top_t", { rank: int, ...person, force: large });
export type MatchTopRow = Value<typeof MatchTopRow>;

/** Somebody whom the player may challenge, or the player; `fightStatus` is not 0 during a fight. */
export const MatchChallenger = record("match_fighter_t", {
  rank: int,
  ...person,
  force: large,
  fightStatus: int,
});
export type MatchChallenger = Value<typeof MatchChallenger>;

/** A line of the ladder; `rankChange` above 0 means that the player fell. */
export const MatchRankRow = record("match_rank_t", {
  rankOrder: int,
  rank: int,
  ...person,
  force: large,
  rankChange: int,
});
export type MatchRankRow = Value<typeof MatchRankRow>;

/** A matched fight that is over. */
export const MatchReport = record("match_report_t", {
  /** 1 when the player attacked, 2 when the player defended. */
  side: int,
  /** 0 without a result, 1 won, anything else lost. */
  ret: int,
  /** Server time in seconds. */
  createTime: int,
  uid: userId,
  name: nickname,
  avatar: text,
  rankChange: int,
});
export type MatchReport = Value<typeof MatchReport>;

/** Whether the scene of one type of battle is skipped: 1 or 0. */
export const SkipSwitch = record("skip_fight_t", { battleType: int, value: int });
export type SkipSwitch = Value<typeof SkipSwitch>;

/** The places from the first one down, and the player's own. */
const board = <Row>(row: Single<Row>) => [named("board", list(row)), named("mine", row)] as const;

export const calls = procedures({
  rpc_server_fetch_rank_info: repeatable(named("rankType", int)),
  rpc_client_rank_force_info: board(ForceRankRow),
  rpc_client_rank_legion_info: board(LegionRankRow),
  rpc_client_rank_pve_info: board(RoadRankRow),
  rpc_client_rank_pve_adventure_info: board(RoadRankRow),
  rpc_client_rank_pvp_info: board(ScoreRankRow),
  rpc_client_rank_trial_info: board(TrialRankRow),
  rpc_client_rank_trea_hunt_info: board(ActRankRow),
  rpc_client_rank_war_simul_info: board(ActRankRow),
  rpc_client_rank_million_forge_info: board(ActRankRow),
  rpc_client_rank_defence_war_info: board(PavilionRankRow),
  rpc_client_rank_maneuver_info: board(ScoreRankRow),
  rpc_client_rank_alien_invade_info: board(InvadeRankRow),

  rpc_server_match_info: repeatable(),
  rpc_client_match_season_info: [MatchSeasonInfo],
  rpc_client_match_user_info: [MatchUserInfo],
  rpc_server_match_fight_list: repeatable(),
  rpc_client_match_fight_list: [named("rankNo", int), named("rankChange", int), list(MatchChallenger)],
  rpc_server_match_top: repeatable(),
  rpc_client_match_top: [list(MatchTopRow)],
  rpc_server_match_buy_tili: once("rpc_client_match_buy_tili"),
  rpc_client_match_buy_tili: [result("购买失败", 1)],
  rpc_server_match_refresh: once("rpc_client_match_refresh"),
  rpc_client_match_refresh: [result("刷新失败")],
  rpc_server_match_fight: once("rpc_client_match_fight", named("rank", int), named("skip", int)),
  rpc_client_match_fight: [result("暂时无法挑战")],
  rpc_server_match_rank: repeatable(),
  rpc_client_match_rank: [list(MatchRankRow)],
  rpc_server_match_reprot: repeatable(),
  rpc_client_match_report: [list(MatchReport)],

  rpc_server_set_skip_fight: choice(
    "rpc_client_skip_fight_info",
    named("battleType", int),
    named("value", int),
  ),
  rpc_client_skip_fight_info: [list(SkipSwitch)],
});
