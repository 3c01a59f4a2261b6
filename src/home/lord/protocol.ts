import { MagicalInfo } from "@/forge/protocol";
import { GeneralProperty, GeneralRecord } from "@/generals/protocol";
import {
  int,
  list,
  named,
  nickname,
  once,
  procedures,
  record,
  repeatable,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** The player's rank as a lord. */
export const LordInfo = record("lord_info_t", {
  /** Key of `info_zhugong_lv`. */
  lv: int,
  /** Steps of the guide that a promotion starts. */
  guideIds: list(int),
});
export type LordInfo = Value<typeof LordInfo>;

/** What others see of a player. */
export const PlayerCard = record("player_card_t", {
  uid: userId,
  name: nickname,
  avatar: text,
  grade: int,
  /** Rank as a lord. */
  lordLv: int,
  /** [high, low] */
  force: list(int),
  serverName: text,
  /** "" when in no legion. */
  legionId: text,
  legionName: nickname,
  legionLv: int,
  legionMemCnt: int,
  legionIcon: text,
});
export type PlayerCard = Value<typeof PlayerCard>;

/** A player, or a robot, with the team that would fight. */
export const PlayerLineUp = record("player_line_up_t", {
  vinfo: PlayerCard,
  /** The four places of the team; a free one has no `gid`. */
  gis: list(GeneralRecord),
  /** The attributes of each. */
  pis: list(GeneralProperty),
});
export type PlayerLineUp = Value<typeof PlayerLineUp>;

/** The magicals of a team, and which of them each general carries, by fight type; "" for none. */
export const PlayerMagicals = record("player_magicals_t", {
  mis: list(MagicalInfo),
  atkSbs: list(text),
  defSbs: list(text),
  decSbs: list(text),
});
export type PlayerMagicals = Value<typeof PlayerMagicals>;

export const calls = procedures({
  rpc_client_lord_info: [LordInfo],
  rpc_server_lord_upgrade: once("rpc_client_lord_info"),

  rpc_server_view_player: repeatable(named("id", text), named("battleType", int)),
  rpc_client_view_player: [named("id", text), named("battleType", int), PlayerLineUp],
  rpc_client_view_magicals: [named("id", text), named("battleType", int), PlayerMagicals],
});
