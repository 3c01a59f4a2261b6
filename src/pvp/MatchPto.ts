/*
 * Keeps the current season and the flag for unread defence reports, and lights the log's red dot
 * from both. The season is asked for among the first requests and again when it ends; the answer
 * replaces the stored one and sets the next timer. Season and flag may arrive in either order,
 * since each change runs the same red-dot check.
 */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type MatchSeasonInfo } from "./protocol";

/** Matched fights, in which players climb a ladder for a season. */
export class MatchPto {
  private static _seasonInfo: MatchSeasonInfo | undefined;
  private static _logRedFlag = false;

  static {
    firstRequests.register({ rank: 4, fun: () => MatchPto.rpc_server_match_info() });
    // Handed over as a function, so that a caller reads the season of that moment and not the
    // undefined one of start-up.
    FeatureLinks.matchSeason = () => MatchPto._seasonInfo;
    UserCmdPto.onCommonTips(CommonTipsConfig.MATCH_DEF_REPORT, (isNew) => {
      MatchPto.logRedFlag = isNew;
    });
  }

  /** The season that runs or waits; nothing before the server has told. */
  static get seasonInfo(): MatchSeasonInfo | undefined {
    return MatchPto._seasonInfo;
  }

  /** Whether there are reports of the player's defence that the player has not read. */
  static get logRedFlag(): boolean {
    return MatchPto._logRedFlag;
  }
  /**
   * An unchanged flag stops here; a changed one is stored first, because checkLogRed reads the
   * field.
   */
  static set logRedFlag(isNew: boolean) {
    if (isNew === MatchPto._logRedFlag) return;
    MatchPto._logRedFlag = isNew;
    MatchPto.checkLogRed();
  }

  private static checkLogRed() {
    const { _seasonInfo, _logRedFlag } = MatchPto;
    // Without a season, or while the feature is locked, the dot's count is left as it is, not set
    // to 0.
    if (!_seasonInfo || openLock(UnLockConfig.QXZB)) return;
    const isLit = _logRedFlag && _seasonInfo.isAct === 1;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.MATCH_LOG, Number(isLit));
  }

  /**
   * A named method, so that the same reference serves to schedule the request and to take it back.
   */
  private static reqMatchInfo() {
    MatchPto.rpc_server_match_info();
  }

  @c2s(calls) static rpc_server_match_info: Send<typeof calls.rpc_server_match_info>;

  @s2c(calls) static rpc_client_match_season_info(info: MatchSeasonInfo): void {
    MatchPto._seasonInfo = info;
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_SEASON_INFO);
    MatchPto.checkLogRed();
    // Drops the timer of the earlier season info, so that repeated answers do not pile up
    // requests.
    GlobalSchedule.Instance.unscheduleByRealTime(MatchPto.reqMatchInfo);
    const left = info.endTime - ServerTime.now();
    // With endTime 1000 and server time 940 the next request follows after 60. A season already
    // over sets no timer, which keeps a stale answer from causing request after request.
    if (left > 0) GlobalSchedule.Instance.scheduleOnceByRealTime(MatchPto.reqMatchInfo, left);
  }
}
