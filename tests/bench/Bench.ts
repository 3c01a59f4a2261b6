/** One figure of `npm run bench`: the default export of every `*.bench.ts`. */
export interface Bench {
  name: string;
  /** The ratio that it must not exceed. */
  target: number;
  /** Whether it has to run in a browser's page; otherwise it runs in Node. */
  browser?: boolean;
  /** Measures what is ours as a ratio to a baseline in the same run. */
  run(): Promise<number> | number;
}

/**
 * How much longer `ours` takes than `baseline`. The two take turns and the best round of each counts: whatever else the
 * machine does only ever adds time.
 */
export function timeRatio(ours: () => void, baseline: () => void, rounds: number): number {
  const best = [ours, baseline].map(() => Number.POSITIVE_INFINITY);
  for (let round = 0; round < rounds; round++) {
    [ours, baseline].forEach((action, i) => {
      const began = performance.now();
      action();
      best[i] = Math.min(best[i], performance.now() - began);
    });
  }
  return best[0] / best[1];
}
