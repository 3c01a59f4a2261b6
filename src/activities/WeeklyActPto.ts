import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { Rank_Type } from "@/pvp/Rank_Type";
import { ACT_Id } from "./ACT_Id";
import { ActivityPto } from "./ActivityPto";
import { followBoard } from "./followBoard";

/** The weekly activities: guy hunt, treasure hunt and war simulation. */
export class WeeklyActPto {
  /** Begins to follow the rank boards of the activities. */
  static initEvents(): void {
    followBoard(Rank_Type.TREA_HUNT, WeeklyActPto.checkTreaHuntIsOpen);
    followBoard(Rank_Type.WAR_SIMULATE, WeeklyActPto.checkWarSimulateIsOpen);
  }

  /** Whether the guy hunt runs and the player may join. */
  static checkGuyHuntIsOpen(): boolean {
    return !openLock(UnLockConfig.MSXF) && ActivityPto.checkIsOpen(ACT_Id.GUY_HUNT);
  }

  /** Whether the treasure hunt runs and the player may join. */
  static checkTreaHuntIsOpen(): boolean {
    return !openLock(UnLockConfig.LYTB) && ActivityPto.checkIsOpen(ACT_Id.TREA_HUNT);
  }

  /** Whether the war simulation runs and the player may join. */
  static checkWarSimulateIsOpen(): boolean {
    return !openLock(UnLockConfig.SPYW) && ActivityPto.checkIsOpen(ACT_Id.WAR_SIMULATE);
  }
}
