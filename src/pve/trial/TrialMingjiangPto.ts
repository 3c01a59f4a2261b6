import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";
import type { MingjiangLevelRow, MingjiangRow } from "./rows";

/** The trial of famous generals: a ladder whose last cleared level may be swept some times a day. */
export class TrialMingjiangPto {
  private static _curLevel = 0;
  private static _curMopUpCnt = 0;

  static {
    keepDots(UnLockConfig.MJSL, () => TrialMingjiangPto.checkSwapRed());
    EventManager.Instance.on(
      EventConfig.MONTH_CARD_UPDATE,
      TrialMingjiangPto.checkSwapRed,
      TrialMingjiangPto,
    );
  }

  /** The level to fight next; 0 before the server has told. */
  static get curLevel(): number {
    return TrialMingjiangPto._curLevel;
  }

  /** Sweeps made today. */
  static get curMopUpCnt(): number {
    return TrialMingjiangPto._curMopUpCnt;
  }

  /**
   * Price of the next sweep, of amount 0 when it is free; nothing when none is left today.
   * Reckoned twice: here and in standin/server/pve/famous.ts.
   */
  static get swapCost(): ItemAmount | undefined {
    const number = TrialMingjiangPto._curMopUpCnt + 1;
    return number > TrialMingjiangPto.getMaxSwap()
      ? undefined
      : rewardsToArray(misc().mopUpCostMap[number])[0];
  }

  /** A level's row of the design table, or nothing. */
  static getLevel(level: number): MingjiangLevelRow | undefined {
    return tableRow<MingjiangLevelRow>(TableConfig.INFO_TRIAL_MINGJIANG_LEVEL, level);
  }

  /** Sweeps a day. */
  static getMaxSwap(): number {
    const most = Math.max(...Object.keys(misc().mopUpCostMap).map(Number));
    return YuekaPto.isOpenMonth ? most : Math.min(most, misc().maxNormalMopCnt);
  }

  /** Lights the dot while a free sweep is left. */
  static checkSwapRed(): void {
    if (openLock(UnLockConfig.MJSL)) return;
    const isFree = TrialMingjiangPto._curLevel > 1 && TrialMingjiangPto.swapCost?.amount === 0;
    light(RedDotConfig.TRIAL_MJ_SWAP, isFree);
  }

  @c2s(calls)
  static rpc_server_trial_mingjiang_fight: Send<typeof calls.rpc_server_trial_mingjiang_fight>;
  @c2s(calls)
  static rpc_server_trial_mingjiang_mop_up: Send<typeof calls.rpc_server_trial_mingjiang_mop_up>;

  @s2c(calls) static rpc_client_trial_mingjiang_info(curLevel: number, curMopUpCnt: number): void {
    TrialMingjiangPto._curLevel = curLevel;
    TrialMingjiangPto._curMopUpCnt = curMopUpCnt;
    TrialMingjiangPto.checkSwapRed();
    EventManager.Instance.emit(EventConfig.TRIAL_MJ_INFO_UPDATE);
  }

  /** The fight comes by itself. */
  @s2c(calls) static rpc_client_trial_mingjiang_fight(): void {}

  /** Rewards and the new count come by themselves. */
  @s2c(calls) static rpc_client_trial_mingjiang_mop_up(): void {}
}

const misc = () => tableRow<MingjiangRow>(TableConfig.INFO_TRIAL_MINGJIANG_MISC, 1)!;
