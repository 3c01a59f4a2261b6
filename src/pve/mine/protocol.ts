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

/** One place of a mine, which the owner's miners haul towards +total and a robber's towards −total. */
export const MinePoint = record("mine_point_t", {
  /** Key of `info_collection`. */
  mineTmp: int,
  /** 0 while there is something to gain, 1 once the owner has it, 2 once a robber has. */
  isEnd: int,
  /** The progress at `lastUpdateTime`, in server seconds. */
  totalProcess: int,
  lastUpdateTime: int,
  /** Progress a second; below 0 the robber is ahead. */
  totalSpeed: int,
  /** Server time in seconds at which the stronger side has it; 0 while nobody works. */
  endTime: int,
  /** Miners of the owner, and of the robber. */
  dispatchNum: int,
  robNum: int,
  /** Area of the robber; "" when there is none. */
  robOneId: text,
  robName: nickname,
  /** Robbers whom the owner has seen here. */
  redList: list(text),
  ownerPower: int,
  robPower: int,
  /** Heads of the two sides. */
  mineOwnerIcon: text,
  robberOwnerIcon: text,
});
export type MinePoint = Value<typeof MinePoint>;

/** Miners of the player at the point `idx` of the area `oneId`; `endTime` is 0 while it does not move. */
export const MinerGroup = record("mine_dispatch_t", { oneId: text, idx: int, num: int, endTime: int });
export type MinerGroup = Value<typeof MinerGroup>;

/** A player's mine. */
export const MineInfo = record("mine_info_t", {
  /** The area's id; its part after "_" is the owner's uid. */
  ownerOneId: text,
  ownerId: userId,
  ownerName: nickname,
  ownerGrade: int,
  /** Requests name a point by its place in this list, from 0. */
  publicMines: list(MinePoint),
  /** The exclusive points, which nobody can rob. */
  proMines: list(MinePoint),
  /** The player's groups, wherever they work; in the own area only. */
  disInfos: list(MinerGroup),
  buyMinerNum: int,
  energy: int,
  /** Refreshes paid for, and exclusive points unlocked. */
  refreshMineTimes: int,
  proNum: int,
});
export type MineInfo = Value<typeof MineInfo>;

/** What the rob list tells of a point. */
export const PointSummary = record("mine_point_summary_t", { mineTmp: int, isEnd: int });
export type PointSummary = Value<typeof PointSummary>;

/** An area on the rob list. */
export const RobTarget = record("mine_match_area_t", {
  oneId: text,
  name: nickname,
  grade: int,
  icon: text,
  mineTmp: list(PointSummary),
});
export type RobTarget = Value<typeof RobTarget>;

/** The areas that the player may rob: those nearby and those of enemies. */
export const RobList = record("mine_match_info_t", {
  infos: list(RobTarget),
  antiInfos: list(RobTarget),
  /** Server time in seconds at which the player last asked for other areas. */
  lastRefreshTime: int,
});
export type RobList = Value<typeof RobList>;

export const MineReward = record("mine_reward_t", { itemId: int, num: int });

/** A line of the mine's log: who (`oneId`) did what in whose area (`targetOneId`, "" for the player's). */
export const MineLogEntry = record("mine_log_entry_t", {
  time: int,
  /** Key of `info_mine_log`. */
  strTmp: int,
  /** Key of `info_collection`. */
  mineTmp: int,
  rewards: list(MineReward),
  oneId: text,
  name: nickname,
  icon: text,
  targetOneId: text,
  targetOneName: nickname,
  targetOneIcon: text,
});
/** The client writes `canAnti` 2 into an entry whose revenge is done. */
export type MineLogEntry = Value<typeof MineLogEntry> & { canAnti?: number };

export const MineLog = record("mine_log_t", { infos: list(MineLogEntry), lastReadTime: int });
export type MineLog = Value<typeof MineLog>;

const areaId = named("areaId", text);
const index = named("index", int);

export const calls = procedures({
  rpc_server_mine_info: repeatable(),
  rpc_client_mine_info: [MineInfo],
  rpc_server_goto_mine_info: repeatable(areaId, named("hasPointEnded", int)),
  rpc_client_goto_mine_info: [named("hasPointEnded", int), MineInfo],
  rpc_server_mine_enter: repeatable(areaId),
  rpc_server_mine_leave: repeatable(),
  rpc_server_mine_red_view: repeatable(index),

  rpc_server_mine_dispatch: onceEach(
    "rpc_client_mine_dispatch",
    areaId,
    named("category", int),
    index,
    named("miners", int),
  ),
  rpc_client_mine_dispatch: [areaId, result("派遣失败", 1)],
  rpc_server_mine_anti_rob: once("rpc_client_mine_anti_rob", index),
  rpc_client_mine_anti_rob: [index, result("驱逐失败")],

  rpc_server_buy_miner: once("rpc_client_buy_miner"),
  rpc_client_buy_miner: [result("购买失败", 1)],
  rpc_server_buy_energy: once("rpc_client_buy_energy"),
  rpc_client_buy_energy: [result("购买失败", 1)],
  rpc_server_unlock_pro_mine: once("rpc_client_unlock_pro_mine"),
  rpc_client_unlock_pro_mine: [result("解锁失败", 1)],
  rpc_server_refresh_all_mine: once("rpc_client_refresh_all_mine"),
  rpc_client_refresh_all_mine: [result("刷新失败", 1)],

  rpc_server_mine_match_info: repeatable(),
  rpc_client_mine_match_info: [RobList],
  rpc_server_mine_match_refresh: once("rpc_client_mine_match_refresh"),
  rpc_client_mine_match_refresh: [named("result", int)],

  rpc_server_mine_log: repeatable(named("page", int)),
  rpc_client_mine_log: [MineLog],
});
