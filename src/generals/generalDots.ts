import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { insertAndLight } from "@/foundation/service/light";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralPto } from "./GeneralPto";
import type { GeneralRecord } from "./protocol";

/** Lights or puts out a dot of roster or team; they sleep while the generals are locked. */
export function lightIfOpen(path: string, isLit: boolean): void {
  if (!openLock(UnLockConfig.WJ)) insertAndLight(path, isLit);
}

/** Whether the general's own fragments pay for its next star. */
export function canRaise(general: GeneralRecord): boolean {
  const row = GeneralPto.getGenTable(general.gTmpId);
  return !!row && ItemPto.getItemCounts(row.fragment) >= GeneralPto.getStarCost(general);
}

/** Whether the general's fragment is among these items; no items stand for all. */
export function concerns(itemIds: number[], { gTmpId }: GeneralRecord): boolean {
  return !itemIds.length || itemIds.includes(GeneralPto.getGenTable(gTmpId)?.fragment ?? 0);
}
