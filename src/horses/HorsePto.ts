import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { updateHorseDots } from "./horseDots";
import { calls, type HookPlaces, type Horse, type HorseHistoryRecord } from "./protocol";

/** The advertisement that brings other horses to the catching ground. */
const AD_ID = 8;

/** Row of `info_horse`. */
export interface HorseRow {
  name: string;
  quality: number;
  /** Picture of the horse. */
  icon: string;
  /** The item that stands for it. */
  itemId: number;
}

/** The horses on offer on the catching ground, and the one that the player wishes for. */
export interface HorseCatch {
  /** 0 for none. */
  wishTmpId: number;
  /** Orange horses to come before the wished one. */
  wishTrigLeft: number;
  /** New offers used today, free and paid. */
  freeCnt: number;
  paiedCnt: number;
  hList: Horse[];
}

/** The player's horses, and which general rides which. */
export class HorsePto {
  private static readonly _horseMap = new Map<string, Horse>();
  private static _formationList: string[] | undefined;
  /** Horses on patrol; nothing before the server has told. */
  static hookInfo: HookPlaces[] | undefined;
  /** The catching ground; nothing before the server has told. */
  static catchInfo: HorseCatch | undefined;
  /** The kinds of horses that the player has ever owned. */
  static history: HorseHistoryRecord[] = [];

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.HORSE, () => {
      HorsePto.checkRed();
      HorsePto.initEvents();
    });
  }

  /** A horse of the player, or nothing. */
  static getHorseItem(hid: string): Horse | undefined {
    return HorsePto._horseMap.get(hid);
  }

  /** All horses of the player. */
  static getAllHorse(): Horse[] {
    return [...HorsePto._horseMap.values()];
  }

  /** The horse of each fight type's general, "" for none; nothing before the server has told. */
  static getFormation(): string[] | undefined {
    return HorsePto._formationList;
  }

  /** What is remembered of a kind of horse; nothing when the player has never owned one. */
  static getHistoryHorse(tmpId: number): HorseHistoryRecord | undefined {
    return HorsePto.history.find(({ hsTmpId }) => hsTmpId === tmpId);
  }

  /** A horse's row of the design table. */
  static getHorseTmp(tmpId: number): HorseRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_HORSE, tmpId);
  }

  /** Lights the dots of the generals' horses. */
  static checkRed(): void {
    if (!openLock(UnLockConfig.HORSE)) updateHorseDots();
  }

  /** Lights the dot while an advertisement for new horses on the catching ground is left. */
  static updateAdRed(): void {
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.HORSE)) return;
    const isLeft = RewardAdHandler.getAdLeftPlayCnt(AD_ID) > 0;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.HORSE_CATCH_AD, Number(isLeft));
  }

  /** Begins to follow feed and advertisements, and asks for patrol and catching ground. */
  static initEvents(): void {
    EventManager.Instance.on(EventConfig.ITEM_INCREASE, HorsePto.checkRed, HorsePto);
    EventManager.Instance.on(EventConfig.ITEM_REDUCE, HorsePto.checkRed, HorsePto);
    // The month card adds a place.
    EventManager.Instance.on(EventConfig.MONTH_CARD_UPDATE, HorsePto.sendOnhook, HorsePto);
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, HorsePto.updateAdRed, HorsePto);
    HorsePto.updateAdRed();
    HorsePto.sendOnhook();
    HorsePto.rpc_server_horse_catch_info();
  }

  private static sendOnhook() {
    HorsePto.rpc_server_horse_hook_info();
  }

  @c2s(calls) static rpc_server_horse_hook_info: Send<typeof calls.rpc_server_horse_hook_info>;
  @c2s(calls) static rpc_server_horse_catch_info: Send<typeof calls.rpc_server_horse_catch_info>;

  @s2c(calls) static rpc_client_horse_list(horses: Horse[]): void {
    for (const horse of horses) HorsePto._horseMap.set(horse.hid, horse);
  }

  @s2c(calls) static rpc_client_horse_history_info(history: HorseHistoryRecord[]): void {
    HorsePto.history = history;
    EventManager.Instance.emit(EventConfig.HORSE_HISTORY_UPTATE);
  }

  @s2c(calls) static rpc_client_horse_formation(hids: string[]): void {
    const isFirst = !HorsePto._formationList;
    HorsePto._formationList = hids;
    EventManager.Instance.emit(EventConfig.HORSE_MAINVIEW_UPDATE);
    EventManager.Instance.emit(EventConfig.HORSE_APPLY_UPDATE);
    if (isFirst && !openLock(UnLockConfig.HORSE)) HorsePto.initEvents();
    HorsePto.checkRed();
  }

  @s2c(calls) static rpc_client_horse_on_hook_info(places: HookPlaces[], _curDrawedCnt: number): void {
    HorsePto.hookInfo = places;
    EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_UPDATE);
  }

  @s2c(calls) static rpc_client_horse_catch_info(
    wishTmpId: number,
    wishTrigLeft: number,
    freeCnt: number,
    paiedCnt: number,
    listUpdate: number,
    horses: Horse[],
  ): void {
    const hList = listUpdate === 2 ? horses : (HorsePto.catchInfo?.hList ?? []);
    HorsePto.catchInfo = { wishTmpId, wishTrigLeft, freeCnt, paiedCnt, hList };
    EventManager.Instance.emit(EventConfig.HORSE_CATCH_INFO);
  }
}
