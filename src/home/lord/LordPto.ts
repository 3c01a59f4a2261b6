import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { light } from "@/foundation/service/light";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { canPromote } from "./promotion";
import { calls, type LordInfo } from "./protocol";

/** Seconds that the promotion window celebrates before the result shows. */
const SHOW_SECONDS = 4.2;

const showResult = () => ShowQueue.tell(ViewConfig.UP_RESUILT);

/** The player's rank as a lord, which rises by promotion. */
export class LordPto {
  /** The rank, a key of `info_zhugong_lv`; 1 before the server has told. */
  static info: Pick<LordInfo, "lv"> = { lv: 1 };
  /** Steps of the task guide that the last promotion leaves to be started. */
  static guideIds: number[] = [];

  private static isKnown = false;

  static {
    EventManager.Instance.on(EventConfig.PLAYER_EXP_UP, LordPto.updateRed, LordPto);
  }

  /** Asks for the promotion. */
  @c2s(calls) static rpc_server_lord_upgrade: Send<typeof calls.rpc_server_lord_upgrade>;

  @s2c(calls) static rpc_client_lord_info(info: LordInfo): void {
    const isPromoted = LordPto.isKnown && info.lv > LordPto.info.lv;
    LordPto.isKnown = true;
    LordPto.info = info;
    LordPto.updateRed();
    if (isPromoted) {
      LordPto.guideIds = info.guideIds;
      GlobalSchedule.Instance.scheduleOnceByRealTime(showResult, SHOW_SECONDS);
    }
    EventManager.Instance.emit(EventConfig.PLAYER_UP_UPDATE, isPromoted);
  }

  /** Lights the dot while the player can be promoted. */
  static updateRed(): void {
    light(RedDotConfig.ZHUGONG_UP, canPromote());
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.PLAYER_UP_UPDATE]: [isPromoted: boolean];
  }
}
