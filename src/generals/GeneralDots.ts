import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralPto } from "./GeneralPto";
import { GeneralTables } from "./GeneralTables";
import type { GeneralRecord } from "./protocol";

/** The red dots of roster and team. */
export class GeneralDots {
  /** Dot of a general in the roster. */
  static getGeneralBagKey(home: number, gid: string): string {
    return `${RedDotConfig.GENERAL_BAG}|${home}|${gid}`;
  }

  /** Dot of a place in the team whose general can rise by a star. */
  static getGeneralStarKey(fightType: number): string {
    return `${RedDotConfig.GENERAL_TEAM}|${fightType}|star`;
  }

  /** Dot of a place whose general has earned a new head frame. */
  static getGeneralStyleKey(fightType: number): string {
    return `${RedDotConfig.GENERAL_TEAM}|${fightType}|style`;
  }

  /** Dot of a place for which a better general has come. */
  static getGeneralChangeKey(fightType: number): string {
    return `${RedDotConfig.GENERAL_TEAM}|${fightType}|change`;
  }

  /** Lights the dots of generals whose next star these items pay for; no items: looks at all generals. */
  static itemUpdate(itemIds: number[]): void {
    GeneralDots.bagRedUpdate(itemIds);
    GeneralDots.teamRedUpdate(itemIds);
  }

  /** Lights the dots of the roster's generals whose next star these items pay for; no items: looks at all. */
  static bagRedUpdate(itemIds: number[]): void {
    for (const general of GeneralPto.generalInfos ?? []) {
      const row = GeneralTables.getGenTable(general.gTmpId);
      if (row && concerns(itemIds, general))
        lightIfOpen(UnLockConfig.WJ, GeneralDots.getGeneralBagKey(row.home, general.gid), canRaise(general));
    }
  }

  /** Lights the dots of the team's generals whose next star these items pay for; no items: looks at all. */
  static teamRedUpdate(itemIds: number[]): void {
    GeneralPto.teamGenerals.forEach((slot, i) => {
      const general = GeneralPto.getGeneralInfoById(slot.gid);
      if (concerns(itemIds, slot))
        lightIfOpen(UnLockConfig.WJ, GeneralDots.getGeneralStarKey(i + 1), !!general && canRaise(general));
    });
  }

  /** Says whether this newcomer is of a higher quality than the general in its place. */
  static updateChangeRed({ gTmpId }: GeneralRecord): void {
    const row = GeneralTables.getGenTable(gTmpId);
    if (!row) return;
    const slot = GeneralPto.teamGenerals[row.fightType - 1];
    const quality = slot?.gid ? (GeneralTables.getGenTable(slot.gTmpId)?.quality ?? 0) : 0;
    lightIfOpen(UnLockConfig.WJ, GeneralDots.getGeneralChangeKey(row.fightType), row.quality > quality);
  }
}

/** Whether the general's own fragments pay for its next star. */
function canRaise(general: GeneralRecord): boolean {
  const row = GeneralTables.getGenTable(general.gTmpId);
  return !!row && ItemPto.getItemCounts(row.fragment) >= GeneralTables.getStarCost(general);
}

/** Whether the general's fragment is among these items; no items stand for all. */
function concerns(itemIds: number[], { gTmpId }: GeneralRecord): boolean {
  return !itemIds.length || itemIds.includes(GeneralTables.getGenTable(gTmpId)?.fragment ?? 0);
}
