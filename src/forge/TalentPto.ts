import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { calls, type WarTalentInfo } from "./protocol";

/** Row 1 of `info_talent_misc`. */
interface TalentMiscRow {
  /** The item that each draw costs. */
  actTalentCost: number;
  maxScore: number;
  /** The item that raises the potential. */
  upScoreCost: { itemId: number };
}

/** The talents that the player draws for the generals. */
export class TalentPto {
  /** Whether automatic drawing has paused at a talent that the player may want. */
  static isEought = false;

  private static _isRepeat = false;
  private static _warTalentInfo: WarTalentInfo | undefined;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.TALENT, () => TalentPto.setBoxCnt());
  }

  /** Whether talents are drawn automatically. */
  static get isRepeat(): boolean {
    return TalentPto._isRepeat;
  }
  static set isRepeat(isOn: boolean) {
    TalentPto._isRepeat = isOn;
    EventManager.Instance.emit(EventConfig.TALENT_AUTO_UPDATE);
  }

  /** Layer and potential; nothing before the server has told. */
  static get warTalentInfo(): WarTalentInfo | undefined {
    return TalentPto._warTalentInfo;
  }

  /** Lights the dots while there are stones for the potential and for a draw; with an item only the dot that it feeds. */
  static setBoxCnt(itemId?: number): void {
    const misc = TableManager.Instance.getTable<TalentMiscRow>(TableConfig.INFO_TALENT_MISC, 1);
    if (!misc || openLock(UnLockConfig.TALENT)) return;
    const light = (path: string, stone: number, isUseful = true) => {
      if (itemId !== undefined && itemId !== stone) return;
      RedDotManager.Instance.setRedPointCnt(path, Number(isUseful && ItemPto.getItemCounts(stone) > 0));
    };
    const { score } = TalentPto._warTalentInfo ?? { score: misc.maxScore };
    light(RedDotConfig.TALENT_LEVEL, misc.upScoreCost.itemId, score < misc.maxScore);
    light(RedDotConfig.TALENT_GET, misc.actTalentCost);
  }

  @s2c(calls) static rpc_client_talent_info(info: WarTalentInfo): void {
    EventManager.Instance.on(EventConfig.ITEM_COUNTS_UPDATE, TalentPto.setBoxCnt, TalentPto);
    TalentPto._warTalentInfo = info;
    TalentPto.setBoxCnt();
    EventManager.Instance.emit(EventConfig.TALENT_LEVEL_UPDATE);
  }
}
