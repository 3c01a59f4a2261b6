/** Which of a general's skills is meant. */
export enum SkillType {
  /** The one that it casts. */
  SKILL_0 = 0,
  /** The three buffs that stars unlock. */
  SKILL_1 = 1,
  SKILL_2 = 2,
  SKILL_3 = 3,
  /** A buff without a level. */
  SKILL_BUFF = 4,
}
