import { BattleType } from "./BattleType";
import type { FightResultRecord } from "./protocol";
import { rulesOf } from "./typeRules";

/** Whether a fight that was fought counts as won; `passStar` is what the stage of the chapter road asks for. */
export function isWin({ battleType, star }: FightResultRecord, passStar: number): boolean {
  if (rulesOf(battleType).isBoss) return true;
  if (battleType === BattleType.PvEUnify) return star >= passStar;
  return star >= (battleType === BattleType.Maneuver || battleType === BattleType.LegionBrawl ? 3 : 1);
}

/** Whether a fight that was skipped counts as won. */
export function isSkippedWin({ battleType, star }: FightResultRecord): boolean {
  return star >= (battleType === BattleType.Mine ? 1 : 3);
}

/** Whether a fight that was skipped brings its rewards, which a defeat with a star does too. */
export function isSkippedSuccess({ battleType, star }: FightResultRecord, passStar: number): boolean {
  return star >= (battleType === BattleType.PvEUnify ? passStar : 1);
}
