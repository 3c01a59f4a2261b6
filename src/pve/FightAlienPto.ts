import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type YzActInfo } from "./protocol";

/** The crusade: for half an hour all legions fight the aliens together. */
export class FightAlienPto {
  private static _yzInfo: YzActInfo | undefined;
  private static _wasOpen = false;

  /** The crusade's times; nothing before the server has told. */
  static get yzInfo(): YzActInfo | undefined {
    return FightAlienPto._yzInfo;
  }

  /** Whether the crusade runs now. */
  static get isOpen(): boolean {
    const { actStartTime, actEndTime } = FightAlienPto._yzInfo ?? { actStartTime: 0, actEndTime: 0 };
    return actStartTime <= ServerTime.now() && ServerTime.now() <= actEndTime;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return FightAlienPto._yzInfo?.actEndTime ?? 0;
  }

  @c2s(calls) static rpc_server_fight_alien_info: Send<typeof calls.rpc_server_fight_alien_info>;

  @s2c(calls) static rpc_client_fight_alien_info(info: YzActInfo): void {
    FightAlienPto._yzInfo = info;
    FightAlienPto.actTimeUpdate();
    GlobalSchedule.Instance.schedule(FightAlienPto.actTimeUpdate, 1);
    EventManager.Instance.emit(EventConfig.YZ_UPDATE);
  }

  private static actTimeUpdate() {
    const { isOpen } = FightAlienPto;
    if (isOpen === FightAlienPto._wasOpen) return;
    FightAlienPto._wasOpen = isOpen;
    // The answer brings the next window.
    if (!isOpen) FightAlienPto.rpc_server_fight_alien_info();
    EventManager.Instance.emit(isOpen ? EventConfig.YZ_OPEN : EventConfig.YZ_END);
  }
}
