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
 * How much longer `ours` takes than `baseline`. The two take turns, and the middle of all rounds counts: whatever else
 * the machine does slows both alike.
 */
export function timeRatio(ours: () => void, baseline: () => void, rounds: number): number {
  const time = (action: () => void) => {
    const began = performance.now();
    action();
    return performance.now() - began;
  };
  const ratios = Array.from({ length: rounds }, () => time(ours) / time(baseline));
  return ratios.sort((a, b) => a - b)[rounds >> 1];
}
