import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { HorseCatchGround } from "./catch/HorseCatchGround";
import { TAMED } from "./HorseConst";
import { HorseHerd } from "./HorseHerd";
import * as dots from "./horseDots";
import { calls, type HorseRecord } from "./protocol";
import { skillLevel } from "./skills";

/**
 * The player's horses. Each subject is a class that builds on the one before: `HorseHerd`, `HorseStable`, `HorsePatrol`,
 * `HorseCatchGround`. Here stands what concerns them all, and the rest of the game imports only this one.
 */
export class HorsePto extends HorseCatchGround {
  /** Refreshes of the catch ground, tamed horses and fusions, in all. */
  static refreshCnt = 0;
  static accquireCnt = 0;
  static fusionCnt = 0;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.HORSE, () => {
      HorsePto.checkRed();
      HorsePto.initEvents();
    });
  }

  /** Sets the red dots anew, and the time at which the patrol is full. */
  static checkRed(): void {
    if (openLock(UnLockConfig.HORSE)) return;
    dots.checkHorseDots();
    HorsePto.calculateOnhookTime();
  }

  /** Begins to follow items, month card and advertisements, and asks for patrol and catch ground. */
  static initEvents(): void {
    EventManager.Instance.on(EventConfig.MONTH_CARD_UPDATE, HorsePto.sendOnhook, HorsePto);
    EventManager.Instance.on(EventConfig.ITEM_INCREASE, dots.checkItemDots, HorsePto);
    EventManager.Instance.on(EventConfig.ITEM_REDUCE, dots.checkItemDots, HorsePto);
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, dots.updateAdRed, HorsePto);
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, HorsePto.askForGrounds, HorsePto);
    dots.updateAdRed();
    HorsePto.askForGrounds();
  }

  /** Patrol and catch ground are not among what the server tells by itself after a login. */
  private static askForGrounds() {
    HorsePto.sendOnhook();
    HorsePto.rpc_server_horse_catch_info();
  }

  @s2c(calls) static rpc_client_horse_update(horses: HorseRecord[], reason: string): void {
    for (const now of horses) {
      const pre = HorsePto.getHorseItem(now.hid);
      HorsePto._horseMap.set(now.hid, now);
      if (!pre && reason === TAMED) HorsePto.present(now.hid);
      if (pre && skillLevel(now) > skillLevel(pre))
        Stage.views.showView(ViewConfig.HORSE_SKILL_UP, { pre, now });
      EventManager.Instance.emit(EventConfig.HORSE_ADD, now.tmpId);
    }
    EventManager.Instance.emit(
      EventConfig.HORSE_UPDATE_INFO,
      horses.map(({ hid }) => hid),
    );
    dots.checkHorseDots();
  }

  @s2c(calls) static rpc_client_horse_delete(hids: string[]): void {
    for (const hid of hids) HorsePto._horseMap.delete(hid);
    dots.checkHorseDots();
    EventManager.Instance.emit(EventConfig.HORSE_DELETE_BACK);
  }

  @s2c(calls) static rpc_client_horse_formation(hids: string[]): void {
    const isFirst = !HorsePto._formationList;
    HorseHerd._formationList = hids;
    EventManager.Instance.emit(EventConfig.HORSE_MAINVIEW_UPDATE);
    EventManager.Instance.emit(EventConfig.HORSE_APPLY_UPDATE);
    if (isFirst && !openLock(UnLockConfig.HORSE)) HorsePto.initEvents();
    dots.checkHorseDots();
  }

  @s2c(calls) static rpc_client_horse_msn_info(
    refreshCnt: number,
    accquireCnt: number,
    fusionCnt: number,
  ): void {
    Object.assign(HorsePto, { refreshCnt, accquireCnt, fusionCnt });
    EventManager.Instance.emit(EventConfig.UPDATE_HORSE_MISSION);
  }
}
