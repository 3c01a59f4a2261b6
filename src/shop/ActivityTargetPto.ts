/*
 * Holds what the server last sent about a timed activity and turns it into two red dots, one for
 * its targets and one for its gifts. Each message stores the info and the window, then works out
 * both dots again; the unlock of the feature triggers the same pass. Both results go through
 * `light`, which adds the conditions they share.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ActivityWindow } from "@/foundation/service/ActivityWindow";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls, type TargetActivity } from "./protocol";

/** The compliance activity: rewards for coming far in what its theme names. */
export class ActivityTargetPto {
  private static readonly _window = new ActivityWindow(EventConfig.DABIAO_ACT_UPDATE);
  private static _info: TargetActivity | undefined;

  static {
    // Info that arrives while the feature is locked leaves both dots at 0, so they are worked out
    // again at the unlock.
    FuncOpenManager.ins.whenOpened(UnLockConfig.DB, () => {
      ActivityTargetPto.taskRedUpdate();
      ActivityTargetPto.giftRedUpdate();
    });
  }

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ActivityTargetPto._window.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return ActivityTargetPto._window.endTime;
  }

  /** Lights the dot while a target is reached and its reward waits. */
  static taskRedUpdate(): void {
    // Before the first message the defaults give an empty list, and the dot goes out.
    const { targets = [], curVal = 0 } = ActivityTargetPto._info ?? {};
    const waits = targets.some(({ rewardId, drawed }) => {
      const row = TableManager.Instance.getTable<{ cond: number }>(
        TableConfig.INFO_COMPLIANCE_TASK,
        rewardId,
      );
      // With `curVal` 120 an undrawn target of `cond` 100 waits, one of 150 does not; a target
      // without a table row is passed over.
      return !drawed && row !== undefined && curVal >= row.cond;
    });
    light(RedDotConfig.COMLIANCE_TASK, waits);
  }

  /** Lights the dot while the free gift waits. */
  static giftRedUpdate(): void {
    const { gifts = [] } = ActivityTargetPto._info ?? {};
    const waits = gifts.some(({ giftId, boughtCnt }) => {
      const row = TableManager.Instance.getTable<{ freeReward?: object }>(
        TableConfig.INFO_COMPLIANCE_GIFT,
        giftId,
      );
      return !boughtCnt && row?.freeReward !== undefined;
    });
    light(RedDotConfig.COMLIANCE_GIFT, waits);
  }

  @s2c(calls) static rpc_client_activity_target_info(info: TargetActivity): void {
    ActivityTargetPto._info = info;
    // The window must be set before the two updates, because `light` reads `isOpen`.
    ActivityTargetPto._window.set(info.startTime, info.endTime);
    ActivityTargetPto.taskRedUpdate();
    ActivityTargetPto.giftRedUpdate();
  }
}

function light(path: string, waits: boolean) {
  const isLit = waits && ActivityTargetPto.isOpen && !openLock(UnLockConfig.DB);
  RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}
