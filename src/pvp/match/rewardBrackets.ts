import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import type { SeasonRewardRow, TurnRewardRow } from "../rows";

/** Ranks that share a reward. */
export interface RewardBracket {
  /** Its best rank. */
  id: number;
  /** The best rank of the next bracket; −1 for the last one. */
  nextId: number;
  /** 0 for the daily turn, 1 for the season. */
  type: number;
}

const TABLES = [TableConfig.INFO_MATCH_TURN_REWARD, TableConfig.INFO_MATCH_SEASON_REWARD];

/** All brackets of the turn or of the season, the best first. */
export function bracketsOf(type: number): RewardBracket[] {
  const ids = Object.keys(wholeTable(TABLES[type])).map(Number);
  return ids.map((id, index) => ({ id, nextId: ids[index + 1] ?? -1, type }));
}

/** The ranks of a bracket in words: 1, 4-6, 100+. */
export function bracketLabel({ id, nextId }: RewardBracket): string {
  if (nextId < 0) return `${id - 1}+`;
  return nextId - id === 1 ? String(id) : `${id}-${nextId - 1}`;
}

/** Whether a rank lies in a bracket. */
export function holdsRank({ id, nextId }: RewardBracket, rank = 0): boolean {
  return rank >= id && (nextId < 0 || rank < nextId);
}

/** What a bracket brings a player with a base camp of this level, in the table's order. */
export function bracketRewards({ id, type }: RewardBracket, baseCampLv: number): ItemAmount[] {
  const row = tableRow<Partial<TurnRewardRow & SeasonRewardRow>>(TABLES[type], id);
  const fixed = (row?.fixReward ?? row?.reward ?? []).flatMap((one) => rewardsToArray(one));
  const scaled = (row?.hqlvReward ?? []).map(({ key, rate }) => ({ id: key, amount: baseCampLv * rate }));
  return [...fixed, ...scaled];
}
