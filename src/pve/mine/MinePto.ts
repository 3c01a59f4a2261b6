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
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ViewManager } from "@/foundation/view/ViewManager";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { Milestone, whenReached } from "@/startup/milestones";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MineLogbookPto } from "./MineLogbookPto";
import { MineOrdersPto } from "./MineOrdersPto";
import {
  checkActiveRefreshRed,
  checkIsRobbedRed,
  checkLogRed,
  checkMineWorkerRed,
  checkRefreshRed,
  hasUnseenRobber,
} from "./mineDots";
import { efficiencyAt, nextOClock, soonestEnd } from "./mineRules";
import { calls, type MineInfo, type MinePoint } from "./protocol";
import type { MineRow, PointRow } from "./rows";

/** The player's mine, where miners work and others come to rob, and the area last visited. */
export class MinePto {
  private static mineInfo: MineInfo | undefined;
  private static otherMineInfo: MineInfo | undefined;

  /** Whose area the player visits. */
  static ownerName = "";

  private static _refreshRedFlag = false;
  /** Index of a point → the robber whom the player has seen there, until the server's record knows it. */
  private static readonly seenRobbers = new Map<number, string>();
  /** Server time in seconds at which the first point ends that concerns the player. */
  private static _minEndTime = Number.MAX_SAFE_INTEGER;

  private static readonly refreshDeadline = new Deadline(() => {
    if (!ViewManager.Instance.isOpen(ViewConfig.MINE_VIEW)) MinePto.refreshRedFlag = true;
    MinePto.updateRefreshTime();
  });
  private static readonly robDeadline = new Deadline(() => {
    MinePto.updateRobRefreshTime();
    MineLogbookPto.rpc_server_mine_match_info();
  });

  static {
    firstRequests.register({ rank: 2, fun: () => MinePto.rpc_server_mine_info() });
    firstRequests.register({ rank: 3, fun: () => MineLogbookPto.rpc_server_mine_log(0) });
    // The mine's record may have come before the mission that opens the mine.
    whenReached(Milestone.AT_HOME, () => MinePto.updateRefreshTime());
    keepDots(UnLockConfig.KQ, () => checkLogRed());
    FuncOpenManager.ins.whenOpened(UnLockConfig.KQ, () => {
      MinePto.rpc_server_mine_info();
      MinePto.refreshRedFlag = true;
      MinePto.updateRefreshTime();
      MinePto.updateRobRefreshTime();
    });
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, () => checkActiveRefreshRed(), MinePto);
    UserCmdPto.onCommonTips(CommonTipsConfig.MINE_LOG, (isNew) => {
      MineLogbookPto.logRedFlag = isNew;
    });
  }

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
    return MinePto.mineInfo;
  }

  /** The mine that the player has visited last. */
  static getOhterMineInfo(): MineInfo | undefined {
    return MinePto.otherMineInfo;
  }

  /** All miners of the player. */
  static getTotalMinder(): number {
    return MinePto.mineInfo ? MinePto.misc.baseMinerNum + MinePto.mineInfo.buyMinerNum : 0;
  }

  /** Miners at work, at home and abroad. */
  static getDispatchMinerCnt(): number {
    return MinePto.mineInfo?.disInfos.reduce((sum, { num }) => sum + num, 0) ?? 0;
  }

  /** Miners who are idle. */
  static getLeftMiner(): number {
    return Math.max(0, MinePto.getTotalMinder() - MinePto.getDispatchMinerCnt());
  }

  /** The share of their power that the player's miners have. */
  static getMinerEff(): number {
    return MinePto.mineInfo ? efficiencyAt(MinePto.mineInfo.energy, MinePto.misc) : 0;
  }

  /** Whether a group of the player works in this area. */
  static worksIn(areaId: string): boolean {
    return MinePto.mineInfo?.disInfos.some(({ oneId }) => oneId === areaId) ?? false;
  }

  /** Whether the player is the robber of this point. */
  static isRobbedByMe({ robOneId }: MinePoint): boolean {
    return robOneId === MinePto.mineInfo?.ownerOneId;
  }

  /** Whether somebody else robs it. */
  static isRobbedByOther(point: MinePoint): boolean {
    return point.robOneId !== "" && !MinePto.isRobbedByMe(point);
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
    MinePto.refreshDeadline.at(nextOClock(MinePto.misc.refreshTime, ServerTime.now()) + 1);
  }

  /** Waits for the hour at which the rob list is renewed. */
  static updateRobRefreshTime(): void {
    MinePto.robDeadline.at(nextOClock([MinePto.misc.robAutoRefresh], ServerTime.now()) + 1);
  }

  /** Asks again and again once a point has ended, until the server has settled it. */
  private static onMinerLoop() {
    if (ServerTime.now() < MinePto._minEndTime) return;
    MinePto.rpc_server_mine_info();
    MineLogbookPto.logRedFlag = true;
  }

  // ---- areas -------------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_mine_red_view: Send<typeof calls.rpc_server_mine_red_view>;
  @c2s(calls) static rpc_server_mine_info: Send<typeof calls.rpc_server_mine_info>;
  @c2s(calls) static rpc_server_goto_mine_info: Send<typeof calls.rpc_server_goto_mine_info>;
  @c2s(calls) static rpc_server_mine_enter: Send<typeof calls.rpc_server_mine_enter>;
  @c2s(calls) static rpc_server_mine_leave: Send<typeof calls.rpc_server_mine_leave>;

  /** The owner has seen who robs this point. */
  static sendMineRedView(point: MinePoint, index: number): void {
    point.redList.push(point.robOneId);
    MinePto.seenRobbers.set(index, point.robOneId);
    MinePto.rpc_server_mine_red_view(index);
    checkIsRobbedRed();
  }

  /** A record that left before the server heard of it still calls a robber new. */
  private static recallRobbers({ publicMines }: MineInfo) {
    for (const [index, robber] of MinePto.seenRobbers) {
      const point = publicMines[index];
      if (point?.robOneId === robber && hasUnseenRobber(point)) point.redList.push(robber);
      else MinePto.seenRobbers.delete(index);
    }
  }

  @s2c(calls) static rpc_client_mine_info(info: MineInfo): void {
    if (!MinePto.mineInfo) {
      GlobalSchedule.Instance.schedule(MinePto.onMinerLoop, 1);
      MinePto.updateRefreshTime();
      MinePto.updateRobRefreshTime();
    }
    MinePto.mineInfo = info;
    MineOrdersPto.refresh.end();
    MinePto.recallRobbers(info);
    MinePto._minEndTime = soonestEnd([...info.disInfos, ...info.publicMines]);
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
    checkIsRobbedRed();
    checkMineWorkerRed();
    checkActiveRefreshRed();
  }

  @s2c(calls) static rpc_client_goto_mine_info(_hasPointEnded: number, info: MineInfo): void {
    MinePto.otherMineInfo = info;
    const robbed = info.publicMines.filter((point) => point.robNum > 0 && MinePto.isRobbedByMe(point));
    MinePto._minEndTime = Math.min(MinePto._minEndTime, soonestEnd(robbed));
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.MINE_INFO_UPDATE]: [areaId: string];
  }
}
