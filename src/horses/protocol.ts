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

/** A battle skill: its key in `info_horse_skill`, its level, and the table's values of that level times 100. */
export const HorseActiveSkill = record("horse_active_skill_t", { id: text, lv: int, args: list(int) });
export type HorseActiveSkill = Value<typeof HorseActiveSkill>;

/** A passive skill: its key in `info_horse_buff`, quality and level; `args[0]` is the bonus in 1/10000 of a percent. */
export const HorsePassiveSkill = record("horse_passive_skill_t", {
  id: text,
  qua: int,
  lv: int,
  args: list(int),
});
export type HorsePassiveSkill = Value<typeof HorsePassiveSkill>;

/** A horse of the player, or one that waits to be tamed. */
export const HorseRecord = record("horse_t", {
  /** "" for a horse that the player does not have. */
  hid: text,
  /** Key of `info_horse`. */
  tmpId: int,
  lv: int,
  /** Five to a tier. */
  stars: int,
  /** What it adds to its rider's attack and life, in hundredths of a percent. */
  atk: int,
  hp: int,
  /** A large number. */
  force: list(int),
  /** Server time in seconds from which its patrol counts; 0 at home. */
  hookTs: int,
  activeSkills: list(HorseActiveSkill),
  passiveSkills: list(HorsePassiveSkill),
  /** The passive skills that a fusion must keep. */
  lockSkills: list(text),
});
export type HorseRecord = Value<typeof HorseRecord>;

/** The places on patrol of one `HookType`: how many the player may use, and who stands there. */
export const HookPlaces = record("horse_hook_t", { onHookType: int, canOnHookCnt: int, hids: list(text) });
export type HookPlaces = Value<typeof HookPlaces>;

/** Income of the patrol that the server has put aside. */
export const HookReward = record("horse_hook_reward_t", { id: int, amount: int });
export type HookReward = Value<typeof HookReward>;

/** A kind of horse that the player has ever owned, and the most stars that one of them had. */
export const HorseHistoryRecord = record("horse_history_t", { hsTmpId: int, maxStar: int });
export type HorseHistoryRecord = Value<typeof HorseHistoryRecord>;

/** Settings of the catch ground, which no screen shows. */
export const CatchSetting = record("horse_catch_setting_t", { wishTmpId: int });
export type CatchSetting = Value<typeof CatchSetting>;

const hid = named("hid", text);
const hids = named("hids", list(text));
const fightType = named("fightType", int);
const onHookType = named("onHookType", int);

export const calls = procedures({
  rpc_server_horse_list: repeatable(),
  rpc_client_horse_list: [list(HorseRecord)],
  rpc_client_horse_update: [list(HorseRecord), named("reason", text)],
  rpc_client_horse_delete: [hids],
  rpc_client_horse_history_info: [list(HorseHistoryRecord)],
  rpc_client_horse_history_update: [HorseHistoryRecord],
  rpc_client_horse_msn_info: [named("refreshCnt", int), named("accquireCnt", int), named("fusionCnt", int)],

  /** The horse of each fight type's general, in their order; "" for none. */
  rpc_client_horse_formation: [hids],
  rpc_server_horse_apply: choice("rpc_client_horse_apply", fightType, hid),
  rpc_client_horse_apply: [result("上阵失败", 1), fightType, hid],
  /** Each press feeds once more, and a held button five times a second. */
  rpc_server_horse_upgrade: repeatable(hid),
  rpc_client_horse_upgrade: [named("result", int), hid],

  rpc_client_horse_pack_size: [named("extSize", int)],
  rpc_server_horse_pack_size_upgrade: once("rpc_client_horse_pack_size_upgrade"),
  rpc_client_horse_pack_size_upgrade: [result("解锁失败", 1)],
  rpc_server_horse_break: once("rpc_client_horse_break", hids),
  rpc_client_horse_break: [result("放生失败", 1)],

  rpc_server_horse_fusion: once("rpc_client_horse_fusion", named("mainHid", text), named("subHid", text)),
  rpc_client_horse_fusion: [result("融合失败", 1), HorseRecord],
  rpc_server_horse_lock_skill: repeatable(hid, named("lockSkills", list(text))),
  rpc_client_horse_lock_skill: [result("锁定失败", 1)],
  rpc_server_horse_preview: repeatable(hid, named("itemId", int), named("star", int), named("lv", int)),
  rpc_client_horse_preview: [HorseRecord],

  rpc_server_horse_hook_info: repeatable(),
  rpc_client_horse_on_hook_info: [list(HookPlaces), named("curDrawedCnt", int)],
  rpc_client_horse_on_hook_reward: [list(HookReward)],
  rpc_server_horse_on_hook: choice("rpc_client_horse_on_hook", onHookType, hids),
  rpc_client_horse_on_hook: [result("巡视安排失败", 1), onHookType, hids],
  rpc_server_horse_hook_switch: choice(
    "rpc_client_horse_hook_switch",
    onHookType,
    named("oldHid", text),
    named("newHid", text),
  ),
  rpc_client_horse_hook_switch: [
    result("巡视安排失败", 1),
    onHookType,
    named("oldHid", text),
    named("newHid", text),
  ],
  rpc_server_horse_get_hook_reward: once("rpc_client_horse_get_hook_reward"),
  rpc_client_horse_get_hook_reward: [result("当前暂无收益", 1)],
  rpc_server_horse_extend_hook_slot: once("rpc_client_horse_extend_hook_slot"),
  rpc_client_horse_extend_hook_slot: [result("购买失败", 1)],

  rpc_server_horse_catch_info: repeatable(),
  rpc_client_horse_catch_info: [
    named("wishTmpId", int),
    named("wishTrigLeft", int),
    named("freeCnt", int),
    named("paiedCnt", int),
    /** 2 when the horses on offer are new. */
    named("listUpdate", int),
    /** In the order of the slots. */
    named("hList", list(HorseRecord)),
  ],
  rpc_client_horse_catch_setting: [CatchSetting],
  /** One of `RefreshKind`. */
  rpc_server_horse_catch_list_refresh: once("rpc_client_horse_catch_list_refresh", named("kind", int)),
  rpc_client_horse_catch_list_refresh: [result("刷新失败", 1)],
  /** Slots count from 1. */
  rpc_server_horse_accquire: onceEach("rpc_client_horse_accquire", named("slot", int)),
  rpc_client_horse_accquire: [result("驯服失败", 1)],
  rpc_server_horse_catch_set: choice("rpc_client_horse_catch_set", named("tmpId", int)),
  rpc_client_horse_catch_set: [result("设置失败", 1)],
  rpc_server_horse_catch: once("rpc_client_horse_catch"),
  /** `count` is what the missions count. */
  rpc_client_horse_catch: [result("驯服失败", 1), named("count", int), hid],
});
