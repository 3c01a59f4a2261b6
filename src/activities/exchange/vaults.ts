import type { ExchangeEntry } from "../weekly/protocol";
import { exchangeRow } from "../weekly/rows";

/** The offers of one round. */
export interface Vault {
  round: number;
  list: ExchangeEntry[];
}

/** Offers by their rounds, both ascending; those that the table does not know are left out. */
export function vaultsOf(entries: ExchangeEntry[]): Vault[] {
  const byRound = new Map<number, ExchangeEntry[]>();
  for (const entry of entries.toSorted((a, b) => a.exchangeId - b.exchangeId)) {
    const round = exchangeRow(entry.exchangeId)?.roundLimit;
    if (round) byRound.set(round, [...(byRound.get(round) ?? []), entry]);
  }
  return Array.from(byRound, ([round, list]) => ({ round, list })).sort((a, b) => a.round - b.round);
}

/** What opens the vault of this level. */
export const vaultLockText = (round: number) => `兑换1次${round - 1}级宝库奖励解锁`;
