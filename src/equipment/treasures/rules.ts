// What the treasures' screens compute.
import { isRedDot } from "@/foundation/service/light";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { attrIdOf, sortKeyOf, specialAttrsAt, type TreasureAttrs, treasureRow } from "./catalogue";
import type { TreasureInfo } from "./protocol";
import { TreasureMainPto } from "./TreasureMainPto";

/** A special attribute, and what another star makes of it. */
export interface AttrEntry {
  key: string;
  value: number;
  next?: number;
}

/** The special attributes of all owned treasures of a fight type. */
export interface TypeSummary {
  type: number;
  list: AttrEntry[];
}

const IN_A_ROW = 3;

/** The name of a treasure's attribute. */
export const nameOf = (key: string) => attrName(attrIdOf(key));

/** Its value, to a hundredth of a percent. */
export const valueText = (key: string, value: number) => attrValueText(attrIdOf(key), Math.round(value));

/** A fight type's treasures in rows: those with a red dot, then the owned ones, then from the best and newest down. */
export function shelvesOf(fightType: number): number[][] {
  const rank = (tid: number) =>
    (isRedDot(TreasureMainPto.getTreasureKey(tid)) ? 1000 : 0) +
    (TreasureMainPto.getTreasure(tid) ? 100 : 0) +
    (treasureRow(tid)?.quality ?? 0);
  const tids = [...TreasureMainPto.getInfoListByType(fightType)].sort((a, b) => rank(b) - rank(a) || b - a);
  return Array.from({ length: Math.ceil(tids.length / IN_A_ROW) }, (_, i) =>
    tids.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW),
  );
}

/** A treasure's attributes at a star, and at the one after it if it `grows`. */
export function entriesAt(tid: number, star: number, grows: boolean): AttrEntry[] {
  const next = grows ? specialAttrsAt(tid, star + 1) : {};
  return Object.entries(specialAttrsAt(tid, star)).map(([key, value]) => ({ key, value, next: next[key] }));
}

/** What these treasures give together, by fight type; attributes of one name are one. */
export function summarise(treasures: TreasureInfo[]): TypeSummary[] {
  const byType: Record<number, TreasureAttrs> = {};
  for (const { tid, star } of treasures) {
    const row = treasureRow(tid);
    if (row) byType[row.type] = specialAttrsAt(tid, star, byType[row.type]);
  }
  return Object.entries(byType).map(([type, sums]) => {
    const byName = new Map<string, AttrEntry>();
    for (const [key, value] of Object.entries(sums)) {
      const first = byName.get(nameOf(key));
      if (first) first.value += value;
      else byName.set(nameOf(key), { key, value });
    }
    return {
      type: Number(type),
      list: [...byName.values()].sort((a, b) => sortKeyOf(a.key) - sortKeyOf(b.key)),
    };
  });
}
