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

/** A pool that generals are drawn from. */
export const RecruitPoolInfo = record("recruit_info_t", {
  /** Key of `info_recruit`. */
  recruitId: int,
  /** Seconds until a single draw is free: 0 now, −1 never. */
  freeRemainTime: int,
  /** Templates of the generals that the player wishes for. */
  wishList: list(int),
  /** 1 once the rewards for drawing often come from the table that repeats. */
  isInCir: int,
  /** Key of the next such reward, and the draws that count towards it. */
  getCountRewardId: int,
  recruitCount: int,
});
export type RecruitPoolInfo = Value<typeof RecruitPoolInfo>;

export const calls = procedures({
  rpc_server_recruit_info: repeatable(),
  rpc_client_recruit_info: [list(RecruitPoolInfo)],
  rpc_server_recruit: once("rpc_client_recruit", named("recruitId", int), named("count", int)),
  rpc_client_recruit: [named("count", int), result("点将失败", 1)],
  rpc_server_recruit_wish_list: repeatable(named("recruitId", int), named("wishList", list(int))),
  rpc_client_recruit_wish_list: [result("心愿设置失败", 1)],
  rpc_server_recruit_count_reward: once("rpc_client_recruit_count_reward"),
  rpc_client_recruit_count_reward: [result("领取失败")],
});
