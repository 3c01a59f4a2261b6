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

/** The legion's boss of this day, and the player's fights against it. */
export const LegionBossInfo = record("legion_boss_info_t", {
  /** Key of `info_legion_boss`. */
  targetBoss: int,
  /** Challenges left. */
  lastChallengeTimes: int,
  /** Damage boxes ready to open. */
  reward: int,
  totalDamage: list(int),
  /** Cheers that the player has bought, for coins and for yuanbao. */
  coinCheerTimes: int,
  goldCheerTimes: int,
  /** Server times in seconds at which the legion's cheers began. */
  cheers: list(int),
});
export type LegionBossInfo = Value<typeof LegionBossInfo>;

/** A member's damage. */
export const BossRankRow = record("legion_boss_rank_t", {
  uid: userId,
  rank: int,
  name: nickname,
  grade: int,
  avatar: text,
  totalDamage: list(int),
});
export type BossRankRow = Value<typeof BossRankRow>;

/** One of `CheerKind`. */
const kind = named("kind", int);

export const calls = procedures({
  rpc_server_legion_boss_info: repeatable(),
  rpc_client_legion_boss_info: [LegionBossInfo],
  rpc_server_legion_boss_rank: repeatable(),
  rpc_client_legion_boss_rank: [list(BossRankRow)],
  rpc_server_legion_boss_fight: once("rpc_client_legion_boss_fight"),
  rpc_client_legion_boss_fight: [result("暂时无法挑战")],
  rpc_server_legion_boss_cheer: onceEach("rpc_client_legion_boss_cheer", kind),
  rpc_client_legion_boss_cheer: [result("鼓舞失败"), kind],
  rpc_server_legion_boss_reward: once("rpc_client_legion_boss_reward"),
  rpc_client_legion_boss_reward: [result("领取失败")],
});
