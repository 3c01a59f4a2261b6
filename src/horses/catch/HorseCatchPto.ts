import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Renewal } from "@/startup/ads/Renewal";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { DONE, NEW_LIST, REFRESH_AD } from "../HorseConst";
import * as dots from "../horseDots";
import { type CatchSetting, calls, type HorseRecord } from "../protocol";

type Calls = typeof calls;

/** The horses on offer on the catch ground, and the one that the player wishes for. */
export interface HorseCatchInfo {
  /** 0 for none. */
  wishTmpId: number;
  /** Orange horses to come before the wished one. */
  wishTrigLeft: number;
  /** Free refreshes used, and paid ones that count towards a sure orange horse. */
  freeCnt: number;
  paiedCnt: number;
  /** A horse has a `hid` once it is tamed. */
  hList: HorseRecord[];
}

/** The wild horses on offer on the catch ground, and the wish for one of them. */
export class HorseCatchPto {
  /** The catch ground and its settings; nothing before the server has told. */
  static catchInfo: HorseCatchInfo | undefined;
  static catchSetting: CatchSetting | undefined;

  /** The refresh of the horses on offer. */
  static readonly refresh = new Renewal(
    REFRESH_AD,
    () => [HorseCatchPto.rpc_server_horse_catch_list_refresh],
    () => HorseCatchPto.rpc_server_horse_catch_info(),
  );

  /**
   * Tames the horse of a slot, from 0, if it is still of this kind: the request names only the slot. False while the same
   * one is being tamed, or others are on their way.
   */
  static tame(index: number, tmpId: number): boolean {
    const isThere = HorseCatchPto.catchInfo?.hList[index]?.tmpId === tmpId;
    if (isThere && !HorseCatchPto.refresh.isUnderWay)
      return HorseCatchPto.rpc_server_horse_accquire(index + 1);
    showTips(isThere ? "请稍候" : "该坐骑已离开");
    return !isThere;
  }

  @c2s(calls) static rpc_server_horse_catch_info: Send<Calls["rpc_server_horse_catch_info"]>;
  @c2s(calls) static rpc_server_horse_catch_set: Send<Calls["rpc_server_horse_catch_set"]>;
  @c2s(calls) static rpc_server_horse_catch: Send<Calls["rpc_server_horse_catch"]>;
  @c2s(calls)
  static rpc_server_horse_accquire: Send<Calls["rpc_server_horse_accquire"]>;
  @c2s(calls)
  static rpc_server_horse_catch_list_refresh: Send<Calls["rpc_server_horse_catch_list_refresh"]>;

  @s2c(calls) static rpc_client_horse_catch_info(
    wishTmpId: number,
    wishTrigLeft: number,
    freeCnt: number,
    paiedCnt: number,
    listUpdate: number,
    horses: HorseRecord[],
  ): void {
    const hList = listUpdate === NEW_LIST ? horses : (HorseCatchPto.catchInfo?.hList ?? []);
    HorseCatchPto.catchInfo = { wishTmpId, wishTrigLeft, freeCnt, paiedCnt, hList };
    HorseCatchPto.refresh.end();
    dots.checkCatchRed();
    EventManager.Instance.emit(EventConfig.HORSE_CATCH_INFO);
  }

  @s2c(calls) static rpc_client_horse_catch_setting(setting: CatchSetting): void {
    HorseCatchPto.catchSetting = setting;
    EventManager.Instance.emit(EventConfig.HORSE_CATCH_SETTING);
  }

  @s2c(calls) static rpc_client_horse_catch_list_refresh(result: number): void {
    if (result === DONE) EventManager.Instance.emit(EventConfig.HORSE_REFRESH_BACK_MISSION);
  }

  @s2c(calls) static rpc_client_horse_accquire(result: number): void {
    if (result === DONE) EventManager.Instance.emit(EventConfig.HORSE_ACCQUIRE_BACK);
  }

  @s2c(calls) static rpc_client_horse_catch_set(result: number): void {
    if (result === DONE) showTips("设置成功");
  }

  @s2c(calls) static rpc_client_horse_catch(result: number, count: number, hid: string): void {
    if (result !== DONE) return;
    HorseCatchPto.present(hid);
    EventManager.Instance.emit(EventConfig.HORSE_CATCH_SUCCESS_MISSION, count);
  }

  /** Shows a new horse, after those that the player is looking at. */
  static present(hid: string) {
    const entry = ViewConfig.HORSE_GET;
    if (ViewManager.Instance.isOpen(entry) && !entry.closing)
      EventManager.Instance.emit(EventConfig.HORSE_CATCH_SUCCESS, [hid]);
    else ShowQueue.show(entry, [hid]);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.HORSE_CATCH_SUCCESS_MISSION]: [count: number];
    [EventConfig.HORSE_CATCH_SUCCESS]: [hids: string[]];
  }
}
