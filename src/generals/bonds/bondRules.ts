import type { CollectType } from "./CollectType";

/** Row of `info_collect`. */
export interface BondRow {
  sys: CollectType;
  members: number[];
  maxLv: number;
  /** Key of `info_buff_desc`: the attribute that it raises. */
  buffId: string;
  /** What each level adds, in hundredths of a percent. */
  buffValFactor: number;
  /** Its name. */
  desc: string;
}

/** A member's level; nothing for one that is not collected. */
export type LevelOf = (memberId: number) => number | undefined;

/** Members that are ready for the bond's next level: collected for the first, as high as the level for all others. */
export function readyMembers({ members }: BondRow, lv: number, levelOf: LevelOf): number {
  return members.filter((id) => (levelOf(id) ?? -1) >= (lv ? lv + 1 : 0)).length;
}

/** Whether a bond of this level can be activated or raised. */
export function canRise(row: BondRow, lv: number, levelOf: LevelOf): boolean {
  return lv < row.maxLv && readyMembers(row, lv, levelOf) === row.members.length;
}
