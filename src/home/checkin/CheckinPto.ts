import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { KavoGame } from "@/startup/game/KavoGame";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";
import { isNewbieWeek, maySign } from "./signWeek";

/** Row 1 of `info_sign`: the rewards of seven days, for new players and for all others. */
interface SignRow {
  day_checkin: Rewards[];
  newbie_day_checkin: Rewards[];
}

/** The player's daily check-ins. */
export class CheckinPto {
  private static _sTime = 0;
  private static _total = -1;
  private static _getArr: number[] = [];

  static {
    keepDots(UnLockConfig.CHECKIN, () => CheckinPto.updateSignRed());
  }

  /** Server time in seconds from which the next check-in is allowed; 0: now. */
  static get sTime(): number {
    return CheckinPto._sTime;
  }

  /** Check-ins so far; −1 before the server has told. */
  static get total(): number {
    return CheckinPto._total;
  }

  /** Rewards for checking in without a gap that wait to be taken. */
  static get getArr(): number[] {
    return CheckinPto._getArr;
  }

  /** The rewards of the seven days. */
  static get getSignTabel(): SignRow | undefined {
    return tableRow<SignRow>(TableConfig.INFO_SIGN, 1);
  }

  /** Whether the player may check in now. */
  static get maySign(): boolean {
    return maySign(CheckinPto._sTime, KavoGame.serverTime);
  }

  /** Whether the week still holds the rewards for new players. */
  static get isNewbie(): boolean {
    return isNewbieWeek(CheckinPto._total, CheckinPto.maySign);
  }

  /** The rewards of this week's days. */
  static get weekRewards(): Rewards[] {
    const row = CheckinPto.getSignTabel;
    return (CheckinPto.isNewbie ? row?.newbie_day_checkin : row?.day_checkin) ?? [];
  }

  /** Lights the dot while there is something to get. */
  static updateSignRed(): void {
    const { sTime, getArr } = CheckinPto;
    const waits = getArr.length > 0 || sTime === 0 || KavoGame.serverTime > sTime;
    const isLit = waits && openLock(UnLockConfig.HD) === "";
    light(RedDotConfig.ACTIVITY_SIGN, isLit);
  }

  /** Checks in for today. */
  @c2s(calls) static rpc_server_day_check_in: Send<typeof calls.rpc_server_day_check_in>;
  @c2s(calls) static rpc_server_take_continuous_reward: Send<typeof calls.rpc_server_take_continuous_reward>;

  @s2c(calls) static rpc_client_check_in_info(nextTime: number, total: number, continuous: number[]): void {
    const hasSigned = CheckinPto._total !== -1 && total > CheckinPto._total;
    if (hasSigned) EventManager.Instance.emit(EventConfig.SIGN_SUCCESS_MISSION);
    CheckinPto._sTime = nextTime;
    CheckinPto._total = total;
    CheckinPto._getArr = continuous;
    CheckinPto.updateSignRed();
    EventManager.Instance.emit(EventConfig.SIGN_UPDATE);
  }
}
