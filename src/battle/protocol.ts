import { ItemInfo } from "@/home/items/protocol";
import {
  int,
  list,
  named,
  nickname,
  once,
  procedures,
  record,
  secret,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** Who leads one side of a fight. */
export const FightUserRecord = record("fight_user_t", {
  name: nickname,
  /** "" for the default head. */
  avatar: text,
  /** [high, low] */
  totalForce: list(int),
  grade: int,
});
export type FightUserRecord = Value<typeof FightUserRecord>;

/** A general of one side. */
export const FightGeneralRecord = record("fight_general_t", {
  /** Key of `info_generals`; 0 in a free place of the team. */
  gid: int,
  name: text,
  grade: int,
  star: int,
  headSkinId: int,
  /** Tenths of a tile. */
  bodyRadius: int,
  quality: int,
});
export type FightGeneralRecord = Value<typeof FightGeneralRecord>;

/** The soldiers of one kind that the attacker may deploy. */
export const FightSoldierRecord = record("fight_soldier_t", {
  /** Key of `info_character`. */
  sid: int,
  cnt: int,
  grade: int,
});
export type FightSoldierRecord = Value<typeof FightSoldierRecord>;

/** One side of a fight; only the attacker has soldiers. */
export const FightSideRecord = record("fight_side_t", {
  userInfo: FightUserRecord,
  generals: list(FightGeneralRecord),
  soldiers: list(FightSoldierRecord),
});
export type FightSideRecord = Value<typeof FightSideRecord>;

/** Where the battle server of a fight listens. */
export const FightServerRecord = record("fight_server_t", { url: text });
export type FightServerRecord = Value<typeof FightServerRecord>;

/** How a fight went. */
export const FightResultRecord = record("fight_result_t", {
  battleType: int,
  /** How much of the defence is destroyed, 0 to 100. */
  percent: int,
  star: int,
  /** 1 for each star that is won: the base camp has fallen, everything has, half of it has. */
  starInfoList: list(int),
});
export type FightResultRecord = Value<typeof FightResultRecord>;

/** What some kinds of fight add to their result; it travels as JSON. */
export interface FightResultExt {
  /** Dealt to a boss: a number or [high, low]. */
  totalDamage?: number | number[];
  /** Gained in the crusade. */
  totalAddScore?: number;
  /** 1 when a fight of the defence war ran over midnight. */
  crossDay?: number;
}

export const calls = procedures({
  rpc_client_sfight_loading: [int],
  rpc_client_send_fight_info: [
    named("battleType", int),
    named("roomId", int),
    named("passwd", secret),
    named("attack", FightSideRecord),
    named("defence", FightSideRecord),
    FightServerRecord,
  ],
  rpc_client_fight_plunder: [list(ItemInfo)],
  rpc_client_sfight_fight_reward: [list(ItemInfo), int],
  rpc_client_sfight_user_fight_result: [FightResultRecord, named("endReason", int), named("extJson", text)],
  rpc_client_sfight_user_skip_fight_result: [FightResultRecord, text],

  rpc_server_visit_fight: once("rpc_client_sfight_loading", userId),
  rpc_server_visit_fight_self: once("rpc_client_sfight_loading"),
});
