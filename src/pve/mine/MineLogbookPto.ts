import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { showTips } from "@/foundation/view/habits";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { Hauls } from "./Hauls";
import { checkLogRed } from "./mineDots";
import { calls, type MineLog, type RobList } from "./protocol";

/** The areas that may be robbed, and the log of what has happened. */
export class MineLogbookPto {
  private static matchInfo: RobList | undefined;
  private static log: MineLog | undefined;
  private static _logRedFlag = false;

  private static readonly hauls = new Hauls();

  /** The areas that the player may rob; nothing before they were asked for. */
  static getMatchInfo(): RobList | undefined {
    return MineLogbookPto.matchInfo;
  }

  /** What has happened in the mine; nothing before the server has told. */
  static getLogList(): MineLog | undefined {
    return MineLogbookPto.log;
  }

  /** Whether the log holds something that the player has not read. */
  static get logRedFlag(): boolean {
    return MineLogbookPto._logRedFlag;
  }
  static set logRedFlag(isNew: boolean) {
    if (isNew === MineLogbookPto._logRedFlag) return;
    MineLogbookPto._logRedFlag = isNew;
    checkLogRed();
  }

  @c2s(calls) static rpc_server_mine_match_info: Send<typeof calls.rpc_server_mine_match_info>;
  @c2s(calls)
  static rpc_server_mine_match_refresh: Send<typeof calls.rpc_server_mine_match_refresh>;
  @c2s(calls) static rpc_server_mine_log: Send<typeof calls.rpc_server_mine_log>;

  /** Miners have brought a point in; the log will tell whether it was robbed. */
  static onHaul(): void {
    MineLogbookPto.hauls.add();
    MineLogbookPto.rpc_server_mine_log(0);
  }

  @s2c(calls) static rpc_client_mine_match_info(list: RobList): void {
    MineLogbookPto.matchInfo = list;
    EventManager.Instance.emit(EventConfig.MINE_MATCH_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_mine_match_refresh(result: number): void {
    showTips(result ? "刷新成功" : "刷新失败");
  }

  @s2c(calls) static rpc_client_mine_log(log: MineLog): void {
    MineLogbookPto.log = log;
    MineLogbookPto.hauls.tell(log.infos);
    EventManager.Instance.emit(EventConfig.MINE_LOG_UPDATE);
    if (log.infos.some(({ time }) => time > log.lastReadTime)) MineLogbookPto.logRedFlag = true;
  }
}
