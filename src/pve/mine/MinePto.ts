import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { closeViews } from "@/foundation/unlock/closeViews";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { Hauls } from "./Hauls";
import type { MineCategory } from "./MineConst";
import {
  checkActiveRefreshRed,
  checkIsRobbedRed,
  checkLogRed,
  checkMineWorkerRed,
  checkRefreshRed,
} from "./mineDots";
import { efficiencyAt, nextOClock, soonestEnd } from "./mineRules";
import { calls, type MineInfo, type MineLog, type MinePoint, type RobList } from "./protocol";
import type { MineRow, PointRow } from "./rows";

/** The player's mine, where miners work and others come to rob, and the mine that the player visits. */
export class MinePto {
  /** Whose area the player visits. */
  static ownerName = "";

  private static _mineInfo: MineInfo | undefined;
  private static _otherMineInfo: MineInfo | undefined;
  private static _matchInfo: RobList | undefined;
  private static _log: MineLog | undefined;
  private static _logRedFlag = false;
  private static _refreshRedFlag = false;
  /** Server time in seconds at which the first point ends that concerns the player. */
  private static _minEndTime = Number.MAX_SAFE_INTEGER;
  /** Size of the group that the player has asked for last. */
  private static _dispatchNum = 0;

  private static readonly _hauls = new Hauls();
  private static readonly _refreshDeadline = new Deadline(() => {
    if (!Stage.views.isOpen(ViewConfig.MINE_VIEW.viewName)) MinePto.refreshRedFlag = true;
    MinePto.updateRefreshTime();
  });
  private static readonly _robDeadline = new Deadline(() => {
    MinePto.updateRobRefreshTime();
    MinePto.rpc_server_mine_match_info();
  });

  static {
    firstRequests.register({ rank: 2, fun: () => MinePto.rpc_server_mine_info() });
    firstRequests.register({ rank: 3, fun: () => MinePto.rpc_server_mine_log(0) });
    FuncOpenManager.ins.whenOpened(UnLockConfig.KQ, () => {
      MinePto.rpc_server_mine_info();
      MinePto.refreshRedFlag = true;
      MinePto.updateRefreshTime();
      MinePto.updateRobRefreshTime();
    });
    UserCmdPto.onCommonTips(CommonTipsConfig.MINE_LOG, (isNew) => {
      MinePto.logRedFlag = isNew;
    });
  }

  // ---- what is known -----------------------------------------------------------------------------------------------

  /** What holds for all mines. */
  static get misc(): MineRow {
    return tableRow<MineRow>(TableConfig.INFO_MINE_MISC, 1)!;
  }

  /** A resource's row of the design table, or nothing. */
  static getPointTable(mineTmp: number): PointRow | undefined {
    return tableRow<PointRow>(TableConfig.INFO_COLLECTION, mineTmp);
  }

  /** The player's own mine; nothing before the server has told. */
  static getMineInfo(): MineInfo | undefined {
    return MinePto._mineInfo;
  }

  /** The mine that the player has visited last. */
  static getOhterMineInfo(): MineInfo | undefined {
    return MinePto._otherMineInfo;
  }

  /** The areas that the player may rob; nothing before they were asked for. */
  static getMatchInfo(): RobList | undefined {
    return MinePto._matchInfo;
  }

  /** What has happened in the mine; nothing before the server has told. */
  static getLogList(): MineLog | undefined {
    return MinePto._log;
  }

  /** All miners of the player. */
  static getTotalMinder(): number {
    return MinePto._mineInfo ? MinePto.misc.baseMinerNum + MinePto._mineInfo.buyMinerNum : 0;
  }

  /** Those at work, at home and abroad. */
  static getDispatchMinerCnt(): number {
    return MinePto._mineInfo?.disInfos.reduce((sum, { num }) => sum + num, 0) ?? 0;
  }

  /** Those who are idle. */
  static getLeftMiner(): number {
    return Math.max(0, MinePto.getTotalMinder() - MinePto.getDispatchMinerCnt());
  }

  /** The share of their power that the player's miners have. */
  static getMinerEff(): number {
    return MinePto._mineInfo ? efficiencyAt(MinePto._mineInfo.energy, MinePto.misc) : 0;
  }

  /** Whether a group of the player works in this area. */
  static worksIn(areaId: string): boolean {
    return MinePto._mineInfo?.disInfos.some(({ oneId }) => oneId === areaId) ?? false;
  }

  /** Whether the player is the robber of this point. */
  static isRobbedByMe({ robOneId }: MinePoint): boolean {
    return robOneId === MinePto._mineInfo?.ownerOneId;
  }

  /** Whether somebody else robs it. */
  static isRobbedByOther(point: MinePoint): boolean {
    return point.robOneId !== "" && !MinePto.isRobbedByMe(point);
  }

  /** Whether the log holds something that the player has not read. */
  static get logRedFlag(): boolean {
    return MinePto._logRedFlag;
  }
  static set logRedFlag(isNew: boolean) {
    if (isNew === MinePto._logRedFlag) return;
    MinePto._logRedFlag = isNew;
    checkLogRed();
  }

  /** Whether the mine holds new places that the player has not looked at. */
  static get refreshRedFlag(): boolean {
    return MinePto._refreshRedFlag;
  }
  static set refreshRedFlag(isNew: boolean) {
    if (isNew === MinePto._refreshRedFlag) return;
    MinePto._refreshRedFlag = isNew;
    checkRefreshRed();
  }

  // ---- the clock ---------------------------------------------------------------------------------------------------

  /** Waits for the next hour at which the public points are renewed. */
  static updateRefreshTime(): void {
    if (openLock(UnLockConfig.KQ)) return;
    MinePto._refreshDeadline.at(nextOClock(MinePto.misc.refreshTime, ServerTime.now()) + 1);
  }

  /** Waits for the hour at which the rob list is renewed. */
  static updateRobRefreshTime(): void {
    MinePto._robDeadline.at(nextOClock([MinePto.misc.robAutoRefresh], ServerTime.now()) + 1);
  }

  /** Asks again and again once a point has ended, until the server has settled it. */
  private static onMinerLoop() {
    if (ServerTime.now() < MinePto._minEndTime) return;
    MinePto.rpc_server_mine_info();
    MinePto.logRedFlag = true;
  }

  // ---- areas -------------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_mine_info: Send<typeof calls.rpc_server_mine_info>;
  @c2s(calls) static rpc_server_goto_mine_info: Send<typeof calls.rpc_server_goto_mine_info>;
  @c2s(calls) static rpc_server_mine_enter: Send<typeof calls.rpc_server_mine_enter>;
  @c2s(calls) static rpc_server_mine_leave: Send<typeof calls.rpc_server_mine_leave>;
  @c2s(calls) static rpc_server_mine_red_view: Send<typeof calls.rpc_server_mine_red_view>;

  /** The owner has seen who robs this point. */
  static sendMineRedView(point: MinePoint, index: number): void {
    point.redList.push(point.robOneId);
    MinePto.rpc_server_mine_red_view(index);
    checkIsRobbedRed();
  }

  @s2c(calls) static rpc_client_mine_info(info: MineInfo): void {
    if (!MinePto._mineInfo) {
      GlobalSchedule.Instance.schedule(MinePto.onMinerLoop, 1);
      EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, checkActiveRefreshRed, MinePto);
      MinePto.updateRefreshTime();
      MinePto.updateRobRefreshTime();
    }
    MinePto._mineInfo = info;
    MinePto._minEndTime = soonestEnd([...info.disInfos, ...info.publicMines]);
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
    checkIsRobbedRed();
    checkMineWorkerRed();
    checkActiveRefreshRed();
  }

  @s2c(calls) static rpc_client_goto_mine_info(_hasPointEnded: number, info: MineInfo): void {
    MinePto._otherMineInfo = info;
    const robbed = info.publicMines.filter((point) => point.robNum > 0 && MinePto.isRobbedByMe(point));
    MinePto._minEndTime = Math.min(MinePto._minEndTime, soonestEnd(robbed));
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
  }

  // ---- miners ------------------------------------------------------------------------------------------------------

  @c2sOnce(calls, "rpc_client_mine_dispatch")
  static rpc_server_mine_dispatch: SendOnce<typeof calls.rpc_server_mine_dispatch>;
  @c2sOnce(calls, "rpc_client_mine_anti_rob")
  static rpc_server_mine_anti_rob: SendOnce<typeof calls.rpc_server_mine_anti_rob>;

  /** Makes the player's group at a point so large; 0 calls it home. */
  static rpcMineDispatch(areaId: string, category: MineCategory, index: number, miners: number): void {
    if (MinePto.rpc_server_mine_dispatch(areaId, category, index, miners)) MinePto._dispatchNum = miners;
  }

  @s2c(calls) static rpc_client_mine_dispatch(_areaId: string, result: number): void {
    if (result !== 1) {
      Stage.tips.showTips("派遣失败");
      return;
    }
    Stage.tips.showTips(MinePto._dispatchNum ? "派遣成功" : "已撤回所有矿工");
    closeViews(ViewConfig.MINE_COLLECT);
  }

  @s2c(calls) static rpc_client_mine_anti_rob(): void {
    closeViews(ViewConfig.MINE_COLLECT);
  }

  // ---- purchases ---------------------------------------------------------------------------------------------------

  @c2sOnce(calls, "rpc_client_buy_miner") static rpc_server_buy_miner: SendOnce<
    typeof calls.rpc_server_buy_miner
  >;
  @c2sOnce(calls, "rpc_client_buy_energy") static rpc_server_buy_energy: SendOnce<
    typeof calls.rpc_server_buy_energy
  >;
  @c2sOnce(calls, "rpc_client_unlock_pro_mine")
  static rpc_server_unlock_pro_mine: SendOnce<typeof calls.rpc_server_unlock_pro_mine>;
  @c2sOnce(calls, "rpc_client_refresh_all_mine")
  static rpc_server_refresh_all_mine: SendOnce<typeof calls.rpc_server_refresh_all_mine>;

  @s2c(calls) static rpc_client_buy_miner(result: number): void {
    if (result === 1) Stage.tips.showTips("购买成功");
  }

  @s2c(calls) static rpc_client_buy_energy(result: number): void {
    if (result === 1) Stage.tips.showTips("购买成功");
  }

  @s2c(calls) static rpc_client_unlock_pro_mine(result: number): void {
    if (result !== 1) return;
    Stage.tips.showTips("解锁成功");
    MinePto.rpc_server_mine_info();
  }

  @s2c(calls) static rpc_client_refresh_all_mine(result: number): void {
    if (result !== 1) return;
    Stage.tips.showTips("刷新成功");
    EventManager.Instance.emit(EventConfig.MINE_REFRESH_ALL_MINE);
  }

  // ---- rob list and log --------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_mine_match_info: Send<typeof calls.rpc_server_mine_match_info>;
  @c2sOnce(calls, "rpc_client_mine_match_refresh")
  static rpc_server_mine_match_refresh: SendOnce<typeof calls.rpc_server_mine_match_refresh>;
  @c2s(calls) static rpc_server_mine_log: Send<typeof calls.rpc_server_mine_log>;

  /** Miners have brought a point in; the log will tell whether it was robbed. */
  static onHaul(): void {
    MinePto._hauls.add();
    MinePto.rpc_server_mine_log(0);
  }

  @s2c(calls) static rpc_client_mine_match_info(list: RobList): void {
    MinePto._matchInfo = list;
    EventManager.Instance.emit(EventConfig.MINE_MATCH_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_mine_match_refresh(result: number): void {
    if (result) Stage.tips.showTips("刷新成功");
  }

  @s2c(calls) static rpc_client_mine_log(log: MineLog): void {
    MinePto._log = log;
    MinePto._hauls.tell(log.infos);
    EventManager.Instance.emit(EventConfig.MINE_LOG_UPDATE);
    if (log.infos.some(({ time }) => time > log.lastReadTime)) MinePto.logRedFlag = true;
  }
}
