// What the tactics' screens compute.

import { TableConfig } from "@/foundation/config/TableConfig";
import { isRedDot } from "@/foundation/service/light";
import type { SkillRow } from "@/foundation/service/rows";
import { numberedRows, rowReader } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { skillText as describe } from "@/foundation/text/SkillText";
import type { SuitRow, ZhanfaRow } from "./rows";
import { ZhanfaPto } from "./ZhanfaPto";

export const allTactics = () => numberedRows<ZhanfaRow>(TableConfig.INFO_ZHANFA_ZHANFA);
export const allSuits = () => numberedRows<SuitRow>(TableConfig.INFO_ZHANFA_SUIT);

/** The tactics of a fight type: those with a red dot, then the active ones from the best down, then the others. */
export function sortedTactics(fightType: number): number[] {
  const rank = ([zfid, { quality }]: [number, ZhanfaRow]) =>
    (isRedDot(ZhanfaPto.getZhanfaKey(zfid)) ? 100 : 0) + (ZhanfaPto.getLv(zfid) ? quality : 0);
  return allTactics()
    .filter(([, row]) => row.fightType === fightType)
    .sort((a, b) => rank(b) - rank(a))
    .map(([zfid]) => zfid);
}

/** The level of the suit that a fight type has reached; 0 for none. */
export function suitLevel(fightType: number): number {
  const figure = ZhanfaPto.getSuitLv(fightType) ?? 0;
  return (
    allSuits()
      .filter(([, { condition }]) => condition[fightType] <= figure)
      .at(-1)?.[0] ?? 0
  );
}

/** A tactic's attributes: their keys, what they are, and what the next level adds. */
export function tacticAttrs(zfid: number): { key: string; value: number; gain: number }[] {
  const row = ZhanfaPto.getZhanfaTable(zfid);
  if (!row) return [];
  const { lv = 0, props = [] } = ZhanfaPto.getZhanfaInfo(zfid) ?? {};
  const next = lv < row.maxGrade ? getFloorValue(lv + 1, row.upGradeInfo) : undefined;
  return Object.entries(getFloorValue(lv, row.upGradeInfo)?.props ?? {}).map(([key, [own]]) => ({
    key,
    value: props.find(({ id }) => id === key)?.args[0] ?? own,
    gain: next?.props[key]?.[0] ?? 0,
  }));
}

/** The grade of a tactic's skill; 0 while it is not active. */
export function skillGradeOf(zfid: number): number {
  return (
    getFloorValue(ZhanfaPto.getLv(zfid), ZhanfaPto.getZhanfaTable(zfid)?.upGradeInfo ?? {})?.skillGrade ?? 0
  );
}

/** What a tactic's skill does at a grade; before the first one, what that will do. */
export function skillText(zfid: number, grade = skillGradeOf(zfid)): string {
  const [[key, numbers] = ["", []]] = Object.entries(
    ZhanfaPto.getZhanfaTable(zfid)?.skillArgs[grade || 1] ?? {},
  );
  const row = rowReader<SkillRow>(TableConfig.INFO_BUFF_DESC)(key);
  return row ? describe(row, numbers) : "";
}
