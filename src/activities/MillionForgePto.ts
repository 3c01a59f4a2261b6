import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { Rank_Type } from "@/pvp/Rank_Type";
import { ACT_Id } from "./ACT_Id";
import { ActivityPto } from "./ActivityPto";
import { followBoard } from "./followBoard";

/** The million forge, a weekly activity that rewards forging. */
export class MillionForgePto {
  /** Begins to follow the activity's rank board. */
  static initEvents(): void {
    followBoard(Rank_Type.MILLION_FORGE, MillionForgePto.checkMillionForgeIsOpen);
  }

  /** Whether it runs and the player may join. */
  static checkMillionForgeIsOpen(): boolean {
    return !openLock(UnLockConfig.BLCB) && ActivityPto.checkIsOpen(ACT_Id.MILLION_FORGE);
  }
}
