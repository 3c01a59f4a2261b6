import { getInt64 } from "@/foundation/text/NumberText";
import type { HurtRow, InvasionRow } from "./rows";

/** A target: the boxes earned in all once so much damage is dealt. */
export type Target = [boxes: number, damage: number];

/** Where a total of damage lies between two targets. */
export interface DamageStep {
  boxes: number;
  /** Boxes at the next target. */
  next: number;
  /** Damage since the last target, and from it to the next one. */
  value: number;
  size: number;
}

/** The targets of the design table, the lowest first. */
export function targetsOf(rows: Record<string, HurtRow>): Target[] {
  return Object.entries(rows)
    .map(([boxes, { needDamage }]): Target => [Number(boxes), getInt64(needDamage)])
    .sort((a, b) => a[1] - b[1]);
}

/** The step of this damage; beyond the last target they go on evenly without end. */
export function stepAt(damage: number, targets: Target[], misc: InvasionRow): DamageStep {
  const [boxes, from] = targets.findLast(([, needed]) => needed <= damage) ?? [0, 0];
  const ahead = targets.find(([, needed]) => needed > damage);
  if (ahead) return { boxes, next: ahead[0], value: damage - from, size: ahead[1] - from };
  const { stepOverReward: each, stepOverStep: size } = misc;
  const all = boxes + Math.floor((damage - from) / size) * each;
  return { boxes: all, next: all + each, value: (damage - from) % size, size };
}
