import { EventConfig } from "@/foundation/config/EventConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { HOUR } from "@/foundation/text/DurationText";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { ACT_Id } from "./ACT_Id";
import { type ActInfo, calls } from "./protocol";
import { weeklyMisc } from "./weekly/rows";

/** Which weekly activities run; announces when they stop counting and when they end. */
export class ActivityPto {
  private static _actInfoList: ActInfo[] | undefined;
  private static _noFinishedList: ActInfo[] = [];
  /** Stops that are still to be announced, each after its `endTime`. */
  private static _specialList: { actId: number; endTime: number }[] = [];
  private static readonly next = new Deadline(() => ActivityPto.announce());

  /** The activities as the server listed them last. */
  static get actInfoList(): ActInfo[] {
    return ActivityPto._actInfoList ?? [];
  }

  /** Activities whose end is still to be announced. */
  static get noFinishedList(): ActInfo[] {
    return ActivityPto._noFinishedList;
  }

  /** Whether the activity runs. */
  static checkIsOpen(actId: ACT_Id): boolean {
    return ActivityPto.getActInfo(actId)?.state === 1;
  }

  /** The activity's state and end, or nothing. */
  static getActInfo(actId: ACT_Id): ActInfo | undefined {
    return ActivityPto.actInfoList.find((info) => info.actId === actId);
  }

  /** Server time in seconds at which the activity ends; 0 for one that is not listed. */
  static getEndTime(actId: ACT_Id): number {
    return ActivityPto.getActInfo(actId)?.endTime ?? 0;
  }

  @s2c(calls) static rpc_client_running_act_list(infos: ActInfo[]): void {
    ActivityPto.emitOpenOrClose(infos);
    // Nothing counts as past while the device's clock is all that the client has.
    const now = ServerTime.isKnown() ? ServerTime.now() : 0;
    // The guy hunt's span serves all four.
    const stopSpan = weeklyMisc(ACT_Id.GUY_HUNT).exStopHour * HOUR;
    ActivityPto._actInfoList = infos;
    ActivityPto._noFinishedList = infos.filter(({ state, endTime }) => state === 1 || endTime >= now);
    ActivityPto._specialList = ActivityPto._noFinishedList
      .filter(({ actId, endTime }) => actId in ACT_Id && endTime - stopSpan > now)
      .map(({ actId, endTime }) => ({ actId, endTime: endTime - stopSpan + 1 }));
    ActivityPto.awaitNext();
    EventManager.Instance.emit(EventConfig.ACT_INFO_UPDATE);
  }

  /** Whoever hears these events still reads the list before. */
  private static emitOpenOrClose(infos: ActInfo[]) {
    const before = ActivityPto._actInfoList;
    if (!before) return;
    tellEnd(before.filter(({ actId }) => !infos.find((info) => info.actId === actId)?.state));
    if (infos.length) EventManager.Instance.emit(EventConfig.ACT_OPEN, infos);
  }

  private static awaitNext() {
    const times = [...ActivityPto._noFinishedList, ...ActivityPto._specialList].map(({ endTime }) => endTime);
    if (times.length) ActivityPto.next.at(Math.min(...times) + 1);
    else ActivityPto.next.cancel();
  }

  private static announce() {
    const isPast = ({ endTime }: { endTime: number }) => endTime < ServerTime.now();
    const ended = ActivityPto._noFinishedList.filter(isPast).reverse();
    const stopped = ActivityPto._specialList.filter(isPast).reverse();
    ActivityPto._noFinishedList = ActivityPto._noFinishedList.filter((info) => !ended.includes(info));
    ActivityPto._specialList = ActivityPto._specialList.filter((stop) => !stopped.includes(stop));
    ActivityPto.awaitNext();
    for (const info of ended) info.state = 0;
    for (const { actId } of stopped) EventManager.Instance.emit(EventConfig.ACT_EXSTOP_TIME, actId);
    tellEnd(ended);
  }
}

function tellEnd(infos: ActInfo[]) {
  const ids = infos.map(({ actId }) => actId);
  if (ids.length) EventManager.Instance.emit(EventConfig.ACT_END, ids);
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ACT_OPEN]: [infos: ActInfo[]];
    [EventConfig.ACT_EXSTOP_TIME]: [actId: ACT_Id];
    [EventConfig.ACT_END]: [actIds: ACT_Id[]];
  }
}
