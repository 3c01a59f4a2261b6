import {
  int,
  list,
  maybe,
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

/** The crusade's window in server seconds, this one or the next; both ends belong to it. */
export const YzActInfo = record("fight_alien_info_t", {
  actStartTime: int,
  actEndTime: int,
  /** Server time in seconds from which the player may attack again. */
  nextFightTime: int,
  /** Places on the boards; 0 for none. */
  legionRank: int,
  playerRank: int,
});
export type YzActInfo = Value<typeof YzActInfo>;

/** `hpPercent` of an enemy who is unhurt. */
export const FULL_LIFE = 10000;

/** An enemy in the room. */
export const YzMonsterInfo = record("fight_alien_monster_t", {
  /** Key of `info_yz_enemy`. */
  idx: int,
  hpPercent: int,
  isDead: int,
  /** 1 while somebody fights him. */
  isFight: int,
  /** Server time in seconds at which he comes back; 0 for never. */
  recoverTime: int,
});
export type YzMonsterInfo = Value<typeof YzMonsterInfo>;

/** The room in which some players fight together; the next wave comes at a server time in seconds. */
export const YzRoomInfo = record("fight_alien_room_t", {
  monsterInfos: list(YzMonsterInfo),
  nextWaveTime: int,
});
export type YzRoomInfo = Value<typeof YzRoomInfo>;

export const YzRoomPlayer = record("fight_alien_player_t", { uid: userId, name: nickname, avatar: text });
export type YzRoomPlayer = Value<typeof YzRoomPlayer>;

/** A general who fights for an enemy. */
export const YzGeneral = record("fight_alien_general_t", { gTmpId: int, grade: int, hpPercent: int });
export type YzGeneral = Value<typeof YzGeneral>;

/** An enemy from close by; the force is a large number. */
export const YzEnemyDetail = record("fight_alien_monster_detail_t", {
  idx: int,
  force: list(int),
  generals: list(YzGeneral),
});
export type YzEnemyDetail = Value<typeof YzEnemyDetail>;

export const YzTopRow = record("fight_alien_top_t", { rankOrder: int, name: nickname });
export type YzTopRow = Value<typeof YzTopRow>;

/** A place on a board, −1 for none; the score is a large number. */
const ranked = { rankOrder: int, name: nickname, totalScore: list(int) };
export const YzPlayerRow = record("rank_fight_alien_player_t", {
  ...ranked,
  uid: userId,
  avatar: text,
  grade: int,
});
export type YzPlayerRow = Value<typeof YzPlayerRow>;
export const YzLegionRow = record("rank_fight_alien_legion_t", { ...ranked, icon: text });
export type YzLegionRow = Value<typeof YzLegionRow>;
export type YzRankRow = YzPlayerRow | YzLegionRow;

const enemy = named("idx", int);

export const calls = procedures({
  rpc_server_fight_alien_info: repeatable(),
  rpc_client_fight_alien_info: [YzActInfo],

  rpc_server_fight_alien_room: repeatable(),
  rpc_client_fight_alien_room_info: [YzRoomInfo],
  rpc_client_fight_alien_room_player_info: [list(YzRoomPlayer)],
  rpc_client_fight_alien_room_player_add: [YzRoomPlayer],
  rpc_server_fight_alien_leave_room: repeatable(),
  rpc_server_fight_alien_room_update_info: repeatable(enemy),
  rpc_client_fight_alien_room_update_info: [YzMonsterInfo],
  rpc_server_fight_alien_monster_detail: repeatable(enemy),
  rpc_client_fight_alien_monster_detail: [YzEnemyDetail],
  rpc_server_fight_alien_fight: once("rpc_client_fight_alien_fight", enemy),
  rpc_client_fight_alien_fight: [result("暂时无法挑战")],

  rpc_server_fetch_fight_alien_player_small_rank: repeatable(),
  rpc_client_rank_fight_alien_player_small_info: [list(YzTopRow)],
  rpc_client_rank_fight_alien_legion_info: [
    named("board", list(YzLegionRow)),
    named("mine", maybe(YzLegionRow)),
  ],
  rpc_client_rank_fight_alien_player_info: [
    named("board", list(YzPlayerRow)),
    named("mine", maybe(YzPlayerRow)),
  ],
  rpc_server_fight_alien_legion_reward: once("rpc_client_fight_alien_legion_reward"),
  rpc_client_fight_alien_legion_reward: [result("领取失败")],
});
