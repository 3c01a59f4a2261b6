import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { light } from "@/foundation/service/light";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralPto } from "./GeneralPto";
import type { GeneralRecord } from "./protocol";

/** Lights or puts out a dot that is made at run time. */
export function insertAndLight(path: string, isLit: boolean): void {
  RedDotManager.Instance.insertNode(path);
  light(path, isLit);
}

/** The same for the dots of roster and team, which sleep while the generals are locked. */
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
