import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { s2c } from "@/startup/rpc/RPCDecotator";
import type { ACT_Id } from "./ACT_Id";
import { type ActInfo, calls } from "./protocol";

export { ACT_Id } from "./ACT_Id";

/** Which weekly activities run. */
export class ActivityPto {
  private static _actInfoList: ActInfo[] = [];

  /** Whether the activity runs. */
  static checkIsOpen(actId: ACT_Id): boolean {
    return ActivityPto.getActInfo(actId)?.state === 1;
  }

  /** The activity's state and end, or nothing. */
  static getActInfo(actId: ACT_Id): ActInfo | undefined {
    return ActivityPto._actInfoList.find((info) => info.actId === actId);
  }

  @s2c(calls) static rpc_client_running_act_list(infos: ActInfo[]): void {
    const before = ActivityPto._actInfoList;
    const stillRuns = (actId: number) => infos.some((info) => info.actId === actId && info.state === 1);
    tellEnd(before.filter(({ actId }) => !stillRuns(actId)));
    if (before.length && infos.length) EventManager.Instance.emit(EventConfig.ACT_OPEN, infos);
    ActivityPto._actInfoList = infos;
    GlobalSchedule.Instance.schedule(ActivityPto.actOnLoop, 1);
    EventManager.Instance.emit(EventConfig.ACT_INFO_UPDATE);
  }

  private static actOnLoop() {
    const over = ActivityPto._actInfoList.filter((info) => info.state && info.endTime < ServerTime.now());
    for (const info of over) info.state = 0;
    tellEnd(over);
  }
}

function tellEnd(infos: ActInfo[]) {
  if (!infos.length) return;
  EventManager.Instance.emit(
    EventConfig.ACT_END,
    infos.map(({ actId }) => actId),
  );
}
