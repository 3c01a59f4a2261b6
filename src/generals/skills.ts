import { getQualityName } from "@/foundation/text/QualityArt";
import type { GeneralRow, GeneralStarRow, SkillArgs } from "./rows";
import { SkillType } from "./SkillType";

/** A skill or buff of one general. */
export interface GeneralSkill {
  /** Key of `info_skill` for the first, of `info_buff_desc` for the others. */
  skillId: string;
  skillType: SkillType;
  buffArgs: SkillArgs;
}

const LEVELS = ["skillLevel", "buffLevel1", "buffLevel2", "buffLevel3"] as const;

/** A general's skill, and the buffs that it has. */
export function skillsOf(row: GeneralRow): GeneralSkill[] {
  const all = [
    [SkillType.SKILL_0, row.skill, row.skillArgs],
    [SkillType.SKILL_1, row.buff1, row.buffArgs1],
    [SkillType.SKILL_2, row.buff2, row.buffArgs2],
    [SkillType.SKILL_3, row.buff3, row.buffArgs3],
  ] as const;
  return all.flatMap(([skillType, skillId, buffArgs = {}]) =>
    skillId ? [{ skillId, skillType, buffArgs }] : [],
  );
}

/** Level of a skill at a star; 0 while it is locked. */
export function skillLevel(type: SkillType, star: GeneralStarRow | undefined): number {
  return star && type !== SkillType.SKILL_BUFF ? star[LEVELS[type]] : 1;
}

/** Says which star unlocks a skill, by its tier's colour and its place in that tier. */
export function unlockText(star: number): string {
  const tier = Math.max(1, Math.ceil(star / 5));
  return `武将${getQualityName(tier)}色${star - 5 * (tier - 1) || ""}星解锁`;
}
