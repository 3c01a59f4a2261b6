import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionPto } from "@/home/missions/MissionPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type StartupGift } from "./protocol";

/** Row of `info_gift_task`. */
export interface StartupGiftRow {
  desc: string;
  /** Item id → amount, of a gift that costs nothing. */
  freeReward?: Record<string, number>;
  buyLimit: number;
}

const light = (path: string, isLit: boolean) => RedDotManager.Instance.setRedPointCnt(path, Number(isLit));

/** The opening event of a server, with tasks, force targets and gifts. */
export class StartupTargetPto {
  /** `finishTick` is the server time in seconds at which the event ends; 0 before the server has told. */
  static startUpInfo = { finishTick: 0 };

  private static _gifts: StartupGift[] = [];

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.ZHZS, () => StartupTargetPto.updateRed());
  }

  static getGiftTabel(giftId: string): StartupGiftRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_GIFT_TASK, giftId);
  }

  /** How often the player has had the gift. */
  static getGiftBuyNum(giftId: string): number {
    return StartupTargetPto._gifts.find(({ id }) => id === giftId)?.count ?? 0;
  }

  /** Lights all dots of the event while something can be claimed. */
  static updateRed(): void {
    StartupTargetPto.updateTaskRed();
    StartupTargetPto.updateWarRed();
    const gifts = TableManager.Instance.getWholeTable<StartupGiftRow>(TableConfig.INFO_GIFT_TASK) ?? {};
    const hasFree = Object.entries(gifts).some(
      ([id, { freeReward, buyLimit }]) => freeReward && StartupTargetPto.getGiftBuyNum(id) < buyLimit,
    );
    light(RedDotConfig.ACTIVITY_ZHZS_GIFT, hasFree);
  }

  /** The dots of its tasks and of their activity score. */
  static updateTaskRed(): void {
    light(RedDotConfig.ACTIVITY_ZHZS_TASK_SCORE, MissionPto.hasReadyBox(Mission_Type.ZHZS_TASK));
    light(RedDotConfig.ACTIVITY_ZHZS_TASK1, MissionPto.hasClaimable(Mission_Type.ZHZS_TASK));
  }

  /** The dot of its force targets. */
  static updateWarRed(): void {
    light(RedDotConfig.ACTIVITY_ZHZS_WAR, MissionPto.hasClaimable(Mission_Type.ZHZS_FORCE_TASK));
  }

  /** Takes a gift that costs nothing. */
  @c2s(calls) static rpc_server_startup_target_draw_gift: Send<
    typeof calls.rpc_server_startup_target_draw_gift
  >;

  @s2c(calls) static rpc_client_startup_target_info(finishTick: number, gifts: StartupGift[]): void {
    StartupTargetPto.startUpInfo = { finishTick };
    StartupTargetPto._gifts = gifts;
    StartupTargetPto.updateRed();
    EventManager.Instance.emit(EventConfig.START_UP_UPDATE);
  }
}
