import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type DefenceWarInfo } from "./protocol";

/** Row 1 of `info_defence_war_misc`. */
interface DefenceWarRow {
  chapterLayerNum: number;
}

/** The defence pavilion, a ladder on which the player's base holds out against waves. */
export class DefenceWarPto {
  private static _defenseInfo: DefenceWarInfo | undefined;

  static {
    firstRequests.register({ rank: 10, fun: () => DefenceWarPto.rpc_server_defence_war_info() });
  }

  /** How far the player has come; nothing before the server has told. */
  static getDefenseInfo(): DefenceWarInfo | undefined {
    return DefenceWarPto._defenseInfo;
  }

  /** Lights the dot while additions wait to be chosen, or the first chapter can be swept. */
  static updateRedDoc(): void {
    const info = DefenceWarPto._defenseInfo;
    const misc = TableManager.Instance.getTable<DefenceWarRow>(TableConfig.INFO_DEFENCE_WAR_MISC, 1);
    if (!info || !misc || openLock(UnLockConfig.SWJG)) return;
    const canSweep = info.curLayerId === 1 && info.maxPassLayerId >= misc.chapterLayerNum;
    const isLit = canSweep || info.selectPropCnt > 0;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.DEFENSE_PAVILION, Number(isLit));
  }

  @c2s(calls) static rpc_server_defence_war_info: Send<typeof calls.rpc_server_defence_war_info>;

  @s2c(calls) static rpc_client_defence_war_info(info: DefenceWarInfo): void {
    DefenceWarPto._defenseInfo = info;
    DefenceWarPto.updateRedDoc();
    EventManager.Instance.emit(EventConfig.DEFENSE_WAR_INFO);
  }
}
