import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { ItemPto } from "@/home/items/ItemPto";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls, type JiangyinTotalInfo } from "./protocol";

/** Row 1 of `info_print_misc`: the items that pay for levels and steps. */
interface PrintMiscRow {
  upgradeItem: number;
  upstepItem: number;
}

/** Row of `info_print_qulity`: a step. */
interface StepRow {
  maxLevel: number;
  /** What leads to the next step; nothing at the last one. */
  upstepCost?: number;
}

/** The player's seals. */
export class JiangyinPto {
  private static _info: JiangyinTotalInfo | undefined;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.JY, () => JiangyinPto.redDot());
  }

  /** All seals; nothing before the server has told. */
  static get totalInfo(): JiangyinTotalInfo | undefined {
    return JiangyinPto._info;
  }

  /** Lights the dots while the player can pay for the next level, or for the next step after the last level. */
  static redDot(): void {
    if (!JiangyinPto._info) return;
    const { step, level } = JiangyinPto._info.devInfo;
    const misc = TableManager.Instance.getTable<PrintMiscRow>(TableConfig.INFO_PRINT_MISC, 1);
    const row = TableManager.Instance.getTable<StepRow>(TableConfig.INFO_PRINT_QUALITY, step);
    if (!misc || !row) return;
    const isStepUp = level >= row.maxLevel;
    const canStep = row.upstepCost !== undefined && ItemPto.getItemCounts(misc.upstepItem) >= row.upstepCost;
    const canGrow = ItemPto.getItemCounts(misc.upgradeItem) > 0;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.PRINT_UP_LEVEL, Number(!isStepUp && canGrow));
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.PRINT_UP_STEP, Number(isStepUp && canStep));
  }

  @s2c(calls) static rpc_client_jiangyin_total_info(info: JiangyinTotalInfo): void {
    EventManager.Instance.on(EventConfig.ITEM_COUNTS_UPDATE, JiangyinPto.redDot, JiangyinPto);
    JiangyinPto._info = info;
    EventManager.Instance.emit(EventConfig.PRINT_UPDATE);
    JiangyinPto.redDot();
  }
}
