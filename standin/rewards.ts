/** Reckoning with prices and rewards. */

/** Item id → amount. */
export type Rewards = Record<string, number>;

/** So many times the same reward. */
export function times(rewards: Rewards, count: number): Rewards {
  return Object.fromEntries(Object.entries(rewards).map(([id, amount]) => [id, amount * count]));
}

/** Several rewards in one. */
export function together(rewards: Rewards[]): Rewards {
  const all: Rewards = {};
  for (const [id, amount] of rewards.flatMap((one) => Object.entries(one))) all[id] = (all[id] ?? 0) + amount;
  return all;
}

/** The thresholds of these rewards that a score has reached, but for those that have been claimed. */
export const dueAt = (score: number, rewards: Record<number, Rewards>, claimed: number[]) =>
  Object.keys(rewards)
    .map(Number)
    .filter((need) => need <= score && !claimed.includes(need));
