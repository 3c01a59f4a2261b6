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
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** One kind of the player's soldiers. */
export const SoldierRecord = record("soldier_t", {
  /** Key of `info_character`. */
  sid: int,
  /** An `UnlockState`. */
  unlockState: int,
  grade: int,
  /** Experience gathered within this level. */
  exp: int,
  hp: int,
  attack: int,
  /** Levels whose reward has been claimed. */
  levelReward: list(int),
});
export type SoldierRecord = Value<typeof SoldierRecord>;

/** All kinds of soldiers, and the one that fights; 0 for none. */
export const SoldierList = record("soldier_list_t", { soldiers: list(SoldierRecord), selectSoldier: int });
export type SoldierList = Value<typeof SoldierList>;

/** A kind before and after a training that the player considers. */
export const SoldierPreview = record("soldier_upgrade_preview_t", {
  oldLevel: int,
  newLevel: int,
  oldAttack: int,
  newAttack: int,
  oldHp: int,
  newHp: int,
});
export type SoldierPreview = Value<typeof SoldierPreview>;

/** How far the player has come towards one `SoldierUnlockCond`. */
export const UnlockProgress = record("soldier_unlock_data_t", { key: text, value: int });
export type UnlockProgress = Value<typeof UnlockProgress>;

/** The base camp, the wall or one kind of tower. */
export const BuildingRecord = record("building_t", {
  /** Key of `info_building`. */
  tmpId: int,
  grade: int,
  /** 0 at grade 1 while the base camp is too low for it. */
  canUpGrade: int,
  /** Server time in seconds. */
  upCompleteTime: int,
  /** JSON with `hp` and `attack` at this grade. */
  extra: text,
  /** Levels whose reward has been claimed. */
  achRec: list(int),
});
export type BuildingRecord = Value<typeof BuildingRecord>;

/** One thing in the layout of a base. */
export const DefenseEntry = record("defense_entry_t", {
  /** Above 0 a building, from `OuterBuildingMinBid` on an outer one; −1 to −4 the general of that team slot. */
  bid: int,
  /** Key of `info_building`; means nothing for a general. */
  tmpId: int,
  /** [col, row]: the lower-left tile of a building, the centre tile of a general. */
  pos: list(int),
  /** JSON that says how an outer building looks; "" for all else. */
  extraInfo: text,
});
export type DefenseEntry = Value<typeof DefenseEntry>;

/** How far the player has come in the defence pavilion. */
export const DefenceWarInfo = record("defence_war_info_t", {
  /** The layer to fight next, from 1; beyond the last one when all are passed. */
  curLayerId: int,
  /** The highest layer ever passed. */
  maxPassLayerId: int,
  /** The server's number of this day, which each fight names. */
  dayNo: int,
  /** Additions that the player may choose now. */
  selectPropCnt: int,
});
export type DefenceWarInfo = Value<typeof DefenceWarInfo>;

const sid = named("sid", int);
const tmpId = named("tmpId", int);
const level = named("level", int);
const dayNo = named("dayNo", int);
const training = [sid, named("itemId", int), named("count", int)] as const;

/** Keys of `info_defence_war_attr`. */
const addition = named("addition", int);
const additions = named("additions", list(int));
/** Place of an addition among those on offer, from 0. */
const offer = named("offer", int);
/** The slot that takes it, from 1; 0 to do without it. */
const slot = named("slot", int);

export const calls = procedures({
  rpc_server_soldier_list: repeatable(),
  rpc_client_soldier_list: [SoldierList],
  rpc_client_soldier_single: [SoldierRecord],
  rpc_server_soldier_item_unlock_data: repeatable(),
  rpc_client_soldier_item_unlock_data: [list(UnlockProgress)],
  rpc_server_soldier_upgrade: once("rpc_client_soldier_upgrade", ...training),
  rpc_client_soldier_upgrade: [sid, result("升级失败")],
  rpc_server_soldier_upgrade_preview: repeatable(...training),
  rpc_client_soldier_upgrade_preview: [SoldierPreview],
  rpc_server_soldier_item_unlock: onceEach("rpc_client_soldier_item_unlock", sid),
  rpc_client_soldier_item_unlock: [sid, result("解锁失败")],
  rpc_server_soldier_select: choice("rpc_client_soldier_select", sid),
  rpc_client_soldier_select: [sid, result("切换失败")],
  rpc_server_soldier_level_reward_do: onceEach("rpc_client_soldier_level_reward_do", sid, level),
  rpc_client_soldier_level_reward_do: [sid, level, result("领取失败")],

  rpc_client_building_list: [list(BuildingRecord)],
  rpc_client_building_single: [BuildingRecord],
  rpc_server_building_upgrade: onceEach("rpc_client_building_upgrade", tmpId),
  rpc_client_building_upgrade: [tmpId, result("升级失败")],
  rpc_server_building_preview_next_prop: repeatable(tmpId),
  rpc_client_building_preview_next_prop: [tmpId, named("extra", text)],
  rpc_server_building_get_achievement_reward: onceEach(
    "rpc_client_building_get_achievement_reward",
    tmpId,
    level,
  ),
  rpc_client_building_get_achievement_reward: [tmpId, level, result("领取失败")],

  rpc_client_defense_info: [list(DefenseEntry)],
  rpc_server_defense_save: repeatable(list(DefenseEntry)),
  rpc_client_defense_save: [named("result", int)],
  rpc_server_fetch_cur_recommend_defense: repeatable(),
  rpc_client_fetch_cur_recommend_defense: [list(DefenseEntry)],

  rpc_server_defence_war_info: repeatable(),
  rpc_client_defence_war_info: [DefenceWarInfo],
  /** In the order of the slots that hold them. */
  rpc_client_defence_war_selected_props: [additions],
  rpc_client_defence_war_can_select_props: [additions],
  rpc_server_defence_war_fight: once("rpc_client_defence_war_fight", dayNo),
  rpc_client_defence_war_fight: [result("暂时无法挑战")],
  rpc_server_defence_war_fast_fight: once("rpc_client_defence_war_fast_fight", dayNo),
  rpc_client_defence_war_fast_fight: [result("快速挑战失败")],
  rpc_server_defence_war_select_prop: once("rpc_client_defence_war_select_prop", offer),
  rpc_client_defence_war_select_prop: [result("选择失败"), addition],
  rpc_server_defence_war_swap_prop: once("rpc_client_defence_war_swap_prop", slot, offer),
  rpc_client_defence_war_swap_prop: [result("替换失败"), slot, addition],
});
