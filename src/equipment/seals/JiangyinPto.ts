import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { rowReader } from "@/foundation/service/tables";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { keepDots } from "@/foundation/unlock/keepDots";
import { ItemPto } from "@/home/items/ItemPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type JiangyinDevInfo, type JiangyinInfo, type JiangyinTotalInfo } from "./protocol";
import type { PrintMiscRow, PrintRow } from "./rows";
import { levelsLeft, nextCost, nextStage, sealMisc, stepRow, totalLevel } from "./track";

/** The player's seals, the one in use, and the growth that they share. */
export class JiangyinPto {
  /** A seal's row. */
  static readonly getPrintTabel = rowReader<PrintRow>(TableConfig.INFO_PRINT);
  /** A step's row. */
  static readonly getPrintQualityTabel = stepRow;
  /** The name of an attribute. */
  static readonly getSpAttrName = attrName;

  private static readonly _jiangyinMap = new Map<number, JiangyinInfo>();
  private static _jiangyinList: JiangyinInfo[] = [];
  private static _jiangyinDevInfo: JiangyinDevInfo | undefined;
  private static _useJiangyin = 0;

  static {
    keepDots(UnLockConfig.JY, () => JiangyinPto.redDot());
    EventManager.Instance.on(EventConfig.ITEM_COUNTS_UPDATE, JiangyinPto.redDot, JiangyinPto);
  }

  /** All seals, in the server's order. */
  static get jiangyinList(): readonly JiangyinInfo[] {
    return JiangyinPto._jiangyinList;
  }

  /** Step, level and experience; nothing before the server has told. */
  static get jiangyinDevInfo(): JiangyinDevInfo | undefined {
    return JiangyinPto._jiangyinDevInfo;
  }

  /** The levels of all steps so far. */
  static get totalLevel(): number {
    return JiangyinPto._jiangyinDevInfo ? totalLevel(JiangyinPto._jiangyinDevInfo) : 0;
  }

  /** Id of the seal in use. */
  static get useJiangyin(): number {
    return JiangyinPto._useJiangyin;
  }

  /** The rules of the seals. */
  static get printMiscTabel(): PrintMiscRow {
    return sealMisc();
  }

  /** A seal, or nothing for one that the server has not named. */
  static getJiangyinInfo(idx: number): JiangyinInfo | undefined {
    return JiangyinPto._jiangyinMap.get(idx);
  }

  /** "暴击抵抗 +12%", or "+12%"; nothing for an attribute that is not known. */
  static getSpAttrDesc(key: string, value: number, withName = true): string {
    const row = rowReader<{ name: string; descTag?: number[] }>(TableConfig.INFO_BUFF_DESC)(key);
    if (!row) return "";
    // Plain values are written in full: a level adds too little to show in 万.
    const shown = row.descTag?.[0] ? attrValueText(key, value) : `+${value}`;
    return withName ? `${row.name} ${shown}` : shown;
  }

  /** Lights the dots while the player can pay for the next level, or for the next step after the last level. */
  static redDot(): void {
    const dev = JiangyinPto._jiangyinDevInfo;
    if (!dev) return;
    const { id, amount } = nextCost(dev, false);
    const canGrow = nextStage(dev) !== undefined && ItemPto.getItemCounts(id) >= amount;
    const isStepUp = levelsLeft(dev) <= 0;
    light(RedDotConfig.PRINT_UP_LEVEL, canGrow && !isStepUp);
    light(RedDotConfig.PRINT_UP_STEP, canGrow && isStepUp);
  }

  @c2s(calls) static rpc_server_jiangyin_total_info: Send<typeof calls.rpc_server_jiangyin_total_info>;

  @c2s(calls)
  static rpc_server_jiangyin_upgrade: Send<typeof calls.rpc_server_jiangyin_upgrade>;

  @c2s(calls)
  static rpc_server_jiangyin_upstep: Send<typeof calls.rpc_server_jiangyin_upstep>;

  @c2s(calls)
  static rpc_server_jiangyin_unlock: Send<typeof calls.rpc_server_jiangyin_unlock>;

  @c2s(calls)
  static rpc_server_jiangyin_use: Send<typeof calls.rpc_server_jiangyin_use>;

  /** Comes before the answer to each request that has changed it. */
  @s2c(calls) static rpc_client_jiangyin_total_info(info: JiangyinTotalInfo): void {
    for (const seal of info.jiangYinList) JiangyinPto._jiangyinMap.set(seal.idx, seal);
    JiangyinPto._jiangyinList = info.jiangYinList;
    JiangyinPto._jiangyinDevInfo = info.devInfo;
    JiangyinPto._useJiangyin = info.useJiangyin;
    EventManager.Instance.emit(EventConfig.PRINT_UPDATE);
    JiangyinPto.redDot();
  }

  @s2c(calls) static rpc_client_jiangyin_upgrade(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.JIANGYIN_UPGRADE_MISSION);
  }

  @s2c(calls) static rpc_client_jiangyin_upstep(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.JIANGYIN_UPGRADE_MISSION);
  }

  @s2c(calls) static rpc_client_jiangyin_unlock(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.JIANGYIN_STATUS_CHANGE_MISSION);
  }

  @s2c(calls) static rpc_client_jiangyin_use(idx: number, result: number): void {
    if (result !== 1) return;
    JiangyinPto._useJiangyin = idx;
    EventManager.Instance.emit(EventConfig.JIANGYIN_STATUS_CHANGE_MISSION);
  }
}
