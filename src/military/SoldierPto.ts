import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import {
  calls,
  type SoldierList,
  type SoldierPreview,
  type SoldierRecord,
  type UnlockProgress,
} from "./protocol";
import { SoldierNews } from "./SoldierNews";
import { isUnlocked, SoldierRoster } from "./SoldierRoster";

export { SoldierUnlockCond } from "./MilitaryConst";
export { SoldierUnlockCondTxt, SoldierUnlockCondTxt2 } from "./soldierUnlock";

/**
 * The player's soldiers as the server tells of them, and their unlocking, training and selecting. It builds on
 * `SoldierNews` and `SoldierRoster`; the rest of the game imports only this one.
 */
export class SoldierPto extends SoldierNews {
  // ---- records -----------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_soldier_list: Send<typeof calls.rpc_server_soldier_list>;

  @s2c(calls) static rpc_client_soldier_list({ soldiers, selectSoldier }: SoldierList): void {
    SoldierRoster._soldierInfos = soldiers;
    SoldierRoster._chooseSid = selectSoldier || undefined;
    SoldierRoster._soldiersMap.clear();
    for (const record of soldiers) SoldierPto.keep(record);
    if (!SoldierNews._levelUpCostList.length) SoldierPto.learnCosts();
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
    SoldierNews._updateRed();
  }

  @s2c(calls) static rpc_client_soldier_single(record: SoldierRecord): void {
    SoldierRoster._soldierInfos = SoldierRoster._soldierInfos.map((old) =>
      old.sid === record.sid ? record : old,
    );
    SoldierPto.keep(record);
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE, record.sid);
    SoldierNews._updateRed();
  }

  private static keep(record: SoldierRecord) {
    SoldierRoster._soldiersMap.set(record.sid, record);
    SoldierNews._haveUnlockSoldier ||= isUnlocked(record);
  }

  // ---- unlocking, training, selecting ------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_soldier_item_unlock_data: Send<
    typeof calls.rpc_server_soldier_item_unlock_data
  >;

  @s2c(calls) static rpc_client_soldier_item_unlock_data(progress: UnlockProgress[]): void {
    for (const { key, value } of progress) SoldierRoster._soldierUnlockData.set(key, value);
  }

  @c2s(calls)
  static rpc_server_soldier_item_unlock: Send<typeof calls.rpc_server_soldier_item_unlock>;

  @s2c(calls) static rpc_client_soldier_item_unlock(sid: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UNLOCK_RESULT, sid, result);
  }

  @c2s(calls) static rpc_server_soldier_upgrade_preview: Send<
    typeof calls.rpc_server_soldier_upgrade_preview
  >;

  @s2c(calls) static rpc_client_soldier_upgrade_preview(preview: SoldierPreview): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UPGRADE_PREVIEW, preview);
  }

  @c2s(calls)
  static rpc_server_soldier_upgrade: Send<typeof calls.rpc_server_soldier_upgrade>;

  @s2c(calls) static rpc_client_soldier_upgrade(sid: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_UPGRADE_RESULT, sid, result);
  }

  @c2s(calls) static rpc_server_soldier_select: Send<typeof calls.rpc_server_soldier_select>;

  @s2c(calls) static rpc_client_soldier_select(sid: number, isSelected: number): void {
    if (!isSelected) return;
    const previous = SoldierRoster._chooseSid;
    SoldierRoster._chooseSid = sid;
    EventManager.Instance.emit(EventConfig.SOLDIER_INFO_UPDATE);
    EventManager.Instance.emit(EventConfig.SOLDIER_SELECT_MISSION, sid, previous);
  }

  @c2s(calls)
  static rpc_server_soldier_level_reward_do: Send<typeof calls.rpc_server_soldier_level_reward_do>;

  @s2c(calls) static rpc_client_soldier_level_reward_do(sid: number, level: number, result: number): void {
    EventManager.Instance.emit(EventConfig.SOLDIER_GET_ARCHIVE_REWARD, sid, level, result);
  }
}
