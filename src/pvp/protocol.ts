import { int, list, named, procedures, record, text, userId, type Value } from "@/startup/rpc/vocabulary";

/** The season of matched fights. */
export const MatchSeasonInfo = record("match_season_info_t", {
  /** Server time in seconds of the next change: the end of this turn, or the beginning of the season. */
  endTime: int,
  /** 0 while no season runs, 1 during a turn. */
  isAct: int,
});
export type MatchSeasonInfo = Value<typeof MatchSeasonInfo>;

/** A player on a rank board; −1 is the place of one who is not on it. */
const ranked = { rankOrder: int, uid: userId, name: text, avatar: text, grade: int };

export const ManeuverRankRow = record("rank_maneuver_t", { ...ranked, lordLv: int, score: int });
export type ManeuverRankRow = Value<typeof ManeuverRankRow>;

/** A place on the board of a weekly activity. */
export const ActRankRow = record("rank_act_t", { ...ranked, actVal: int });
export type ActRankRow = Value<typeof ActRankRow>;

const actBoard = [named("board", list(ActRankRow)), named("mine", ActRankRow)] as const;

export const calls = procedures({
  rpc_server_match_info: [],
  rpc_client_match_season_info: [MatchSeasonInfo],

  rpc_server_fetch_rank_info: [named("rankType", int)],
  rpc_client_rank_maneuver_info: [named("board", list(ManeuverRankRow)), named("mine", ManeuverRankRow)],
  rpc_client_rank_trea_hunt_info: actBoard,
  rpc_client_rank_war_simul_info: actBoard,
  rpc_client_rank_million_forge_info: actBoard,
});
