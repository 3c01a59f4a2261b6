import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { getWeekTime } from "@/foundation/text/DurationText";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";

/** Row 1 of `info_maneuver_misc`. */
interface ManeuverRow {
  /** The ticket that each duel costs. */
  itemId: number;
  /** Seconds before the end of the week in which no duel begins. */
  settleProtectTime: number;
}

/** Duels with other players, ranked week by week. */
export class ManeuverPto {
  private static _logRedFlag = false;
  /** Server time in seconds after which this week's duels are over. */
  private static _fightEndTime = 0;

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.MANEUVER_REPORT, (isNew) => {
      ManeuverPto.logRedFlag = isNew;
    });
  }

  /** What holds for all duels. */
  static get misc(): ManeuverRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_MANEUVER_MISC, 1);
  }

  /** Whether there are reports that the player has not read. */
  static get logRedFlag(): boolean {
    return ManeuverPto._logRedFlag;
  }
  static set logRedFlag(isNew: boolean) {
    if (isNew === ManeuverPto._logRedFlag) return;
    ManeuverPto._logRedFlag = isNew;
    if (openLock(UnLockConfig.YW)) return;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.MANEUVER_LOG, Number(isNew));
  }

  /** Begins to watch weeks and tickets, at once or when the duels open. */
  static init(): void {
    const events = EventManager.Instance;
    if (openLock(UnLockConfig.YW)) {
      events.on(EventConfig.FUNC_OPEN, ManeuverPto.funcOpen, ManeuverPto);
      return;
    }
    events.on(EventConfig.ITEM_UPDATE, ManeuverPto.onItemUpdate, ManeuverPto);
    ManeuverPto.updateFightEndTime();
    ManeuverPto.checkFightRed();
  }

  private static funcOpen(unlockId: string) {
    if (unlockId !== UnLockConfig.YW) return;
    EventManager.Instance.off(EventConfig.FUNC_OPEN, ManeuverPto.funcOpen, ManeuverPto);
    ManeuverPto.init();
  }

  private static onItemUpdate(itemIds: number[]) {
    if (itemIds.includes(ManeuverPto.misc?.itemId ?? 0)) ManeuverPto.checkFightRed();
  }

  private static updateFightEndTime() {
    const now = ServerTime.now();
    const weekEnd = getWeekTime(0);
    ManeuverPto._fightEndTime = weekEnd - (ManeuverPto.misc?.settleProtectTime ?? 0);
    const timers = GlobalSchedule.Instance;
    timers.unscheduleByRealTime(ManeuverPto.checkFightRed);
    if (now < ManeuverPto._fightEndTime)
      timers.scheduleOnceByRealTime(ManeuverPto.checkFightRed, ManeuverPto._fightEndTime - now + 1);
    timers.scheduleOnceByRealTime(ManeuverPto.nextTurn, weekEnd - now + 2);
  }

  private static nextTurn() {
    ManeuverPto.updateFightEndTime();
    ManeuverPto.checkFightRed();
  }

  /** Lights the dot while the player has a ticket and the week is not over. */
  private static checkFightRed() {
    const { misc, _fightEndTime } = ManeuverPto;
    const canFight =
      !openLock(UnLockConfig.YW) &&
      ServerTime.now() < _fightEndTime &&
      ItemPto.getItemCounts(misc?.itemId ?? 0) > 0;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.MANEUVER_FIGHT, Number(canFight));
  }
}
