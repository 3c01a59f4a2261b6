/** Cells that the light visits before it comes to rest. */
const HOPS = 5;

/** The way of a light over these cells: a few of them, none at the place that it had among them. */
export function lightRun(cells: readonly number[]): number[] {
  const run = [...cells];
  for (let i = run.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * i);
    [run[i], run[j]] = [run[j], run[i]];
  }
  return run.slice(0, HOPS);
}
