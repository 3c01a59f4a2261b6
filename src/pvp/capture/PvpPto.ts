import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { showTips } from "@/foundation/view/habits";
import { ItemPto } from "@/home/items/ItemPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type PvpInfo, type PvpReport } from "./protocol";

/** Row 1 of `info_pvp_misc`. */
export interface PvpMiscRow {
  /** Wins a day after which a siege changes nothing for either side. */
  dailyWinCnt: number;
  /** Item id → amount; searches are free without it. */
  searchCost?: Record<string, number>;
}

/** Sieges of other players' bases. */
export class PvpPto {
  /** Whether the current or the next siege is a revenge. */
  static isRevenge = false;
  /** Whether there are reports of the own base's defence that the player has not read. */
  static logRedFlag = false;
  /** Whether the own defence asks for a look. */
  static defenseRed = false;

  private static info: PvpInfo = { winCnt: 0, score: 0 };
  private static reports: PvpReport[][] = [];

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.PVP_DEF_REPORT, (isNew) => {
      PvpPto.logRedFlag = isNew;
      EventManager.Instance.emit(EventConfig.PVP_UPDATE_INFO);
    });
    FuncOpenManager.ins.whenOpened(UnLockConfig.GCLD, () => PvpPto.initEvents());
  }

  /** The rules of the sieges. */
  static get misc(): PvpMiscRow | undefined {
    return tableRow<PvpMiscRow>(TableConfig.INFO_PVP_MISC, 1);
  }

  /** The sieges have opened: asks how the player stands. Later changes are pushed. */
  static initEvents(): void {
    PvpPto.rpc_server_pvp_info();
  }

  /** How the player stands in the sieges. */
  static getPvpInfo(): PvpInfo {
    return PvpPto.info;
  }

  /** The player's own sieges (0) or those against the player (1). */
  static getRecordList(type: number): PvpReport[] {
    return PvpPto.reports[type] ?? [];
  }

  /** What the next search costs; nothing when it is free. */
  static getCost(): [itemId: number, amount: number] | undefined {
    const [cost] = Object.entries(PvpPto.misc?.searchCost ?? {});
    return cost && [Number(cost[0]), cost[1]];
  }

  /** Whether a siege may start; when not, the player has been told why, and shown the ways to more of its price. */
  static checkPvpSiegeCon(showsWays = true): boolean {
    const lock = openLock(UnLockConfig.GCLD);
    if (lock) showTips(lock);
    const cost = PvpPto.getCost();
    if (lock || !cost) return !lock;
    const isPaid = ItemPto.checkItemEnough(...cost, showsWays);
    if (!isPaid && !showsWays) showTips(`${ItemPto.nameOf(cost[0])}不足`);
    return isPaid;
  }

  /** Attacks the player of this record of the own defence. */
  static sendPvpRevenge(uid: number, repId: number): void {
    PvpPto.rpc_server_pvp_revenge(uid, repId);
  }

  @c2s(calls) static rpc_server_pvp_info: Send<typeof calls.rpc_server_pvp_info>;
  @c2s(calls) static rpc_server_pvp_report_info: Send<typeof calls.rpc_server_pvp_report_info>;
  @c2s(calls)
  static rpc_server_pvp_search: Send<typeof calls.rpc_server_pvp_search>;
  @c2s(calls)
  static rpc_server_pvp_revenge: Send<typeof calls.rpc_server_pvp_revenge>;

  @s2c(calls) static rpc_client_pvp_info(info: PvpInfo): void {
    PvpPto.info = info;
    EventManager.Instance.emit(EventConfig.PVP_UPDATE_INFO);
  }

  @s2c(calls) static rpc_client_pvp_report_info(attacks: PvpReport[], defences: PvpReport[]): void {
    PvpPto.reports = [attacks, defences];
    EventManager.Instance.emit(EventConfig.PVP_UPDATE_REPORT);
  }
}
