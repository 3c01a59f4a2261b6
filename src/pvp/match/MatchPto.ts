import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { showTips } from "@/foundation/view/habits";
import { isSelf } from "@/home/player/isSelf";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { placeholders } from "../placeholders";
import {
  calls,
  type MatchChallenger,
  type MatchRankRow,
  type MatchReport,
  type MatchSeasonInfo,
  type MatchTopRow,
  type MatchUserInfo,
} from "../protocol";
import type { MatchRow } from "../rows";

/** Ranks beyond this one are not told apart. */
const LAST_SHOWN_RANK = 1000;

/** Matched fights, in which players climb a ladder for a season. */
export class MatchPto {
  /** The player's own rank, from the last list of challengers. */
  static rankNo: number | undefined;
  /** Places that the player fell; below 0, rose. */
  static rankChange = 0;
  /** Whom the player tried to challenge last. */
  static challenger: MatchChallenger | undefined;

  private static _seasonInfo: MatchSeasonInfo | undefined;
  private static _userInfo: MatchUserInfo | undefined;
  private static _fighterList: MatchChallenger[] = [];
  private static _topList: MatchTopRow[] = [];
  private static _rankList: MatchRankRow[] | undefined;
  private static _reportList: MatchReport[] = [];
  private static _logRedFlag = false;
  private static readonly nextChange = new Deadline(() => MatchPto.reqMatchInfo());

  static {
    firstRequests.register({ rank: 4, fun: () => MatchPto.rpc_server_match_info() });
    FeatureLinks.matchSeason = () => MatchPto._seasonInfo;
    UserCmdPto.onCommonTips(CommonTipsConfig.MATCH_DEF_REPORT, (isNew) => {
      MatchPto.logRedFlag = isNew;
    });
  }

  // ---- season and tickets ------------------------------------------------------------------------------------------

  /** Prices and times of the mode. */
  static get misc(): MatchRow | undefined {
    return tableRow(TableConfig.INFO_MATCH_MISC, 1);
  }

  /** The season that runs or waits; nothing before the server has told. */
  static get seasonInfo(): MatchSeasonInfo | undefined {
    return MatchPto._seasonInfo;
  }

  /** The player's tickets and refreshes; nothing before the server has told. */
  static get userInfo(): MatchUserInfo | undefined {
    return MatchPto._userInfo;
  }

  /** Asks for the season and the player's own record. */
  static reqMatchInfo(): void {
    MatchPto.rpc_server_match_info();
  }

  @c2s(calls) static rpc_server_match_info: Send<typeof calls.rpc_server_match_info>;

  @s2c(calls) static rpc_client_match_season_info(info: MatchSeasonInfo): void {
    MatchPto._seasonInfo = info;
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_SEASON_INFO);
    MatchPto.checkLogRed();
    MatchPto.nextChange.askAt(info.endTime);
  }

  @s2c(calls) static rpc_client_match_user_info(info: MatchUserInfo): void {
    MatchPto._userInfo = info;
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_USER_INFO);
  }

  /**
   * Yuanbao for the next ticket; −1 when no more can be bought today, −2 before the server has told.
   * Reckoned twice: here and in standin/server/pvp/match.ts.
   */
  static getYuanbaoCost(): number {
    const { _userInfo, misc } = MatchPto;
    if (!_userInfo || !misc) return -2;
    if (_userInfo.buyTili >= misc.buyTiliCnt) return -1;
    return getFloorValue(_userInfo.buyTili + 1, misc.tiliBuyCostYuanbao) ?? 0;
  }

  /**
   * Whether no season runs, in which case the player is told, and pays nothing. Between two turns tickets and challengers
   * are for sale, since both stay for the next one.
   */
  static saysIdle(): boolean {
    const isIdle = MatchPto._seasonInfo?.isAct === 0;
    if (isIdle) showTips("赛季未开启");
    return isIdle;
  }

  /** Buys one ticket. */
  static sendBuyTili(): boolean {
    return MatchPto.rpc_server_match_buy_tili();
  }

  @c2s(calls)
  static rpc_server_match_buy_tili: Send<typeof calls.rpc_server_match_buy_tili>;

  @s2c(calls) static rpc_client_match_buy_tili(result: number): void {
    if (result === 1) showTips("购买成功");
  }

  // ---- challengers -------------------------------------------------------------------------------------------------

  /** Those whom the player may challenge, with the player among them. */
  static get fighterList(): MatchChallenger[] {
    return MatchPto._fighterList;
  }

  /**
   * Yuanbao for new challengers; 0 while free refreshes are left, −1 before the server has told.
   * Reckoned twice: here and in standin/server/pvp/match.ts.
   */
  static getRefreshCost(): number {
    const { _userInfo, misc } = MatchPto;
    if (!_userInfo) return -1;
    if (_userInfo.refrechCnt > 0) return 0;
    return getFloorValue(_userInfo.buyRefreshCnt + 1, misc?.refreshCntBuyCostYuanbao) ?? 0;
  }

  @c2s(calls) static rpc_server_match_fight_list: Send<typeof calls.rpc_server_match_fight_list>;

  @s2c(calls) static rpc_client_match_fight_list(
    rankNo: number,
    rankChange: number,
    rows: MatchChallenger[],
  ): void {
    const sorted = rows.toSorted((a, b) => a.rank - b.rank);
    // The player never stands at the very end.
    if (sorted.length > 2 && isSelf(sorted.at(-1)?.uid)) sorted.push(...sorted.splice(-2, 1));
    MatchPto._fighterList = sorted;
    MatchPto.rankNo = rankNo;
    MatchPto.rankChange = rankChange;
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_FIGHT_LIST);
  }

  @c2s(calls)
  static rpc_server_match_refresh: Send<typeof calls.rpc_server_match_refresh>;

  /** The new challengers come as a list of their own. */
  @s2c(calls) static rpc_client_match_refresh(_result: number): void {}

  @c2s(calls)
  static rpc_server_match_fight: Send<typeof calls.rpc_server_match_fight>;

  /** The fight itself comes by way of the battle. */
  @s2c(calls) static rpc_client_match_fight(_result: number): void {}

  // ---- the ladder --------------------------------------------------------------------------------------------------

  /** The three best. */
  static get topList(): MatchTopRow[] {
    return MatchPto._topList;
  }

  /** The head of the ladder; placeholders until it has come. */
  static get rankList(): MatchRankRow[] {
    return (
      MatchPto._rankList ?? placeholders({ rankChange: 0 }).map((row) => ({ ...row, rank: row.rankOrder }))
    );
  }

  /** A rank as the screens show it. */
  static getShowRank(rank: number): string {
    return rank > LAST_SHOWN_RANK ? `${LAST_SHOWN_RANK}+` : String(rank);
  }

  @c2s(calls) static rpc_server_match_top: Send<typeof calls.rpc_server_match_top>;

  @s2c(calls) static rpc_client_match_top(rows: MatchTopRow[]): void {
    MatchPto._topList = rows.toSorted((a, b) => a.rank - b.rank);
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_TOP3_LIST);
  }

  @c2s(calls) static rpc_server_match_rank: Send<typeof calls.rpc_server_match_rank>;

  @s2c(calls) static rpc_client_match_rank(rows: MatchRankRow[]): void {
    MatchPto._rankList = rows.toSorted((a, b) => a.rankOrder - b.rankOrder);
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_RANK_LIST);
  }

  // ---- reports -----------------------------------------------------------------------------------------------------

  /** Fights that are over, the newest first. */
  static get reportList(): MatchReport[] {
    return MatchPto._reportList;
  }

  /** Whether there are reports of the player's defence that the player has not read. */
  static get logRedFlag(): boolean {
    return MatchPto._logRedFlag;
  }
  static set logRedFlag(isNew: boolean) {
    if (isNew === MatchPto._logRedFlag) return;
    MatchPto._logRedFlag = isNew;
    MatchPto.checkLogRed();
  }

  /** Lights the dot of unread reports while a turn runs. */
  static checkLogRed(): void {
    const { _seasonInfo, _logRedFlag } = MatchPto;
    if (!_seasonInfo || openLock(UnLockConfig.QXZB)) return;
    const isLit = _logRedFlag && _seasonInfo.isAct === 1;
    light(RedDotConfig.MATCH_LOG, isLit);
  }

  @c2s(calls) static rpc_server_match_reprot: Send<typeof calls.rpc_server_match_reprot>;

  @s2c(calls) static rpc_client_match_report(rows: MatchReport[]): void {
    MatchPto._reportList = rows.toSorted((a, b) => b.createTime - a.createTime);
    EventManager.Instance.emit(EventConfig.UPATE_MATCH_REPORT);
  }
}
