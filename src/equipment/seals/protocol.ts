import {
  choice,
  int,
  list,
  named,
  once,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  type Value,
} from "@/startup/rpc/vocabulary";

/** How far the player's seals have grown: levels within a step. */
export const JiangyinDevInfo = record("jiangyin_dev_info_t", { step: int, level: int, exp: int });
export type JiangyinDevInfo = Value<typeof JiangyinDevInfo>;

/** A seal: a key of `info_print`; `isUnlock` is 1 once it is the player's. */
export const JiangyinInfo = record("jiangyin_info_t", { idx: int, isUnlock: int });
export type JiangyinInfo = Value<typeof JiangyinInfo>;

/** All seals; `useJiangyin` is the one in use. */
export const JiangyinTotalInfo = record("jiangyin_total_info_t", {
  jiangYinList: list(JiangyinInfo),
  devInfo: JiangyinDevInfo,
  useJiangyin: int,
});
export type JiangyinTotalInfo = Value<typeof JiangyinTotalInfo>;

const idx = named("idx", int);

export const calls = procedures({
  rpc_server_jiangyin_total_info: repeatable(),
  rpc_client_jiangyin_total_info: [JiangyinTotalInfo],
  rpc_server_jiangyin_upgrade: once("rpc_client_jiangyin_upgrade", named("quick", int)),
  rpc_client_jiangyin_upgrade: [result("升级失败", 1)],
  rpc_server_jiangyin_upstep: once("rpc_client_jiangyin_upstep"),
  rpc_client_jiangyin_upstep: [result("升阶失败", 1)],
  rpc_server_jiangyin_unlock: onceEach("rpc_client_jiangyin_unlock", idx),
  rpc_client_jiangyin_unlock: [result("解锁失败", 1)],
  rpc_server_jiangyin_use: choice("rpc_client_jiangyin_use", idx),
  rpc_client_jiangyin_use: [idx, result("使用失败", 1)],
});
