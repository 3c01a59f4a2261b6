import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow, type WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Packs } from "../common/Packs";
import { calls, type Target, type TargetActivity } from "./protocol";

/** Row of `info_compliance_act`. */
export interface ThemeRow {
  name: string;
  /** Leads to where progress is made. */
  jumpId: number;
  goImg: string;
  topImg: string;
}

/** Row of `info_compliance_task`. */
export interface TargetRow {
  actId: number;
  /** The progress that it asks for. */
  cond: number;
  desc: string;
  sort: number;
  reward: Rewards;
}

/** The compliance activity: rewards for coming far in what its theme names. */
export class ActivityTargetPto {
  /** The theme that runs. */
  static actId = 0;
  /** How far the player has come in it. */
  static curVal = 0;
  /** Its goals. */
  static targets: Target[] = [];
  /** What it sells. */
  static readonly packs = new Packs(TableConfig.INFO_COMPLIANCE_GIFT);

  private static readonly window = new ActivityWindow(EventConfig.DABIAO_ACT_UPDATE);

  static {
    const updateRed = () => {
      ActivityTargetPto.taskRedUpdate();
      ActivityTargetPto.giftRedUpdate();
    };
    keepDots(UnLockConfig.DB, updateRed);
    EventManager.Instance.on(EventConfig.DABIAO_ACT_UPDATE, updateRed, ActivityTargetPto);
  }

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ActivityTargetPto.window.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return ActivityTargetPto.window.endTime;
  }

  /** The row of the theme that runs. */
  static get theme(): ThemeRow | undefined {
    return tableRow(TableConfig.INFO_COMPLIANCE_ACT, ActivityTargetPto.actId);
  }

  /** A goal's row. */
  static getTaskTabel(rewardId: number): TargetRow | undefined {
    return tableRow(TableConfig.INFO_COMPLIANCE_TASK, rewardId);
  }

  /** Lights the dot while a goal is reached and its reward waits. */
  static taskRedUpdate(): void {
    const waits = ActivityTargetPto.targets.some(({ rewardId, drawed }) => {
      const row = ActivityTargetPto.getTaskTabel(rewardId);
      return !drawed && row !== undefined && ActivityTargetPto.curVal >= row.cond;
    });
    light(RedDotConfig.COMLIANCE_TASK, waits && isOffered());
  }

  /** Lights the dot while the free gift waits. */
  static giftRedUpdate(): void {
    light(RedDotConfig.COMLIANCE_GIFT, ActivityTargetPto.packs.hasFree && isOffered());
  }

  @c2s(calls)
  static rpc_server_activity_target_draw: Send<typeof calls.rpc_server_activity_target_draw>;
  @c2s(calls)
  static rpc_server_activity_target_buy_free_gift: Send<
    typeof calls.rpc_server_activity_target_buy_free_gift
  >;

  @s2c(calls) static rpc_client_activity_target_info(info: TargetActivity): void {
    ActivityTargetPto.actId = info.actId;
    ActivityTargetPto.curVal = info.curVal;
    ActivityTargetPto.targets = info.targets;
    ActivityTargetPto.packs.set(info.gifts);
    ActivityTargetPto.window.set(info.startTime, info.endTime);
    EventManager.Instance.emit(EventConfig.DABIAO_LIST_UPDATE);
    EventManager.Instance.emit(EventConfig.DABIAO_GIFT_UPDATE);
  }
}

const isOffered = () => ActivityTargetPto.isOpen && !openLock(UnLockConfig.DB);

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.DABIAO_ACT_UPDATE]: WindowNews;
  }
}
