import { int, list, named, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** A tactic of the player; level 0 is not yet active. */
export const ZhanfaInfo = record("zhanfa_info_t", { zfid: int, lv: int });
export type ZhanfaInfo = Value<typeof ZhanfaInfo>;

/** How far the player's seals have grown: levels within a step. */
export const JiangyinDevInfo = record("jiangyin_dev_info_t", { step: int, level: int, exp: int });
export type JiangyinDevInfo = Value<typeof JiangyinDevInfo>;

export const JiangyinInfo = record("jiangyin_info_t", { idx: int, isUnlock: int });
export type JiangyinInfo = Value<typeof JiangyinInfo>;

/** All seals; `useJiangyin` is the one in use. */
export const JiangyinTotalInfo = record("jiangyin_total_info_t", {
  jiangYinList: list(JiangyinInfo),
  devInfo: JiangyinDevInfo,
  useJiangyin: int,
});
export type JiangyinTotalInfo = Value<typeof JiangyinTotalInfo>;

/** The appraisal of treasures; `recruitCount` draws count towards a certain prize. */
export const TreasureRecruitInfo = record("treasure_recruit_info_t", { recruitCount: int });
export type TreasureRecruitInfo = Value<typeof TreasureRecruitInfo>;

/** A treasure of the player: a key of `info_treasure`; it has no star right after it was composed. */
export const TreasureInfo = record("treasure_info_t", { tid: int, star: int, grade: int, force: list(int) });
export type TreasureInfo = Value<typeof TreasureInfo>;

export const calls = procedures({
  rpc_client_zhanfa_list: [list(ZhanfaInfo)],

  rpc_client_jiangyin_total_info: [JiangyinTotalInfo],

  rpc_client_treasure_all_info: [list(TreasureInfo)],
  rpc_server_treasure_recruit_info: [],
  rpc_client_treasure_recruit_info: [TreasureRecruitInfo],
  rpc_server_treasure_recruit: [named("count", int)],
});
