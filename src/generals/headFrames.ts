import type { HeadFrameRow } from "./rows";

/** A frame that a general has earned, or still can. */
export interface HeadFrame extends HeadFrameRow {
  id: number;
  isEarned: boolean;
}

/** The frames for a general of this fight type with so many stars. */
export function framesFor(table: Record<string, HeadFrameRow>, fightType: number, star: number): HeadFrame[] {
  return Object.entries(table)
    .filter(([, row]) => (row.fightType ?? fightType) === fightType)
    .map(([id, row]) => ({ ...row, id: Number(id), isEarned: star >= (row.unlock?.star ?? 0) }));
}
