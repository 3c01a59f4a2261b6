/*
 * Declares the messages about treasures and the procedures that carry them, built from the shared
 * vocabulary. Requests made with `once` name the client procedure that answers them, while the
 * appraisal info is asked for with `repeatable`. The two records double as TypeScript types, so
 * handlers and messages keep one shape.
 */
import {
  int,
  list,
  named,
  once,
  procedures,
  record,
  repeatable,
  result,
  type Value,
} from "@/startup/rpc/vocabulary";

/** The appraisal of treasures; `recruitCount` draws count towards a certain prize. */
export const TreasureRecruitInfo = record("treasure_recruit_info_t", { recruitCount: int });
export type TreasureRecruitInfo = Value<typeof TreasureRecruitInfo>;

/** A treasure of the player: a key of `info_treasure`; it has no star right after it was composed. */
export const TreasureInfo = record("treasure_info_t", { tid: int, star: int, grade: int, force: list(int) });
export type TreasureInfo = Value<typeof TreasureInfo>;

/**
 * Shared by requests and their answers, so both sides of a call describe the argument alike.
 */
const tid = named("tid", int);
const count = named("count", int);

/**
 * An answer repeats the treasure or count of its request, and its `result` carries the text for a
 * failure.
 */
export const calls = procedures({
  rpc_client_treasure_all_info: [list(TreasureInfo)],
  rpc_client_treasure_info: [TreasureInfo],

  rpc_server_treasure_compose: once("rpc_client_treasure_compose", tid),
  rpc_client_treasure_compose: [tid, result("合成失败", 1)],
  rpc_server_treasure_up_star: once("rpc_client_treasure_up_star", tid),
  rpc_client_treasure_up_star: [tid, result("升星失败", 1)],
  rpc_server_treasure_upgrade: once("rpc_client_treasure_upgrade", tid),
  rpc_client_treasure_upgrade: [tid, result("升级失败", 1)],
  rpc_server_treasure_convert: once("rpc_client_treasure_convert", tid, count),
  rpc_client_treasure_convert: [tid, result("转换失败")],

  rpc_server_treasure_recruit_info: repeatable(),
  rpc_client_treasure_recruit_info: [TreasureRecruitInfo],
  rpc_server_treasure_recruit: once("rpc_client_treasure_recruit", count),
  rpc_client_treasure_recruit: [count, result("鉴定失败", 1)],
});
