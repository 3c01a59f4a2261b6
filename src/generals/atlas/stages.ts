/** Row of a table of stages: key of `info_buff_desc` → what the stage adds. */
export interface StageRow {
  attr: Record<string, number>;
}

/** The honour that a stage needs → its row. */
export type Stages = Record<string, StageRow>;

const thresholds = (stages: Stages) => Object.keys(stages).map(Number);

/** How many stages this much honour reaches. */
export function stagesAt(stages: Stages, honor: number): number {
  return thresholds(stages).filter((threshold) => threshold <= honor).length;
}

/** What the first stages add up to: attribute → total, in the order in which they first appear. */
export function totalsOf(stages: Stages, count: number): Map<string, number> {
  const totals = new Map<string, number>();
  for (const { attr } of Object.values(stages).slice(0, count))
    for (const [id, value] of Object.entries(attr)) totals.set(id, (totals.get(id) ?? 0) + value);
  return totals;
}

/**
 * Honour gathered towards the first stage that is not active, and what that stage takes; it may be more than enough.
 * Without stages there is nothing to reach.
 */
export function progressOf(
  stages: Stages,
  curHonor: number,
  lastAttrHonor: number,
): [has: number, needs: number] {
  const all = thresholds(stages);
  const next = Math.min(stagesAt(stages, lastAttrHonor), all.length - 1);
  const base = all[next - 1] ?? 0;
  return [curHonor - base, (all[next] ?? curHonor) - base];
}
