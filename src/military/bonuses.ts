import { attrName, attrValueText } from "@/foundation/text/attrText";
import { getFloorValue } from "@/foundation/text/MapTools";
import type { Bonuses, ByLevel } from "./rows";

/** An attribute that a building or a kind of soldiers adds to the team, in words: 暴击 and "+ 5%". */
export interface Bonus {
  name: string;
  value: string;
}

/** An attribute's value as the military screens write it. */
export const bonusText = (key: string, value: number) => attrValueText(key, value, "+ ");

/** The first attribute that applies at this grade. */
export function bonusAt(grade: number, bonuses: ByLevel<Bonuses> | undefined): Bonus | undefined {
  const [first] = Object.entries(getFloorValue(grade, bonuses) ?? {});
  return first && { name: attrName(first[0]), value: bonusText(...first) };
}

/** Attribute → its sum over all that have these bonuses at these grades. */
export function sumBonuses(sources: [grade: number, bonuses: ByLevel<Bonuses> | undefined][]): Bonuses {
  const sums: Bonuses = {};
  for (const [key, value] of sources.flatMap((source) => Object.entries(getFloorValue(...source) ?? {})))
    sums[key] = (sums[key] ?? 0) + value;
  return sums;
}

/** Life and attack of a building, from the JSON in which they travel; 0 for what cannot be read. */
export function combatValues(extra: string): { hp: number; attack: number } {
  try {
    const { hp, attack } = JSON.parse(extra);
    return { hp: Number(hp) || 0, attack: Number(attack) || 0 };
  } catch {
    return { hp: 0, attack: 0 };
  }
}
