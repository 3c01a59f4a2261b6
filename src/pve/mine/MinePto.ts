import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MineAreas } from "./MineAreas";
import { MineLogbook } from "./MineLogbook";
import {
  checkActiveRefreshRed,
  checkIsRobbedRed,
  checkMineWorkerRed,
  checkRefreshRed,
  hasUnseenRobber,
} from "./mineDots";
import { nextOClock, soonestEnd } from "./mineRules";
import { calls, type MineInfo, type MinePoint } from "./protocol";

/**
 * The player's mine, where miners work and others come to rob. Each subject is a class that builds on the one before:
 * `MineAreas`, `MineOrders`, `MineLogbook`. Here it is kept up to date, and the rest of the game imports only this one.
 */
export class MinePto extends MineLogbook {
  /** Whose area the player visits. */
  static ownerName = "";

  private static _refreshRedFlag = false;
  /** Index of a point → the robber whom the player has seen there, until the server's record knows it. */
  private static readonly _seenRobbers = new Map<number, string>();
  /** Server time in seconds at which the first point ends that concerns the player. */
  private static _minEndTime = Number.MAX_SAFE_INTEGER;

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

  @c2s(calls) static rpc_server_mine_red_view: Send<typeof calls.rpc_server_mine_red_view>;

  /** The owner has seen who robs this point. */
  static sendMineRedView(point: MinePoint, index: number): void {
    point.redList.push(point.robOneId);
    MinePto._seenRobbers.set(index, point.robOneId);
    MinePto.rpc_server_mine_red_view(index);
    checkIsRobbedRed();
  }

  /** A record that left before the server heard of it still calls a robber new. */
  private static recallRobbers({ publicMines }: MineInfo) {
    for (const [index, robber] of MinePto._seenRobbers) {
      const point = publicMines[index];
      if (point?.robOneId === robber && hasUnseenRobber(point)) point.redList.push(robber);
      else MinePto._seenRobbers.delete(index);
    }
  }

  @s2c(calls) static rpc_client_mine_info(info: MineInfo): void {
    if (!MineAreas._mineInfo) {
      GlobalSchedule.Instance.schedule(MinePto.onMinerLoop, 1);
      EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, checkActiveRefreshRed, MinePto);
      MinePto.updateRefreshTime();
      MinePto.updateRobRefreshTime();
    }
    MineAreas._mineInfo = info;
    MinePto.recallRobbers(info);
    MinePto._minEndTime = soonestEnd([...info.disInfos, ...info.publicMines]);
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
    checkIsRobbedRed();
    checkMineWorkerRed();
    checkActiveRefreshRed();
  }

  @s2c(calls) static rpc_client_goto_mine_info(_hasPointEnded: number, info: MineInfo): void {
    MineAreas._otherMineInfo = info;
    const robbed = info.publicMines.filter((point) => point.robNum > 0 && MinePto.isRobbedByMe(point));
    MinePto._minEndTime = Math.min(MinePto._minEndTime, soonestEnd(robbed));
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
  }
}
