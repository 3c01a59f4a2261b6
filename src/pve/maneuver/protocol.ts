import {
  int,
  list,
  named,
  nickname,
  once,
  procedures,
  record,
  repeatable,
  result,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** Another player; the force is a large number. */
const rival = { uid: userId, name: nickname, avatar: text, force: list(int) };

/** Somebody whom the player may challenge. */
export const ManeuverOpponent = record("maneuver_opponent_t", { ...rival, score: int });
export type ManeuverOpponent = Value<typeof ManeuverOpponent>;

/** `winFlag` of a report. */
export enum DuelEnd {
  LOST = 1,
  WON = 2,
}

/** A duel that has been fought. */
export const ManeuverReport = record("maneuver_report_t", {
  repId: int,
  ...rival,
  winFlag: int,
  /** Server time in seconds. */
  createTs: int,
  /** What it did to the player's score. */
  scoreDelta: int,
  /** 0 until the player has taken revenge. */
  isRevenge: int,
});
export type ManeuverReport = Value<typeof ManeuverReport>;

/** One side's score after a duel, and by how much it has changed. */
export const ManeuverScoreChange = record("maneuver_score_change_t", {
  avatar: text,
  name: nickname,
  score: int,
  delta: int,
});
export type ManeuverScoreChange = Value<typeof ManeuverScoreChange>;

const rivalId = named("uid", userId);
const isRevenge = named("isRevenge", int);
const repId = named("repId", int);

export const calls = procedures({
  rpc_server_maneuver_fight_list: repeatable(),
  rpc_client_maneuver_fight_list: [list(ManeuverOpponent)],
  rpc_server_maneuver_refresh_fight_list: once("rpc_client_maneuver_refresh_fight_list"),
  rpc_client_maneuver_refresh_fight_list: [result("刷新失败")],
  rpc_server_maneuver_report_info: repeatable(),
  rpc_client_maneuver_report_info: [list(ManeuverReport)],
  rpc_server_maneuver_start_fight: once("rpc_client_maneuver_start_fight", rivalId, isRevenge, repId),
  rpc_client_maneuver_start_fight: [rivalId, isRevenge, repId, result("暂时无法挑战")],
  rpc_client_maneuver_score_delta: [named("own", ManeuverScoreChange), named("other", ManeuverScoreChange)],
});
