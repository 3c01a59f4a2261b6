import { BattleType } from "./BattleType";
import type { FightResultRecord } from "./protocol";

/** Whether a fight that was skipped counts as won. */
export function isSkippedWin({ battleType, star }: FightResultRecord): boolean {
  return star >= (battleType === BattleType.Mine ? 1 : 3);
}
