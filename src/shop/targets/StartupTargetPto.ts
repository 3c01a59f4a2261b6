import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { keepDots } from "@/foundation/unlock/keepDots";
import { Mission_Type } from "@/home/missions/MissionConst";
import { MissionPto } from "@/home/missions/MissionPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Packs } from "../common/Packs";
import type { Pack } from "../common/protocol";
import type { OfferPackRow } from "../common/rows";
import { calls } from "./protocol";

/** The opening event of a server, with tasks, force targets and gifts. */
export class StartupTargetPto {
  /** `finishTick` is the server time in seconds at which the event ends; 0 before the server has told. */
  static startUpInfo = { finishTick: 0 };
  /** What it sells. */
  static readonly packs = new Packs(TableConfig.INFO_GIFT_TASK);

  private static readonly end = new Deadline(() => StartupTargetPto.announce());

  static {
    keepDots(UnLockConfig.ZHZS, () => StartupTargetPto.updateRed());
  }

  /** Whether it runs. */
  static get isOpen(): boolean {
    return StartupTargetPto.startUpInfo.finishTick > ServerTime.now();
  }

  /** A gift's row. */
  static getGiftTabel(giftId: string): OfferPackRow | undefined {
    return StartupTargetPto.packs.rowOf(giftId);
  }

  /** How often the player has had the gift. */
  static getGiftBuyNum(giftId: string): number {
    return StartupTargetPto.packs.boughtOf(giftId);
  }

  /** Lights all dots of the event while something can be claimed. */
  static updateRed(): void {
    StartupTargetPto.updateTaskRed();
    StartupTargetPto.updateWarRed();
    lightWhileOpen(RedDotConfig.ACTIVITY_ZHZS_GIFT, StartupTargetPto.packs.hasFree);
  }

  /** The dots of its tasks and of their activity score. */
  static updateTaskRed(): void {
    lightWhileOpen(RedDotConfig.ACTIVITY_ZHZS_TASK_SCORE, MissionPto.hasReadyBox(Mission_Type.ZHZS_TASK));
    lightWhileOpen(RedDotConfig.ACTIVITY_ZHZS_TASK1, MissionPto.hasClaimable(Mission_Type.ZHZS_TASK));
  }

  /** The dot of its force targets. */
  static updateWarRed(): void {
    lightWhileOpen(RedDotConfig.ACTIVITY_ZHZS_WAR, MissionPto.hasClaimable(Mission_Type.ZHZS_FORCE_TASK));
  }

  /** Takes a gift that costs nothing. */
  @c2s(calls)
  static rpc_server_startup_target_draw_gift: Send<typeof calls.rpc_server_startup_target_draw_gift>;

  @s2c(calls) static rpc_client_startup_target_info(finishTick: number, gifts: Pack[]): void {
    StartupTargetPto.startUpInfo = { finishTick };
    StartupTargetPto.packs.set(gifts);
    StartupTargetPto.end.at(finishTick);
    StartupTargetPto.announce();
  }

  private static announce() {
    StartupTargetPto.updateRed();
    EventManager.Instance.emit(EventConfig.START_UP_UPDATE);
  }
}

const lightWhileOpen = (path: string, waits: boolean) => light(path, waits && StartupTargetPto.isOpen);
