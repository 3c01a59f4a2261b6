/*
 * Keeps the last mine state and mine log sent by the server, along with two flags that drive red
 * dots. Both are requested through firstRequests, and the state is requested again when KQ opens.
 * Each answer replaces the stored object before its event goes out, so a listener that reads the
 * getters finds the new data. The flags reach their dots through their setters, which share one
 * helper that does nothing while KQ is locked.
 */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type MineInfo, type MineLog } from "./protocol";

/** The player's mine, where miners work and others come to rob. */
export class MinePto {
  private static _mineInfo: MineInfo | undefined;
  private static _log: MineLog | undefined;
  private static _logRedFlag = false;
  private static _refreshRedFlag = false;

  static {
    firstRequests.register({ rank: 2, fun: () => MinePto.rpc_server_mine_info() });
    firstRequests.register({ rank: 3, fun: () => MinePto.rpc_server_mine_log(0) });
    FuncOpenManager.ins.whenOpened(UnLockConfig.KQ, () => {
      MinePto.rpc_server_mine_info();
      MinePto.refreshRedFlag = true;
    });
    UserCmdPto.onCommonTips(CommonTipsConfig.MINE_LOG, (isNew) => {
      MinePto.logRedFlag = isNew;
    });
  }

  /** The player's own mine; nothing before the server has told. */
  static get getMineInfo(): MineInfo | undefined {
    return MinePto._mineInfo;
  }

  /** What has happened in the mine; nothing before the server has told. */
  static get getLogList(): MineLog | undefined {
    return MinePto._log;
  }

  /** Whether the log holds something that the player has not read. */
  static get logRedFlag(): boolean {
    return MinePto._logRedFlag;
  }
  static set logRedFlag(isNew: boolean) {
    // An unchanged value ends here, so setting true twice touches the dot once.
    if (isNew === MinePto._logRedFlag) return;
    MinePto._logRedFlag = isNew;
    light(isNew, RedDotConfig.MINE_LOG);
  }

  /** Whether the mine holds new places that the player has not looked at. */
  static get refreshRedFlag(): boolean {
    return MinePto._refreshRedFlag;
  }
  static set refreshRedFlag(isNew: boolean) {
    if (isNew === MinePto._refreshRedFlag) return;
    MinePto._refreshRedFlag = isNew;
    // One flag drives both dots, so they are lit and cleared together.
    light(isNew, RedDotConfig.MINE_REFRESH, RedDotConfig.RES_MINE_REFRESH);
  }

  @c2s(calls) static rpc_server_mine_info: Send<typeof calls.rpc_server_mine_info>;
  @c2s(calls) static rpc_server_mine_log: Send<typeof calls.rpc_server_mine_log>;

  @s2c(calls) static rpc_client_mine_info(info: MineInfo): void {
    MinePto._mineInfo = info;
    EventManager.Instance.emit(EventConfig.MINE_INFO_UPDATE, info.ownerOneId);
  }

  @s2c(calls) static rpc_client_mine_log(log: MineLog): void {
    MinePto._log = log;
    EventManager.Instance.emit(EventConfig.MINE_LOG_UPDATE);
    // Strictly later counts as unread: with lastReadTime 100, an entry at 100 is read and one at
    // 101 is not. This only raises the flag; a log without news, or an empty one, leaves it as it
    // was, and the common tip can lower it.
    if (log.infos.some(({ time }) => time > log.lastReadTime)) MinePto.logRedFlag = true;
  }
}

/**
 * A truthy openLock means still locked. Otherwise each path gets the count 1 for lit or 0 for
 * cleared.
 */
function light(isLit: boolean, ...paths: string[]) {
  if (openLock(UnLockConfig.KQ)) return;
  for (const path of paths) RedDotManager.Instance.setRedPointCnt(path, Number(isLit));
}
